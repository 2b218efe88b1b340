using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// One layer of the picture behind the title: clear where others show, so that they can move against each other. All
/// are drawn for a screen of 1920 by 1080 and cover any other.
/// </summary>
public abstract class TitleLayer : IPainter
{
    protected const float Width = 1920;
    protected const float Height = 1080;

    // What stays in view where the picture is wider than the screen: the split, and the six below it.
    private const float Focus = 0.72f;

    public float Bleed => 0;

    public virtual float Sharpness => 1;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        float scale = MathF.Max(job.Size.X / Width, job.Size.Y / Height);
        canvas.Translate((job.Size.X - Width * scale) * Focus, (job.Size.Y - Height * scale) / 2);
        canvas.Scale(scale);
        Paint(canvas);
    }

    protected abstract void Paint(SKCanvas canvas);

    /// <summary>A value from 0 to 1 that changes gently along x.</summary>
    protected static float Drift(float x, int seed)
    {
        float whole = MathF.Floor(x), part = x - whole;
        part = Numbers.SmoothStep(part);
        return Dice((int)whole + seed * 1013) * (1 - part) + Dice((int)whole + 1 + seed * 1013) * part;
    }

    private static float Dice(int number)
    {
        unchecked
        {
            uint bits = (uint)number * 747796405 + 2891336453;
            bits = (bits >> (int)((bits >> 28) + 4) ^ bits) * 277803737;
            return (bits >> 22 ^ bits) % 100000 / 100000f;
        }
    }
}
