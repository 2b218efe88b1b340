namespace Rendmark.Engine.Interface;

/// <summary>Chooses the scale in which a part is painted, so that it is sharp and yet not painted in every frame.</summary>
internal static class PaintScale
{
    private const float LargestWithinOne = 1.06f;
    private const float SmallestWithinOne = 0.55f;

    /// <param name="factor">Pixels for one unit of the canvas.</param>
    /// <param name="total">Pixels for one unit of the part, its own scale included.</param>
    public static float For(float factor, float total)
    {
        float own = total / factor;
        // Parts that swell or shrink a little while they appear keep their picture.
        if (own is > SmallestWithinOne and <= LargestWithinOne || !(own > 0)) return factor;
        return factor * MathF.Pow(2, MathF.Ceiling(MathF.Log2(own) * 2 - 0.01f) / 2);
    }
}
