using System.Text;
using System.Text.Unicode;

namespace Rendmark.Engine.Storage;

/// <summary>
/// Small values that outlive the program: whole numbers, fractions and texts under a text key. A line of the file is
/// an entry, so that damage costs only the lines that it hits.
/// </summary>
public sealed class PreferenceStore
{
    private static PreferenceStore? s_instance;

    private readonly string _path;
    private readonly Dictionary<string, object> _values = new(StringComparer.Ordinal);
    private bool _isChanged;
    private bool _isUnreadable;
    private bool _hasFailed;

    public PreferenceStore(string path)
    {
        _path = path;
        if (File.Exists(path)) Load();
    }

    /// <summary>Raised once when saving begins to fail, not for each value that follows.</summary>
    public static event Action? SavingFailed;

    /// <summary>The store of the running program, in its data folder.</summary>
    public static PreferenceStore Instance
    {
        get
        {
            string path = Path.Combine(Folders.Data, "preferences.txt");
            return s_instance?._path == path ? s_instance : s_instance = new PreferenceStore(path);
        }
    }

    public bool Has(string key) => _values.ContainsKey(key);

    /// <summary>The value under the key; the default when there is none or one of another kind.</summary>
    public T Get<T>(string key, T byDefault) => _values.TryGetValue(key, out object? value) && value is T found ? found : byDefault;

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, float value) => Put(key, value);

    public void Set(string key, string value) => Put(key, value);

    public void Delete(string key) => _isChanged |= _values.Remove(key);

    public void DeleteAll()
    {
        _isChanged |= _values.Count > 0;
        _values.Clear();
    }

    /// <summary>When this returns true, everything is on the disk. A failure is logged, and the values stay.</summary>
    public bool Save()
    {
        if (!_isChanged) return true;
        bool hadFailed = _hasFailed;
        _isChanged = _hasFailed = _isUnreadable || !TryWrite();
        if (_hasFailed && !hadFailed) SavingFailed?.Invoke();
        return !_hasFailed;
    }

    private bool TryWrite()
    {
        var text = new StringBuilder();
        foreach ((string key, object value) in _values) PreferenceLine.Append(text, key, value);
        try
        {
            Files.Write(_path, text.ToString(), isPrivate: true);
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            Log.Error($"The preferences can't be saved. {error.Message}");
            return false;
        }
        return true;
    }

    private void Put(string key, object value)
    {
        if (_values.TryGetValue(key, out object? old) && old.Equals(value)) return;
        _values[key] = value;
        _isChanged = true;
    }

    private void Load()
    {
        try
        {
            int damaged = ReadLines(File.ReadAllBytes(_path));
            if (damaged == 0) return;
            // The next save replaces the file, so what can't be read is kept beside it.
            string aside = Files.FindFree(number => $"{_path}.damaged{number}");
            File.Copy(_path, aside);
            _isChanged = true;
            Log.Warning($"{damaged} lines of the preferences are damaged, the others are kept. The old file is now {aside}.");
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            _isUnreadable = true;
            Log.Error($"The preferences can't be read, so changes will not outlive the program. {error.Message}");
        }
    }

    /// <summary>Returns how many lines are damaged.</summary>
    private int ReadLines(ReadOnlySpan<byte> text)
    {
        int damaged = 0;
        while (!text.IsEmpty)
        {
            // Every entry ends with a line break: one without it was cut off.
            int end = text.IndexOf((byte)'\n');
            ReadOnlySpan<byte> line = end < 0 ? text : text[..end];
            if (end >= 0 && Utf8.IsValid(line) && PreferenceLine.TryRead(Encoding.UTF8.GetString(line), out string key, out object? value))
                _values[key] = value;
            else damaged++;
            text = end < 0 ? [] : text[(end + 1)..];
        }
        return damaged;
    }
}
