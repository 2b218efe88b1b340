namespace Rendmark.Engine.Text;

/// <summary>How a kind of text looks: its font, size and colour. Labels name their style and may depart from it.</summary>
/// <param name="Size">In layout units for one em.</param>
public sealed record TextStyle(FontAsset Font, int Weight, float Size, Color Color)
{
    /// <summary>The colour of bold words; without one they keep that of the text.</summary>
    public Color? BoldColor { get; init; }

    /// <summary>From one line to the next, as a part of the size.</summary>
    public float LineHeight { get; init; } = 1.3f;

    /// <summary>Room added between letters.</summary>
    public float Tracking { get; init; }

    public bool IsCapitals { get; init; }

    /// <summary>A soft dark edge, for text on pictures.</summary>
    public bool HasShadow { get; init; }
}
