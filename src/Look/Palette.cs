using SkiaSharp;

namespace Rendmark.Look;

/// <summary>All colours of the look by the names that we use for them. Nothing else invents one.</summary>
public static class Palette
{
    // Grounds and materials
    public static readonly SKColor Night = new(0x0A, 0x12, 0x16);
    public static readonly SKColor SlateDeep = new(0x10, 0x1C, 0x20);
    public static readonly SKColor Slate = new(0x18, 0x2A, 0x2E);
    public static readonly SKColor SlateHigh = new(0x26, 0x40, 0x3F);
    public static readonly SKColor SlateEdge = new(0x46, 0x64, 0x5F);
    public static readonly SKColor Vellum = new(0xEB, 0xDD, 0xBF);
    public static readonly SKColor VellumShade = new(0xC9, 0xB1, 0x88);

    // Text
    public static readonly SKColor Ink = new(0x2B, 0x1D, 0x18);
    public static readonly SKColor InkBold = new(0x7A, 0x2C, 0x14);
    public static readonly SKColor InkOnEmber = new(0x24, 0x12, 0x0A);
    public static readonly SKColor InkOnPatina = new(0x08, 0x1C, 0x1A);
    public static readonly SKColor Bone = new(0xF5, 0xEC, 0xDA);
    public static readonly SKColor Ash = new(0xB3, 0xC2, 0xBA);
    public static readonly SKColor Dim = new(0x7C, 0x90, 0x8A);
    public static readonly SKColor BloodText = new(0xFF, 0x9A, 0x86);

    // Lines and light
    public static readonly SKColor Copper = new(0xC5, 0x8A, 0x5C);
    public static readonly SKColor CopperHigh = new(0xF2, 0xC7, 0x9A);
    public static readonly SKColor CopperDeep = new(0x6B, 0x46, 0x32);
    public static readonly SKColor Ember = new(0xFF, 0x7A, 0x33);
    public static readonly SKColor EmberHigh = new(0xFF, 0xD9, 0xA0);
    public static readonly SKColor EmberDeep = new(0xA6, 0x3A, 0x17);

    // Meaning
    public static readonly SKColor Patina = new(0x74, 0xC7, 0xAC);
    public static readonly SKColor Blood = new(0xE2, 0x50, 0x3F);
    public static readonly SKColor Frost = new(0x7C, 0xC4, 0xEE);

    /// <summary>The dead, and whoever else still has a promise to keep, carry it in their eyes.</summary>
    public static readonly SKColor Promise = new(0xB6, 0xF0, 0x6A);

    /// <summary>Common, uncommon, gold.</summary>
    public static readonly SKColor[] Rarity = [new(0xA7, 0xB4, 0xAE), new(0x6C, 0xC4, 0x8F), new(0xFF, 0xB6, 0x48)];

    /// <summary>The colours of the first four bases of figures, in the order of their number of notches.</summary>
    public static readonly SKColor[] Bases = [new(0xF0, 0x8A, 0x2C), new(0x4F, 0xB8, 0x5A), new(0xF4, 0xD2, 0x3C), new(0xA4, 0x66, 0xE4)];

    // The bases that come when those four are on the table
    public static readonly SKColor BaseBlue = new(0x3D, 0x74, 0xE8);
    public static readonly SKColor BaseRed = new(0xD0, 0x30, 0x3A);
    public static readonly SKColor BaseSky = new(0xB9, 0xE4, 0xFF);

    /// <summary>The colour that content calls by name; the other one where it names none.</summary>
    public static SKColor Find(string name, SKColor otherwise) => name switch
    {
        "bone" => Bone,
        "patina" => Patina,
        "blood" => Blood,
        "frost" => Frost,
        "copper" => Copper,
        "ember" => Ember,
        "lost" => EmberHigh,
        _ => otherwise,
    };

    public static SKColor Mix(SKColor from, SKColor to, float part) => new(
        (byte)(from.Red + (to.Red - from.Red) * part),
        (byte)(from.Green + (to.Green - from.Green) * part),
        (byte)(from.Blue + (to.Blue - from.Blue) * part),
        (byte)(from.Alpha + (to.Alpha - from.Alpha) * part));

    /// <summary>The colour, let through in part.</summary>
    public static SKColor Fade(this SKColor color, float alpha) => color.WithAlpha((byte)(alpha * 255));

    /// <summary>The same colour for the engine.</summary>
    public static Color ToColor(this SKColor color) => Color.FromBytes(color.Red, color.Green, color.Blue, color.Alpha);
}
