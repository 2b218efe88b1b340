using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The stuff and the simple shapes that weapons are made of. A weapon lies in a box of 1000 by 400 and strikes to the right;
/// its first part is rearmost, its third foremost.
/// </summary>
internal static class Smithy
{
    public const float Width = 1000;
    public const float Axis = 200;

    /// <summary>In percent. Metals and linen lie below it, wood and leather above.</summary>
    private const float GreySaturation = 25;

    private static readonly SKColor Gold = new(0xFF, 0xD0, 0x58);
    private static readonly SKColor Enamel = new(0x3C, 0x54, 0xC0);

    public static readonly SKColor Steel = new(0xB4, 0xC8, 0xD4);
    public static readonly SKColor Silver = new(0xE4, 0xE8, 0xEC);
    public static readonly SKColor Iron = new(0x6E, 0x7E, 0x88);
    public static readonly SKColor Brass = new(0xF0, 0xB4, 0x3C);
    public static readonly SKColor Verdigris = new(0x52, 0xB8, 0x98);
    public static readonly SKColor PaleWood = new(0xD0, 0x9C, 0x5C);
    public static readonly SKColor DarkWood = new(0x96, 0x56, 0x2C);
    public static readonly SKColor Tar = new(0x52, 0x46, 0x40);
    public static readonly SKColor Rope = new(0xDC, 0xC0, 0x84);
    public static readonly SKColor Leather = new(0xA8, 0x58, 0x30);
    public static readonly SKColor Linen = new(0xF1, 0xEA, 0xDA);
    public static readonly SKColor Red = new(0xD8, 0x38, 0x30);
    public static readonly SKColor Blue = new(0x48, 0x74, 0xD8);
    public static readonly SKColor Plum = new(0xB0, 0x48, 0x94);

    /// <summary>The plates of a part; none for an id that nobody drew.</summary>
    public static Plate[] Make(string partId) =>
        BladedWeapons.Make(partId) ?? HaftedWeapons.Make(partId) ?? FarWeapons.Make(partId) ?? FittedParts.Make(partId) ?? [];

    /// <summary>The plate as on a card for a fair: what was bare metal is gold, and the rest is enamelled.</summary>
    public static Plate Adorn(Plate plate)
    {
        plate.Color.ToHsv(out _, out float saturation, out _);
        return new(plate.Shape, saturation < GreySaturation ? Gold : Enamel, plate.Make);
    }

    public static SKPath Rod(float from, float to, float width, float y = Axis) => Box(from, y - width / 2, to, y + width / 2);

    /// <summary>A rod with a grain along it.</summary>
    public static SKPath Pole(float from, float to, float width, float y = Axis) => Rod(from, to, width, y)
        .Less(Rod(from + 30, float.Lerp(from, to, 0.4f), 3, y - width / 6), Rod(float.Lerp(from, to, 0.55f), to - 30, 3, y + width / 6));

    /// <summary>A rod with cord or leather wound around it.</summary>
    public static SKPath Wrap(float from, float to, float width, float y = Axis)
    {
        SKPath wound = Rod(from, to, width, y);
        for (float x = from + 18; x < to - 6; x += 22)
            wound = wound.Less(Shapes.Poly((x + 6, y - width), (x + 12, y - width), (x - 6, y + width), (x - 12, y + width)));
        return wound;
    }

    /// <summary>What can be seen through, such as a string or a ring.</summary>
    public static Plate Wire(SKPath shape, SKColor color) => new(shape, color, Look.Make.Wire);

    /// <summary>A sign as a part of a weapon, with its middle at a point.</summary>
    public static Plate Fitting(string sign, float x, float y, float size, SKColor color, float turn = 0) =>
        Wire(Signs.Find(sign).OutlineAt(0, 0, size).At(x, y, 1, turn), color);

    /// <summary>Links that lie flat and stand on edge in turn.</summary>
    public static IEnumerable<Plate> Chain(SKPoint from, SKPoint to, int links, SKColor color)
    {
        SKPoint At(float link) => new(float.Lerp(from.X, to.X, link / (links - 1)), float.Lerp(from.Y, to.Y, link / (links - 1)));
        float turn = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
        for (int i = 0; i < links; i++) yield return Wire(Ring(At(i).X, At(i).Y, 25, 11), color);
        for (int i = 1; i < links; i++) yield return new(Line("M-18 0 L18 0", 12).At(At(i - 0.5f).X, At(i - 0.5f).Y, 1, turn), color);
    }
}
