using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// The square of a city, and what one sees from there. The houses that the party goes into are pictures of their own, so
/// that they can stand closer together in a tall window.
/// </summary>
public abstract class CityPainter : IPainter
{
    protected static readonly SKColor Mist = new(0x78, 0x9C, 0x9C);

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        bool isTall = job.Size.Y > job.Size.X;
        SKRect sheet = isTall ? SKRect.Create(1080, 1920) : SKRect.Create(1920, 1080);
        canvas.Scale(job.Size.X / sheet.Width);
        var square = new SKRect(0, isTall ? 900 : 770, sheet.Width, sheet.Height);
        canvas.At(sheet.MidX, square.Top, isTall ? 1.1f : 1, () => PaintView(canvas));
        PaintPaving(canvas, square);
        PaintParapet(canvas, square);
        PaintThings(canvas, square);
        PaintHour(canvas, sheet);
    }

    /// <summary>The light that lies over everything: by night, the corners are dark.</summary>
    protected virtual void PaintHour(SKCanvas canvas, SKRect sheet)
    {
        SKColor night = Palette.Night;
        canvas.Fill(Gradients.Radial(sheet.MidX, sheet.Height * 0.42f, 1300, night.Fade(0), night.Fade(0.1f), night.Fade(0.85f)));
    }

    /// <summary>What lies beyond the square, whose far edge has its middle on the origin.</summary>
    protected abstract void PaintView(SKCanvas canvas);

    /// <summary>What stands about on the square.</summary>
    protected abstract void PaintThings(SKCanvas canvas, SKRect square);

    protected static void PaintSky(SKCanvas canvas, float horizon, params SKColor[] colors)
    {
        var sky = new SKRect(-1000, -900, 1000, horizon);
        canvas.Fill(Gradients.Down(sky, colors));
        using SKShader clouds = Grain.Cloud.ToShader(SKMatrix.CreateScale(3.2f, 1.7f).PostConcat(SKMatrix.CreateRotationDegrees(-22)));
        using var paint = new SKPaint { BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.Fade(0.8f), Shader = clouds };
        canvas.DrawRect(sky with { Bottom = 0 }, paint);
    }

    /// <summary>Wet stones that grow towards us, and shine below the light.</summary>
    private static void PaintPaving(SKCanvas canvas, SKRect square)
    {
        canvas.Flat(Shapes.Cut(square, 0), Palette.Night);
        var random = new RandomGenerator(4);
        using var paint = new SKPaint { IsAntialias = true };
        for (float top = square.Top, high = 6; top < square.Bottom; top += high, high = MathF.Min(high * 1.08f, 34))
        {
            for (float x = -random.Float(0, 60), wide; x < square.Right; x += wide)
            {
                wide = high * random.Float(2.4f, 3.8f);
                float shine = MathF.Exp(-MathF.Abs(x - square.MidX) / (260 + high * 9)) * random.Float(0.15f, 1);
                SKColor stone = Palette.Mix(new(0x14, 0x26, 0x2C), new(0x28, 0x40, 0x44), random.Float(0, 1));
                paint.Color = Palette.Mix(stone, new(0xC8, 0x94, 0x68), shine * 0.42f);
                canvas.DrawRoundRect(x + 1, top + 0.8f, wide - 2, high - 1.6f, high * 0.6f, high * 0.4f, paint);
            }
        }
        using SKPath all = Shapes.Cut(square, 0);
        Grain.Slab.Lay(canvas, all, 0.45f);
        canvas.Fill(all, Gradients.Down(square, Mist.Fade(0.3f), Mist.Fade(0.04f), Palette.Night.Fade(0.35f)));
    }

    private static void PaintParapet(SKCanvas canvas, SKRect square)
    {
        canvas.Stone(Outlines.Box(-10, square.Top - 38, square.Right + 10, square.Top + 4), new(0x1C, 0x30, 0x36), 14);
        for (float x = square.MidX % 240 - 120; x < square.Right; x += 240)
            canvas.Stone(Outlines.Box(x - 14, square.Top - 58, x + 14, square.Top + 6), new(0x24, 0x3A, 0x40), 16);
    }
}
