namespace Rendmark.Engine.World;

/// <summary>How a surface is drawn. Copy it before you change it for one thing alone.</summary>
public sealed class Material : Asset
{
    /// <summary>How far the texture is moved, in widths and heights of it. Textures repeat.</summary>
    public Vector2 TextureOffset;

    public Material Copy() => (Material)MemberwiseClone();
}
