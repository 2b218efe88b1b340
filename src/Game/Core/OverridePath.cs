namespace Orvik.Core;

/// <summary>The path of an asset that an author chose in place of the usual one.</summary>
public sealed class OverridePath
{
    public string Path = "";
}
