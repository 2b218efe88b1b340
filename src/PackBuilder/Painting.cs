using Rendmark.Look;
using Rendmark.Workshop;
using SkiaSharp;

namespace Rendmark.PackBuilder;

/// <summary>A picture that one of the game's painters makes: a portrait, a backdrop.</summary>
public sealed class Painting : Recipe
{
    public string Style = "";
    public string Detail = "";
    public string State = "";

    /// <summary>In pixels.</summary>
    public Vector2 Size;

    /// <summary>How much of that is kept free on each side, for light and shadow.</summary>
    public float Margin;

    /// <summary>The part that is kept, written like the rectangle in which it will be shown. Empty pixels only cost time.</summary>
    public RectPlace Part = RectPlace.Full;

    /// <summary>
    /// 0 keeps every pixel. Anything up to 100 makes a JPEG, which is read several times faster: for large pictures without
    /// gaps, whose files end in ".jpg" then.
    /// </summary>
    public int Quality;

    /// <summary>
    /// A place stands for itself, also on a box's lid. Any other painter may be handed anything by the house style.
    /// </summary>
    public override Type[] Code =>
    [
        typeof(Painting), typeof(Fonts),
        .. $"{Style} {Detail}".Split([' ', ',']).Select(Painters.Find).OfType<IPainter>()
            .Select(painter => painter is Place ? painter.GetType() : typeof(HouseStyle)),
    ];

    public override byte[] Make()
    {
        IPainter painter = Painters.Find(Style) ?? throw new InvalidDataException($"There is no style called \"{Style}\".");
        Vector2 kept = Size * (Part.AnchorMax - Part.AnchorMin);
        using var surface = SKSurface.Create(
            new SKImageInfo((int)MathF.Round(kept.X), (int)MathF.Round(kept.Y), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(Margin - Size.X * Part.AnchorMin.X, Margin - Size.Y * (1 - Part.AnchorMax.Y));
        painter.Paint(surface.Canvas, new PaintJob(Style, Size - new Vector2(2 * Margin), 1, State, Detail));
        using SKPixmap pixels = surface.PeekPixels();
        // A file that says so itself spares the game everything that lies behind the picture.
        using SKPixmap told = pixels.WithAlphaType(pixels.ComputeIsOpaque() ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using SKData file = Quality == 0 ? told.Encode(SKEncodedImageFormat.Png, 100)! : told.Encode(SKEncodedImageFormat.Jpeg, Quality)!;
        return file.ToArray();
    }
}
