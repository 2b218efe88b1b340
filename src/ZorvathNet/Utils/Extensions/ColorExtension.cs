namespace ZorvathNet.Utils.Extensions;

public static class ColorExtension
{
    /// <summary>"RRGGBB", or "RRGGBBAA" with alpha.</summary>
    public static string ToHex(this Color color, bool includeAlpha) => includeAlpha ? color.ToHex() : color.ToHex()[..6];
}
