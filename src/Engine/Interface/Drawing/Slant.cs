namespace Rendmark.Engine.Interface;

/// <summary>
/// Cuts pieces that lie slanting in space into smaller ones. A piece is stretched evenly over the screen, and a large
/// one would show a break along its diagonal.
/// </summary>
internal static class Slant
{
    private const int MostCuts = 16;

    /// <summary>How often a piece must be cut along each side, from how much farther one end is than the other.</summary>
    public static int CountCuts(ReadOnlySpan<Corner> piece, Matrix4x4 toScreen)
    {
        if (toScreen.M14 == 0 && toScreen.M24 == 0) return 1;
        float near = float.MaxValue, far = 0;
        foreach (Corner corner in piece)
        {
            float distance = corner.Place.X * toScreen.M14 + corner.Place.Y * toScreen.M24 + toScreen.M44;
            near = MathF.Min(near, distance);
            far = MathF.Max(far, distance);
        }
        return near <= 0 ? 1 : Numbers.Clamp((int)((far / near - 1) * 40) + 1, 1, MostCuts);
    }

    /// <summary>The corner at these parts of the way from the lower left to the right and up.</summary>
    public static Corner At(ReadOnlySpan<Corner> piece, float across, float up) =>
        Blend(Blend(piece[0], piece[3], across), Blend(piece[1], piece[2], across), up);

    private static Corner Blend(Corner from, Corner to, float part) => new(
        Vector2.Lerp(from.Place, to.Place, part), Vector2.Lerp(from.Texture, to.Texture, part), Color.Lerp(from.Color, to.Color, part));
}
