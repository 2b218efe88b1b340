/*
 * Passes each operation on to the shared PreferenceStore and keeps no state of its own, so
 * replacing this object loses no values.
 */
namespace ZorvathNet.Foundation;

/// <summary>Keeps the values among the program's preferences. Deleting all deletes the game's own too.</summary>
public sealed class PlayerPrefsKeyValueStore : KeyValueStore
{
    /// <summary>
    /// No filter by prefix is applied here, which is why values from outside the online services go
    /// as well.
    /// </summary>
    protected override void _DeleteAll() => PreferenceStore.Instance.DeleteAll();
    protected override void _DeleteKey(string key) => PreferenceStore.Instance.Delete(key);
    protected override bool _HasKey(string key) => PreferenceStore.Instance.Has(key);
    protected override void _Save() => PreferenceStore.Instance.Save();
    /// <summary>
    /// The key arrives with its prefix already on. The type of the default value tells the shared
    /// store which type is asked for.
    /// </summary>
    protected override int _GetInt(string key, int defaultValue) => PreferenceStore.Instance.Get(key, defaultValue);
    protected override float _GetFloat(string key, float defaultValue) => PreferenceStore.Instance.Get(key, defaultValue);
    protected override string _GetString(string key, string defaultValue) => PreferenceStore.Instance.Get(key, defaultValue);
    protected override void _SetInt(string key, int value) => PreferenceStore.Instance.Set(key, value);
    protected override void _SetFloat(string key, float value) => PreferenceStore.Instance.Set(key, value);
    protected override void _SetString(string key, string value) => PreferenceStore.Instance.Set(key, value);
}
