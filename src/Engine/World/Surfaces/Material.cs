namespace Rendmark.Engine.World;

/// <summary>
/// How a surface is drawn. Renderers share materials: copy one before you change it for one thing alone.
/// </summary>
public sealed class Material : DataAsset
{
    public MaterialKind Kind;
    public Color Color = Color.White;
    public Texture? Texture;

    /// <summary>How far the texture is moved, in widths and heights of it. Textures repeat.</summary>
    public Vector2 TextureOffset;

    /// <summary>Higher ones are drawn over lower ones of the same place.</summary>
    public int Order;

    /// <summary>A line around the silhouette; 0.005 is the usual width, 0 draws none.</summary>
    public float OutlineWidth;

    public Color OutlineColor = Color.White;

    /// <summary>How far fog has spread, from 0 to 1.</summary>
    public float FogAdvance = 1;

    public Material Copy() => (Material)MemberwiseClone();
}
