namespace Rendmark.Engine.World;

/// <summary>Soft light that hangs in the air around a lantern, a crystal or an eye.</summary>
public sealed class Glow : InPlay<Glow>
{
    public float Radius = 0.4f;
    public Color Color = new(0.3f, 0.15f, 0.05f);
}
