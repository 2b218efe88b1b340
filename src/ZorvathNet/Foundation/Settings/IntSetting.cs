namespace ZorvathNet.Foundation;

/// <summary>A setting that is a whole number.</summary>
public sealed class IntSetting(string name, int defaultValue = 0) : BaseSetting<int>(name, defaultValue)
{
    protected override int _ReadValue() => KeyValueStore.GetInt(FullPath, DefaultValue);

    protected override void _WriteValue(int value) => KeyValueStore.SetInt(FullPath, value);
}
