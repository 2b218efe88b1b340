/*
 * Keeps colours as floats and converts them to and from bytes and hex text. The arithmetic limits
 * nothing, so parts can leave 0 to 1 until ToHex clamps them through ToByte.
 */
namespace Rendmark.Engine.Values;

/// <summary>A colour of four parts from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) =>
        new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads "RRGGBB" or "RRGGBBAA", with or without "#".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // Set first, so that every failed parse hands back white.
        color = White;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8)) return false;
        if (!uint.TryParse(text, System.Globalization.NumberStyles.AllowHexSpecifier, null, out uint bits)) return false;
        // Without alpha digits the colour is opaque: FF8000 becomes FF8000FF, so that red is
        // always the top byte.
        if (text.Length == 6) bits = bits << 8 | 255;
        color = FromBytes((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    /// <summary>As texts name colours in their tags: "RRGGBBAA".</summary>
    public string ToHex() => $"{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}{ToByte(A):X2}";

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// Unlike Numbers.Lerp, part is not clamped: 1.5 on the way from 0 to 1 gives 1.5.
    /// </summary>
    public static Color Lerp(Color from, Color to, float part) => new(
        from.R + (to.R - from.R) * part,
        from.G + (to.G - from.G) * part,
        from.B + (to.B - from.B) * part,
        from.A + (to.A - from.A) * part);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Clamps before scaling, since a part of 1.2 would give 306, too much for a byte.
    /// </summary>
    private static byte ToByte(float part) => (byte)MathF.Round(Numbers.Clamp(part, 0, 1) * byte.MaxValue);
}
