using System.Text;

namespace Rendmark.Engine.Assets;

/// <summary>A file as it is: a term table, a sound bank.</summary>
public sealed class BytesAsset(byte[] bytes) : Asset
{
    public byte[] Bytes => bytes;

    /// <summary>The bytes read as UTF-8.</summary>
    public string Text => Encoding.UTF8.GetString(bytes);
}
