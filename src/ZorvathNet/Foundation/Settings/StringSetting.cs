namespace ZorvathNet.Foundation;

/// <summary>A setting that is a text.</summary>
public sealed class StringSetting(string name, string defaultValue = "") : BaseSetting<string>(name, defaultValue)
{
    protected override string _ReadValue() => KeyValueStore.GetString(FullPath, DefaultValue);

    protected override void _WriteValue(string value) => KeyValueStore.SetString(FullPath, value);
}
