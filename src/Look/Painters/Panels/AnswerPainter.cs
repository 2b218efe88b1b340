/*
 * Paints a cut row in layers: shadow, stone fill, then the seam that sets off the number. A lit
 * row swaps slate for burning copper and the dark seam for a slit of light.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A row with a cut behind its number. Under the pointer it opens and burns like a button.</summary>
public sealed class AnswerPainter : IPainter
{
    private static readonly SKColor[] Burning = [new(0x8E, 0x50, 0x30), new(0x55, 0x3A, 0x2C), new(0x33, 0x3C, 0x3A)];

    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // IsOn goes by the state's prefix, so a chosen row burns without the pointer.
        bool isLit = job.IsHover() || job.IsPressed() || job.IsOn();
        // Half the lean goes to each side of the seam. At height 60 the seam lies 63 from the left
        // and runs from 73 at the top to 53 at the foot.
        float lean = r.Height * Shapes.Lean / 2, seam = r.Left + r.Height * 1.05f;
        using SKPath row = Shapes.Cut(r, r.Height * 0.5f);
        if (!job.IsDisabled()) Light.Shadow(canvas, row, 8, 4, 0.5f);
        float height = job.IsDisabled() ? 0.2f : 0.9f;
        SKShader fill = isLit
            ? Gradients.Across(r, Burning)
            : Gradients.Down(r, Palette.Mix(Palette.Slate, Palette.SlateHigh, height),
                Palette.Mix(Palette.Slate, Palette.SlateHigh, height * 0.4f));
        Slate.Piece(canvas, row, fill, isLit ? Palette.CopperHigh : Palette.SlateEdge, bevel: job.IsDisabled() ? 0.3f : 0.8f);
        if (isLit) Light.Rend(canvas, new(seam + lean + 1, r.Top - 5), new(seam - lean - 1, r.Bottom + 5), job.IsPressed() ? 2 : 3.6f);
        else canvas.Line(seam + lean, r.Top, seam - lean, r.Bottom, Palette.Night.Fade(0.8f), 3);
    }
}
