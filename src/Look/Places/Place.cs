using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A place of the story, cut from paper in layers: dark, with one light in it. It is drawn for 1920 by 1080; speakers
/// stand at the sides and the page lies over the lower half, so what matters is in the upper middle.
/// </summary>
public abstract class Place : IPainter
{
    protected const float Width = 1920;
    protected const float Height = 1080;

    protected static readonly SKColor Lamp = new(0xFF, 0xC2, 0x78);
    protected static readonly SKColor Mist = new(0x78, 0x9C, 0x9C);

    // What stays in view where the picture is wider than its frame.
    private const float Focus = 0.6f;

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        float scale = MathF.Max(job.Size.X / Width, job.Size.Y / Height);
        canvas.Translate((job.Size.X - Width * scale) * Focus, (job.Size.Y - Height * scale) / 2);
        canvas.Scale(scale);
        Paint(canvas);
        canvas.Fill(Gradients.Radial(1060, 420, 1320, Palette.Night.Fade(0), Palette.Night.Fade(0.08f), Palette.Night.Fade(0.9f)));
    }

    protected abstract void Paint(SKCanvas canvas);

    protected static void PaintSky(SKCanvas canvas, float foot, params SKColor[] colors)
    {
        canvas.Fill(Gradients.Down(new SKRect(0, 0, Width, foot), colors));
        using SKShader clouds = Grain.Cloud.ToShader(SKMatrix.CreateScale(3.4f, 2).PostConcat(SKMatrix.CreateRotationDegrees(-24)));
        using var paint = new SKPaint { BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.Fade(0.6f), Shader = clouds };
        canvas.DrawRect(0, 0, Width, foot, paint);
    }

    protected static void PaintGlow(SKCanvas canvas, float x, float y, float reach, SKColor color, float strength) =>
        canvas.Fill(Gradients.Radial(x, y, reach, color.Fade(strength), color.Fade(strength * 0.3f), color.Fade(0)), SKBlendMode.Screen);

    /// <summary>Hills that rise and fall with the seed.</summary>
    protected static void PaintHills(SKCanvas canvas, float foot, float height, int seed, SKColor tone)
    {
        var outline = new List<SKPoint> { new(0, foot + 200) };
        for (float x = 0; x <= Width; x += 12) outline.Add(new(x, foot - height * Grain.Cloud.At(x / 9, seed * 37)));
        outline.Add(new(Width, foot + 200));
        using SKPath hills = Shapes.Poly([.. outline]);
        canvas.Fill(hills, Gradients.Down(new SKRect(0, foot - height, 0, foot), tone, Palette.Mix(tone, Mist, 0.35f)));
    }

    /// <summary>Fog that thickens downwards and ends in a haze.</summary>
    protected static void PaintFog(SKCanvas canvas, float top, float foot, float strength)
    {
        var band = new SKRect(0, top, Width, foot);
        using SKPath path = Shapes.Cut(band, 0);
        canvas.Fill(path, Gradients.Down(band, Mist.Fade(0), Mist.Fade(strength), Mist.Fade(strength * 0.7f), Mist.Fade(0)));
    }

    /// <summary>Water or wet stones: short strokes that grow towards us and shine below a light.</summary>
    protected static void PaintShine(SKCanvas canvas, SKRect ground, float lightX, SKColor light, int count, RandomGenerator random)
    {
        for (int i = 0; i < count; i++)
        {
            float near = MathF.Pow(random.Float(0, 1), 1.3f), y = ground.Top + near * ground.Height;
            float x = random.Float(ground.Left, ground.Right), half = 8 + 23 * near;
            float close = MathF.Exp(-MathF.Abs(x - lightX) / (150 + 260 * near));
            SKColor color = Palette.Mix(new(0x3C, 0x5A, 0x60), light, close).Fade(0.12f + 0.6f * close * random.Float(0, 1));
            canvas.Line(x - half, y, x + half, y, color, 1.4f + 3 * near);
        }
    }

    protected static void PaintBox(SKCanvas canvas, SKRect r, SKColor color)
    {
        using SKPath box = Shapes.Cut(r, 0);
        canvas.Fill(box, color);
    }

    protected static void PaintBox(SKCanvas canvas, SKRect r, SKShader shader)
    {
        using SKPath box = Shapes.Cut(r, 0);
        canvas.Fill(box, shader);
    }
}
