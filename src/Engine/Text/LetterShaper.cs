/*
 * Turns the text and spans of a MarkupText into one flat list of letters in text order, each with
 * its advance and its share of the glyphs. Shape passes the spans to AddSpan, which sets pictures
 * apart and cuts the rest into runs that one face can draw. AddRun has the face shape a whole run
 * at once; EndOfCluster and AddCluster then hand glyphs and widths back to the characters. Indices
 * count UTF-16 units, so a character above 0xFFFF takes up two.
 */
using System.Text;

namespace Rendmark.Engine.Text;

/// <summary>Turns a text into letters: finds a face for each, shapes what one face draws, measures.</summary>
internal sealed class LetterShaper(TextJob job)
{
    /// <summary>
    /// Times the size of the words around it: at size 20 a picture moves the pen by 23.
    /// </summary>
    private const float PictureAdvance = 1.15f;

    // The width of letters without a font, so that a text without one still has its size.
    private const float BlankAdvance = 0.5f;

    // What bold words add to the weight of their text.
    private const int BoldStep = 300;

    private readonly List<Letter> _letters = [];

    public static List<Letter> Shape(MarkupText markup, TextJob job)
    {
        var shaper = new LetterShaper(job);
        // Spans hold offsets into the text as written. Invariant capitals keep its length, so the
        // offsets still fit; a mapping that made two letters of one would shift all the formats
        // behind it.
        string text = job.Style.IsCapitals ? markup.Text.ToUpperInvariant() : markup.Text;
        foreach (TextSpan span in markup.Spans) shaper.AddSpan(text, span);
        return shaper._letters;
    }

    private void AddSpan(string text, TextSpan span)
    {
        int weight = job.Style.Weight + (span.Format.IsBold ? BoldStep : 0);
        int end = span.Start + span.Length;
        int start = span.Start;
        while (start < end)
        {
            int character = CharacterAt(text, start);
            if (IsPicture(character, span.Format))
            {
                AddPicture(start, character, span.Format, weight);
                start++;
                continue;
            }
            FontFace face = FontAt(text, start).FindFor(character, weight, span.Format.IsItalic);
            // The first character is taken untested, so a run is never empty and the loop moves
            // on.
            int next = start + LengthOf(character);
            while (next < end && Continues(face, text, next, span.Format, weight)) next += LengthOf(CharacterAt(text, next));
            AddRun(text, start, next, face, weight, span.Format);
            start = next;
        }
    }

    private FontAsset FontAt(string text, int index) =>
        text.AsSpan(index) is ['I', >= '0' and <= '9', ..] && job.Style.Font.ClearI is { } clear ? clear : job.Style.Font;

    private static bool IsPicture(int character, TextFormat format) => format.Sprite != null || InlinePictures.Find(character) != null;

    /// <summary>Marks and spaces stay with the letters before them, so that accents meet their letter.</summary>
    private bool Continues(FontFace face, string text, int index, TextFormat format, int weight)
    {
        int character = CharacterAt(text, index);
        // Must come first: a picture inside a run would be shaped as a glyph.
        if (IsPicture(character, format)) return false;
        if ((IsMark(character) || LineBreaks.IsSpace(character)) && face.Has(character)) return true;
        // A line break shows nothing, so it stays in the run whatever its face.
        return character == '\n' || FontAt(text, index).FindFor(character, weight, format.IsItalic) == face;
    }

    private void AddPicture(int index, int character, TextFormat format, int weight)
    {
        // A sprite number goes before the character. If it finds no picture, the letter stays in
        // the list with no width, so that no index is lost.
        InlinePicture? picture = format.Sprite is { } number ? InlinePictures.FindSprite(number) : InlinePictures.Find(character);
        var run = new TextRun(job.Style.Font.Find(weight), weight, SizeOf(format), format, [], picture);
        _letters.Add(new(index, character, picture == null ? 0 : run.Size * PictureAdvance, run, 0, 0));
    }

    private void AddRun(string text, int start, int end, FontFace face, int weight, TextFormat format)
    {
        var run = new TextRun(face, weight, SizeOf(format), format, face.Shape(text.AsSpan(start, end - start)));
        int glyph = 0;
        for (int index = start; index < end;)
        {
            // Clusters count from the start of the run, hence the added start. If "affix" comes
            // back with clusters 0, 1, 2 and 4 missing its 2, the ends are 1, 4 and 5, and "ffi"
            // is one cluster. Math.Max moves on by at least one character even when the next
            // cluster lies no further.
            int next = EndOfCluster(run.Glyphs, glyph, end - start, out int nextGlyph) + start;
            AddCluster(text, index, Math.Max(next, index + 1), run, glyph, nextGlyph - glyph);
            index = Math.Max(next, index + 1);
            glyph = nextGlyph;
        }
    }

    /// <summary>The end of the characters that the glyphs from one on stand for together.</summary>
    private static int EndOfCluster(Glyph[] glyphs, int first, int length, out int next)
    {
        next = first;
        // No glyphs left, or none at all: the remaining characters form one last cluster with no
        // glyphs.
        if (first >= glyphs.Length) return length;
        while (next < glyphs.Length && glyphs[next].Cluster == glyphs[first].Cluster) next++;
        return next < glyphs.Length ? glyphs[next].Cluster : length;
    }

    /// <summary>Letters that the font joins share the width of their glyph evenly; marks take none.</summary>
    private void AddCluster(string text, int start, int end, TextRun run, int firstGlyph, int glyphCount)
    {
        int letters = 0;
        for (int i = start; i < end; i += LengthOf(CharacterAt(text, i))) letters += IsMark(CharacterAt(text, i)) ? 0 : 1;
        // Glyph advances are fractions of the size. Three joined letters on one glyph of 0.9 at
        // size 20 share 18, so each gets 6 plus the tracking.
        float width = run.Glyphs.Length == 0 ? letters * BlankAdvance * run.Size : 0;
        for (int i = firstGlyph; i < firstGlyph + glyphCount; i++) width += run.Glyphs[i].Advance * run.Size;

        for (int i = start; i < end; i += LengthOf(CharacterAt(text, i)))
        {
            int character = CharacterAt(text, i);
            // A mark takes width only where its cluster has no letter to carry it. Control
            // characters get none, so a line break does not move the pen even if the font has a
            // glyph for it.
            bool isWide = !Letter.IsControl(character) && (letters == 0 || !IsMark(character));
            float advance = isWide ? width / Math.Max(1, letters) + job.Style.Tracking : 0;
            // Only the first letter owns the glyphs; if the others named them too, they would be
            // drawn again.
            _letters.Add(new(i, character, advance, run, firstGlyph, i == start ? glyphCount : 0));
        }
    }

    private float SizeOf(TextFormat format) => format.Size > 0 ? format.Size : job.Size;

    /// <summary>
    /// Rune throws on half a surrogate pair, so pass only what CharacterAt gives.
    /// </summary>
    private static bool IsMark(int character) =>
        character >= 0x300
            && Rune.GetUnicodeCategory(new Rune(character)) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    private static int LengthOf(int character) => character > 0xFFFF ? 2 : 1;

    /// <summary>The character at an index; a half one counts as the sign for damaged text.</summary>
    private static int CharacterAt(string text, int index) =>
        Rune.TryGetRuneAt(text, index, out Rune rune) ? rune.Value : Rune.ReplacementChar.Value;
}
