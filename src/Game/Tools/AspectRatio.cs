/// <summary>The shape of a screen in small numbers, such as 16 by 9.</summary>
public static class AspectRatio
{
    /// <summary>The smallest height for which the width is whole to two decimals.</summary>
    public static (float Width, int Height) GetAspectRatio(int x, int y)
    {
        float ratio = (float)x / y;
        int height = 1;
        while (OrvikMath.FloatRounding(ratio * height, 2) != MathF.Round(ratio * height)) height++;
        return (OrvikMath.FloatRounding(ratio * height, 2), height);
    }
}
