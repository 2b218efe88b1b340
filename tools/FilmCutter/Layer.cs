using SkiaSharp;

namespace Rendmark.FilmCutter;

/// <summary>One painted picture of a shot.</summary>
/// <param name="Style">Its painter.</param>
/// <param name="Detail">What that painter is asked for.</param>
internal sealed record Layer(string Style, string Detail = "")
{
    /// <summary>Pixels for one unit, so that it stays sharp when the camera comes close.</summary>
    private const float Sharpness = 1.5f;

    /// <summary>Room for light and shadow that a painter lets run over its edge.</summary>
    private const float Margin = 100;

    private static readonly Dictionary<(string, string, SKSize), SKImage> Painted = [];

    public SKRect Place { get; init; } = SKRect.Create(1920, 1080);

    /// <summary>How far it moves during the shot. What is nearer moves more.</summary>
    public SKPoint Drift { get; init; }

    /// <summary>The part of the shot after which it fades in; null for one that is there from the start.</summary>
    public float? ComesAt { get; init; }

    public void Draw(SKCanvas canvas, float part)
    {
        float alpha = ComesAt is { } start ? Math.Clamp((part - start) * 6, 0, 1) : 1;
        SKRect place = SKRect.Inflate(Place, Margin, Margin);
        place.Offset(Drift.X * (part - 0.5f), Drift.Y * (part - 0.5f));
        using var paint = new SKPaint { ColorF = new SKColorF(1, 1, 1, alpha) };
        canvas.DrawImage(Paint(), place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest), paint);
    }

    private SKImage Paint()
    {
        if (Painted.TryGetValue((Style, Detail, Place.Size), out SKImage? known)) return known;
        using var surface = SKSurface.Create(
            new SKImageInfo((int)((Place.Width + 2 * Margin) * Sharpness), (int)((Place.Height + 2 * Margin) * Sharpness)));
        surface.Canvas.Scale(Sharpness);
        surface.Canvas.Translate(Margin, Margin);
        Painters.Find(Style)!.Paint(surface.Canvas, new PaintJob(Style, new Vector2(Place.Width, Place.Height), Sharpness, "", Detail));
        return Painted[(Style, Detail, Place.Size)] = surface.Snapshot();
    }
}
