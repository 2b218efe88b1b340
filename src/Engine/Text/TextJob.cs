namespace Rendmark.Engine.Text;

/// <summary>Everything that decides how a text is laid out. Equal jobs share one layout.</summary>
/// <param name="Size">In layout units for one em; the style's own unless the label sets another.</param>
/// <param name="Width">Lines are wrapped at this width; infinite to keep them whole.</param>
/// <param name="IsRich">Whether tags are read or shown.</param>
public readonly record struct TextJob(
    string Text, TextStyle Style, float Size, float Width = float.PositiveInfinity, bool IsRich = false, TextAlign Align = TextAlign.Left);
