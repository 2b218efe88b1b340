using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Parts of the screen in whole pixels. An empty one lies nowhere.</summary>
internal static class PixelBoxes
{
    public static SKRectI WholeScreen => new(0, 0, Screen.Width, Screen.Height);

    /// <summary>What two boxes share; empty when they only touch.</summary>
    public static SKRectI Meet(SKRectI a, SKRectI b)
    {
        var both = new SKRectI(
            Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));
        return both.Width > 0 && both.Height > 0 ? both : SKRectI.Empty;
    }

    /// <summary>The smallest box around both.</summary>
    public static SKRectI Join(SKRectI a, SKRectI b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRectI.Union(a, b);

    public static SKRectI Nearest(Vector2 least, Vector2 most) => new(
        ToPixel(MathF.Round(least.X)), ToPixel(MathF.Round(least.Y)), ToPixel(MathF.Round(most.X)), ToPixel(MathF.Round(most.Y)));

    /// <summary>The box with every pixel that a shape between these places can touch.</summary>
    public static SKRectI Around(Vector2 least, Vector2 most) => new(
        ToPixel(MathF.Floor(least.X)), ToPixel(MathF.Floor(least.Y)), ToPixel(MathF.Ceiling(most.X)), ToPixel(MathF.Ceiling(most.Y)));

    private static int ToPixel(float place) => (int)Numbers.Clamp(place, -1e6f, 1e6f);
}
