/*
 * Holds boxed values in a dictionary in memory, so they are lost with the store and saving has
 * nothing to do.
 */
namespace ZorvathNet.Foundation;

/// <summary>Keeps the values as long as the store lives. A key holds one value of one type.</summary>
public sealed class NonPersistentKeyValueStore : KeyValueStore
{
    private readonly Dictionary<string, object> _values = [];

    protected override void _DeleteAll() => _values.Clear();
    protected override void _DeleteKey(string key) => _values.Remove(key);
    protected override bool _HasKey(string key) => _values.ContainsKey(key);
    protected override void _Save() { }
    protected override int _GetInt(string key, int defaultValue) => Get(key, defaultValue);
    protected override float _GetFloat(string key, float defaultValue) => Get(key, defaultValue);
    protected override string _GetString(string key, string defaultValue) => Get(key, defaultValue);
    /// <summary>
    /// Setting replaces the old value along with its type.
    /// </summary>
    protected override void _SetInt(string key, int value) => _values[key] = value;
    protected override void _SetFloat(string key, float value) => _values[key] = value;
    protected override void _SetString(string key, string value) => _values[key] = value;

    /// <summary>
    /// The type has to match exactly, as nothing is converted: after _SetInt("a", 3),
    /// _GetFloat("a", 1) returns 1, although _HasKey("a") is true.
    /// </summary>
    private T Get<T>(string key, T defaultValue) =>
        _values.TryGetValue(key, out object? value) && value is T found ? found : defaultValue;
}
