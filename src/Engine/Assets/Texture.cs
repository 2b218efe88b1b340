namespace Rendmark.Engine.Assets;

/// <summary>Pixels that can be drawn: a picture from a file, a painted part, or what a camera sees.</summary>
public abstract class Texture : Asset
{
    public abstract int Width { get; }

    public abstract int Height { get; }

    public Vector2 Size => new(Width, Height);
}
