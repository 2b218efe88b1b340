namespace Rendmark.Engine.Text;

/// <summary>One line of a laid-out text, in layout units from the text's upper left corner, y down.</summary>
/// <param name="First">The index of its first character; a line break belongs to the line that it ends.</param>
/// <param name="Width">Without the spaces that hang over its end.</param>
public readonly record struct TextLine(int First, int Count, float Left, float Top, float Width, float Height, float Baseline)
{
    public float Bottom => Top + Height;
}
