namespace ZorvathNet.Foundation;

/// <summary>A setting that is on or off, stored as 1 or 0.</summary>
public sealed class BoolSetting(string name, bool defaultValue = false) : BaseSetting<bool>(name, defaultValue)
{
    protected override bool _ReadValue() => KeyValueStore.GetInt(FullPath, DefaultValue ? 1 : 0) > 0;

    protected override void _WriteValue(bool value) => KeyValueStore.SetInt(FullPath, value ? 1 : 0);
}
