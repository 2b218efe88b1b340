namespace Rendmark.Engine.Interface;

/// <summary>Shows any texture over its whole rectangle, also what a camera sees.</summary>
public sealed class RawImage : Graphic
{
    [Saved] private Texture? _texture;

    public Texture? Texture
    {
        get => _texture;
        set
        {
            if (_texture == value) return;
            _texture = value;
            Rebuild();
        }
    }

    protected override void Build(Shape shape)
    {
        shape.Texture = _texture is PixelTexture pixels ? GetReady(pixels) : _texture;
        if (_texture == null || shape.Texture != null) shape.Add(Rect.Area);
    }
}
