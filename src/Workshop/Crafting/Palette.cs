/*
 * Holds the shared paints as values built once, when the class is first used, plus a helper for
 * cloth of a chosen colour. The numbers after the grain are contrast and edge: the Paint
 * constructor works out the lighter Edge colour from the base colour and the edge number, and sets
 * Gloss to 0.12. Braces run after that and replace single properties, so a new Color given there
 * would leave the old Edge in place. A hex text that cannot be parsed throws while the class is
 * being set up, which makes the whole palette unusable and not just that entry.
 */
namespace Rendmark.Workshop;

/// <summary>The colours of the board, all in one place.</summary>
public static class Palette
{
    public static readonly Paint Slate = new("62666E", Grain.Stone, 0.5f, 0.38f);
    public static readonly Paint Sandstone = new("93836A", Grain.Stone, 0.45f, 0.3f);
    public static readonly Paint Masonry = new("746D63", Grain.Stone, 0.55f, 0.4f);
    public static readonly Paint DarkStone = new("4E4B4C", Grain.Stone, 0.6f, 0.45f);
    public static readonly Paint Brick = new("7C4F3A", Grain.Stone, 0.45f, 0.3f);
    public static readonly Paint Mortar = new("3A342E", Grain.Earth, 0.6f, 0.1f);
    public static readonly Paint Plaster = new("A39578", Grain.Stone, 0.3f, 0.25f);
    public static readonly Paint Chalk = new("C9C0AC", Grain.Stone, 0.3f, 0.2f);
    public static readonly Paint Limestone = new("9E9076", Grain.Stone, 0.55f, 0.28f);
    public static readonly Paint Ochre = new("96683A", Grain.Stone, 0.5f, 0.3f);
    /// <summary>
    /// An edge of 1.6 makes the worn colour 2.6 times the base plus a small warm offset, because a
    /// milder factor would hardly show on so dark a coat.
    /// </summary>
    public static readonly Paint Coal = new("1D1E22", Grain.Stone, 0.5f, 1.6f) { Gloss = 0.55f };

    public static readonly Paint Walnut = new("3E2C21", Grain.Wood, 0.45f, 0.5f) { Gloss = 0.35f };
    public static readonly Paint Oak = new("6B4E36", Grain.Wood, 0.6f, 0.4f) { Gloss = 0.2f };
    public static readonly Paint Pine = new("8A6C48", Grain.Wood, 0.6f, 0.35f) { Gloss = 0.2f };
    public static readonly Paint WetWood = new("43392F", Grain.Wood, 0.6f, 0.45f) { Gloss = 0.5f };
    public static readonly Paint Bark = new("54402F", Grain.Wood, 0.8f, 0.4f);
    public static readonly Paint Parchment = new("A89B80", Grain.Cloth, 0.4f, 0.2f) { Gloss = 0.2f };

    public static readonly Paint Moss = new("4C5A34", Grain.Earth, 0.6f, 0.35f);
    public static readonly Paint Grass = new("525D38", Grain.Earth, 0.6f, 0.32f);
    public static readonly Paint Soil = new("4E3E2C", Grain.Earth, 0.6f, 0.3f);
    public static readonly Paint Snow = new("B4C0D0", Grain.Earth, 0.12f, 0.14f) { Gloss = 0.25f };
    public static readonly Paint Water = new("17343A", Grain.Cloth, 0.1f, 0.9f) { Gloss = 0.95f };

    public static readonly Paint Iron = new("43454B", Grain.Stone, 0.25f, 0.5f) { Gloss = 0.6f, Metal = 0.8f };
    public static readonly Paint Steel = new("62676F", Grain.Cloth, 0.2f, 0.7f) { Gloss = 0.7f, Metal = 0.7f };
    public static readonly Paint Brass = new("936A2C", Grain.Cloth, 0.25f, 0.5f) { Gloss = 0.75f, Metal = 1 };
    public static readonly Paint Teal = new("2C6A6C", Grain.Cloth, 0.3f, 0.35f) { Gloss = 0.35f };
    public static readonly Paint Oxblood = new("6E2A26", Grain.Cloth, 0.3f, 0.5f);

    public static readonly Paint Leather = new("5B3A24", Grain.Cloth, 0.35f, 0.5f) { Gloss = 0.3f };
    public static readonly Paint Rope = new("8C7650", Grain.Wood, 0.5f, 0.4f);
    public static readonly Paint Bone = new("A99C80", Grain.Cloth, 0.25f, 0.4f) { Gloss = 0.25f };
    /// <summary>
    /// Gloss is set to 0 here because leaving it out would give 0.12.
    /// </summary>
    public static readonly Paint Shadow = new("121015", Grain.Cloth, 0.1f, 0.1f) { Gloss = 0 };
    public static readonly Paint Ember = new("B8400F", Grain.Stone, 1, 0.55f) { Glow = 0.42f };
    public static readonly Paint Char = new("1E1A19", Grain.Stone, 0.6f, 0.9f);
    /// <summary>
    /// The 0 is the contrast, so no grain shows; the edge keeps its default of 0.35.
    /// </summary>
    public static readonly Paint Lamplight = new("FFC873", Grain.Cloth, 0) { Glow = 0.9f };

    /// <summary>
    /// Parses the text anew at each call and throws an ArgumentException if it is no colour.
    /// </summary>
    public static Paint Cloth(string hex) => new(hex, Grain.Cloth, 0.3f, 0.6f);
}
