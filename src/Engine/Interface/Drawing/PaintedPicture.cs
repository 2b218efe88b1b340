using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>A painting in real pixels, ready to be drawn.</summary>
public sealed class PaintedPicture : PixelTexture
{
    /// <summary>Every graphics card can hold as many pixels in a row.</summary>
    private const float LongestSide = 8192;

    private readonly Painting _painting;
    private readonly int _bleed;

    internal PaintedPicture(Painting painting)
    {
        _painting = painting;
        float longest = MathF.Max(painting.Size.X, painting.Size.Y) + 2 * painting.Bleed;
        Scale = MathF.Min(painting.Scale, (LongestSide - 4) / longest);
        _bleed = (int)MathF.Ceiling(painting.Bleed * Scale);
        Width = Math.Max(1, (int)MathF.Ceiling(painting.Size.X * Scale)) + 2 * _bleed;
        Height = Math.Max(1, (int)MathF.Ceiling(painting.Size.Y * Scale)) + 2 * _bleed;
    }

    public override int Width { get; }

    public override int Height { get; }

    /// <summary>The place of the whole picture when its rectangle lies here; a rectangle of another size stretches it.</summary>
    public Area PlaceOn(Area rectangle)
    {
        Vector2 stretch = rectangle.Size / Vector2.Max(_painting.Size, new(1e-3f));
        Vector2 bleed = stretch * _bleed / Scale, size = stretch * Size / Scale;
        return new(rectangle.X - bleed.X, rectangle.Top + bleed.Y - size.Y, size.X, size.Y);
    }

    /// <summary>Real pixels for one layout unit; fewer than asked for when the picture would be too large.</summary>
    internal float Scale { get; }

    /// <summary>True when it is to be painted although nothing shows it yet.</summary>
    internal bool IsForLater { get; set; }

    internal override bool IsQuick => _painting.IsQuick;

    internal Painting Painting => _painting;

    private protected override void MakePixels(SKPixmap memory)
    {
        using var surface = SKSurface.Create(memory);
        surface.Canvas.Clear();
        surface.Canvas.Translate(_bleed, _bleed);
        surface.Canvas.Scale(Scale);
        try
        {
            _painting.Paint(surface.Canvas);
        }
        catch (Exception error)
        {
            Log.Exception(error, _painting);
        }
    }
}
