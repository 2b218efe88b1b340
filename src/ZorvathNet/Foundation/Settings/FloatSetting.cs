namespace ZorvathNet.Foundation;

/// <summary>A setting that is a fraction.</summary>
public sealed class FloatSetting(string name, float defaultValue = 0) : BaseSetting<float>(name, defaultValue)
{
    protected override float _ReadValue() => KeyValueStore.GetFloat(FullPath, DefaultValue);

    protected override void _WriteValue(float value) => KeyValueStore.SetFloat(FullPath, value);
}
