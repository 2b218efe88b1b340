namespace Rendmark.Engine.Text;

/// <summary>A family of faces, and the fonts that step in for scripts which it lacks.</summary>
public sealed class FontAsset : Asset
{
    private const int MostSteps = 8;

    private IReadOnlyList<FontAsset> _fallbacks = [];

    public FontAsset(string name, params FontFace[] faces)
    {
        Name = name;
        Faces = faces;
    }

    public IReadOnlyList<FontFace> Faces { get; }

    /// <summary>Asked in this order, each with its own fallbacks. Other ones lay all texts out again.</summary>
    public IReadOnlyList<FontAsset> Fallbacks
    {
        get => _fallbacks;
        set
        {
            if (value.SequenceEqual(_fallbacks)) return;
            _fallbacks = value;
            TextLayouts.Forget();
        }
    }

    /// <summary>Draws an I that stands before a digit, where this family's own would be read as a 1.</summary>
    public FontAsset? ClearI { get; init; }

    /// <summary>The nearest face that the family has.</summary>
    public FontFace Find(int weight, bool isItalic = false) =>
        Faces.MinBy(face => Math.Abs(face.Weight - weight) + (face.IsItalic == isItalic ? 0 : 1000))!;

    /// <summary>The face to draw a character with; the family's own where no font has it.</summary>
    public FontFace FindFor(int character, int weight, bool isItalic) =>
        Search(character, weight, isItalic, MostSteps) ?? Find(weight, isItalic);

    // The number of steps is limited, since two fonts may name each other.
    private FontFace? Search(int character, int weight, bool isItalic, int steps)
    {
        FontFace own = Find(weight, isItalic);
        if (own.Has(character)) return own;
        if (steps == 0) return null;
        foreach (FontAsset fallback in _fallbacks)
            if (fallback.Search(character, weight, isItalic, steps - 1) is { } face) return face;
        return null;
    }
}
