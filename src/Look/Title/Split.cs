using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The line that the sky is split along, and places beside it.</summary>
internal static class Split
{
    public static readonly SKPoint Top = new(1474, -70);
    public static readonly SKPoint Foot = new(1196, 764);

    /// <summary>The place a part of the way down and this far to the left of the line, seen from above.</summary>
    public static SKPoint At(float part, float beside = 0)
    {
        SKPoint way = Foot - Top;
        float length = way.Length;
        return new(Top.X + way.X * part - way.Y / length * beside, Top.Y + way.Y * part + way.X / length * beside);
    }

    /// <summary>A strip between two distances from the line, each of which may change on the way down.</summary>
    public static SKPath Strip(Func<float, float> from, Func<float, float> to, int steps)
    {
        const float beyondFoot = 1.04f;
        var outline = new SKPoint[2 * steps + 2];
        for (int i = 0; i <= steps; i++)
        {
            float part = i / (float)steps;
            outline[i] = At(part * beyondFoot, from(part));
            outline[^(i + 1)] = At(part * beyondFoot, to(part));
        }
        return Shapes.Poly(outline);
    }
}
