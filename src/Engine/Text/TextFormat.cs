namespace Rendmark.Engine.Text;

/// <summary>How a stretch of words departs from the style of its text.</summary>
public readonly record struct TextFormat()
{
    public bool IsBold { get; init; }
    public bool IsItalic { get; init; }
    public bool IsStruck { get; init; }
    public bool IsUnderlined { get; init; }

    /// <summary>In layout units; 0 keeps the size of the text.</summary>
    public float Size { get; init; }

    public Color? Color { get; init; }

    /// <summary>The index of the link that the words belong to; -1 for none.</summary>
    public int Link { get; init; } = -1;

    /// <summary>The number of the picture that stands in for the character.</summary>
    public int? Sprite { get; init; }
}
