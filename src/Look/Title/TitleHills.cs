using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Hills that leave a gap for the light, and the river in front of them that carries it on.</summary>
public sealed class TitleHills : TitleLayer
{
    protected override void Paint(SKCanvas canvas)
    {
        PaintHill(canvas, 660, 190, 3, new(0x36, 0x5C, 0x60));
        PaintHill(canvas, 706, 130, 9, new(0x28, 0x4A, 0x50));
        var river = new SKRect(-Width, 690, Width * 2, Height);
        using SKPath water = Shapes.Cut(new SKRect(-Width, 700, Width * 2, Height * 1.5f), 0);
        canvas.Fill(water, Gradients.Down(river, new(0xE4, 0xB0, 0x7A), new(0x6A, 0x80, 0x76),
            new(0x1E, 0x3C, 0x42), new(0x0C, 0x1E, 0x24)));
        // Only on what this layer shows: the stick behind the hills has a light of its own.
        canvas.Fill(Gradients.Radial(CityRow.Middle, 770, 430,
            new(0xFF, 0xEC, 0xC4), new SKColor(0xFF, 0xB0, 0x68, 120), new SKColor(0xFF, 0x90, 0x50, 0)), SKBlendMode.SrcATop);
    }

    private static void PaintHill(SKCanvas canvas, float foot, float height, int seed, SKColor tone)
    {
        var outline = new List<SKPoint> { new(-480, Height) };
        for (float x = -480; x <= Width + 480; x += 8)
        {
            float gap = 1 - 0.86f * MathF.Exp(-MathF.Pow((x - CityRow.Middle) / 270, 2));
            outline.Add(new(x, foot - height * (0.25f + 0.75f * Drift(x / 260, seed)) * gap - 14 * Drift(x / 40, seed + 1)));
        }
        outline.Add(new(Width + 480, Height));
        using SKPath hill = Shapes.Poly([.. outline]);
        canvas.Fill(hill, Gradients.Down(new SKRect(0, foot - height, 0, foot + 40), tone, new(0x86, 0x90, 0x80)));
    }
}
