namespace ZorvathNet.Foundation;

/// <summary>A setting of any type.</summary>
public interface IBaseSetting
{
    /// <summary>Returns to the default.</summary>
    void Clear();
}
