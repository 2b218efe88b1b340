namespace Rendmark.Engine.Text;

/// <summary>A stretch of text that one face draws in one format, or a single picture.</summary>
internal sealed record TextRun(FontFace Face, int Weight, float Size, TextFormat Format, Glyph[] Glyphs, InlinePicture? Picture = null);
