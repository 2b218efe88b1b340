using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Parts of a weapon. On the rack each has its fixed place, so that the pictures of any three make one weapon.</summary>
public sealed class WeaponPainter(bool isOnRack) : IPainter
{
    private const string Fair = "Fair ";

    private const float LeaningDegrees = -42;

    /// <summary>A thing of about this size needs no leaning to fill a square.</summary>
    private const float WidestUpright = 1.5f;

    /// <summary>A small part is not blown up beyond this share of the rack, or its border would swallow it.</summary>
    private const float LeastExtent = 220;

    public float Bleed => 16;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        bool isForFair = job.Detail.StartsWith(Fair, StringComparison.Ordinal);
        IEnumerable<Plate> parts = job.Detail.Split(' ').SelectMany(Smithy.Make);
        Plate[] plates = [.. isForFair ? parts.Select(Smithy.Adorn) : parts];
        if (plates.Length == 0) return;
        Portrait.InPixels(canvas, job.Rect(), (pixels, width, height) =>
        {
            float scale = width / Smithy.Width;
            SKMatrix place = isOnRack ? SKMatrix.CreateScale(scale, scale) : Fit(plates, width, height, out scale);
            Mask.Paint(pixels, plates, place, 512 * scale);
        });
    }

    private static SKMatrix Fit(Plate[] plates, float width, float height, out float scale)
    {
        SKRect lying = BoundsOf(plates, SKMatrix.Identity);
        SKMatrix turn = SKMatrix.CreateRotationDegrees(lying.Width > lying.Height * WidestUpright ? LeaningDegrees : 0);
        SKRect bounds = BoundsOf(plates, turn);
        scale = MathF.Min(width, height) / MathF.Max(LeastExtent, MathF.Max(bounds.Width, bounds.Height));
        return turn.PostConcat(SKMatrix.CreateScaleTranslation(scale, scale, width / 2 - bounds.MidX * scale,
            height / 2 - bounds.MidY * scale));
    }

    private static SKRect BoundsOf(Plate[] plates, SKMatrix turn) => plates.Select(plate =>
    {
        using SKPath turned = plate.Shape.Transformed(turn);
        return turned.TightBounds;
    }).Aggregate(SKRect.Union);
}
