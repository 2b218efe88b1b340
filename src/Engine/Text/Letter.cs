namespace Rendmark.Engine.Text;

/// <summary>One character on its way into a line.</summary>
/// <param name="Index">Where it begins in the text.</param>
/// <param name="Advance">How far it moves the pen, in layout units.</param>
/// <param name="FirstGlyph">The first of its glyphs in the run; letters joined into one glyph leave it to the first of them.</param>
internal readonly record struct Letter(int Index, int Character, float Advance, TextRun Run, int FirstGlyph, int GlyphCount)
{
    public bool IsLineBreak => Character == '\n';
    public bool IsSpace => LineBreaks.IsSpace(Character);

    /// <summary>Whether there is anything to see.</summary>
    public bool IsVisible => Run.Picture != null ||
        Run.Format.Sprite == null && !IsSpace && !IsControl(Character) && Character != LineBreaks.NoBreakSpace;

    /// <summary>Characters that steer old machines, line breaks among them; a tab is a space.</summary>
    public static bool IsControl(int character) => character < ' ' && character != '\t' || character is >= 0x7F and < 0xA0;
}
