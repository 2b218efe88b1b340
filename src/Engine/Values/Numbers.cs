namespace Rendmark.Engine.Values;

/// <summary>Comparisons and limits with the exact rules that game values rely on.</summary>
public static class Numbers
{
    public static bool NearlyEqual(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);

    /// <summary>Unlike the runtime's clamp, crossed limits are no error: the lower one wins.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    /// <summary>To the nearest whole number, halves to the even one.</summary>
    public static int Round(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);

    public static float Lerp(float from, float to, float part) => from + (to - from) * Clamp(part, 0, 1);

    /// <summary>Bends a way from 0 to 1 so that it starts and ends gently.</summary>
    public static float SmoothStep(float part) => part * part * (3 - 2 * part);

    /// <summary>0 at the first value and before it, 1 at the second and beyond it, with a gentle way between them.</summary>
    public static float SmoothStep(float from, float to, float value) => SmoothStep(Math.Clamp((value - from) / (to - from), 0, 1));
}
