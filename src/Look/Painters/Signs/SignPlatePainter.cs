using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A sign on its plate: conditions on a leaning one, bases as the discs that they are, all else on a disc.</summary>
public sealed class SignPlatePainter : IPainter
{
    public float Bleed => 18;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        // A dialog is painted ahead, before it has named its signs.
        if (job.Detail == "") return;
        SKRect r = job.Rect();
        float size = MathF.Min(r.Width, r.Height);
        int chip = Chip.Find(job.Detail);
        if (chip >= 0) Chip.Paint(canvas, r.MidX, r.MidY, size, chip);
        else PaintPlate(canvas, Signs.Find(job.Detail), r, size, job.IsDisabled());
    }

    private static void PaintPlate(SKCanvas canvas, Sign sign, SKRect r, float size, bool isOff)
    {
        using SKPath plate = ConditionSigns.All.Contains(sign)
            ? Shapes.Leaning(new SKRect(r.MidX - size * 0.58f, r.MidY - size * 0.46f, r.MidX + size * 0.58f, r.MidY + size * 0.46f))
            : Shapes.Disc(r.MidX, r.MidY, size / 2);
        Light.Shadow(canvas, plate, 5, 2, 0.6f);
        canvas.Fill(plate, isOff
            ? Gradients.Down(r, Palette.Slate, Palette.SlateDeep)
            : Gradients.Down(r, Palette.Mix(sign.Color, Palette.Night, 0.58f), Palette.Mix(sign.Color, Palette.Night, 0.8f)));
        canvas.Stroke(plate, isOff ? Palette.SlateHigh : sign.Color, size * 0.05f);
        canvas.Fill(sign.OutlineAt(r.MidX, r.MidY, size * 0.62f), isOff ? Palette.Dim : Palette.Mix(sign.Color, SKColors.White, 0.5f));
    }
}
