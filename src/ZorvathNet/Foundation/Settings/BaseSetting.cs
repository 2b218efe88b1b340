using System.Globalization;

namespace ZorvathNet.Foundation;

/// <summary>A named value with a default, kept in the key-value store.</summary>
public abstract class BaseSetting<T>(string name, T defaultValue) : IBaseSetting
{
    /// <summary>Tells the old value and the new one.</summary>
    public event Action<T, T>? OnValueChanged;

    public string Name { get; set; } = name;

    public string FullPath => $"Settings.{Name}";

    public T DefaultValue => defaultValue;

    public T Value
    {
        get => KeyValueStore.HasKey(FullPath) ? _ReadValue() : DefaultValue;
        set
        {
            T old = Value;
            if (Equals(old, value)) return;
            _WriteValue(value);
            KeyValueStore.Save();
            OnValueChanged?.Invoke(old, value);
        }
    }

    public void Clear()
    {
        T old = Value;
        KeyValueStore.DeleteKey(FullPath);
        KeyValueStore.Save();
        if (!Equals(old, DefaultValue)) OnValueChanged?.Invoke(old, DefaultValue);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Name}={Value} (default:{DefaultValue})");

    protected abstract T _ReadValue();

    protected abstract void _WriteValue(T value);
}
