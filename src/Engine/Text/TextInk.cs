/*
 * Works out once where everything visible in a text goes, so that painting only replays three
 * lists. The constructor walks each line and cuts it where the run changes; AddPiece places such a
 * piece and hands the pen position on to the next. Letters and lines must belong together, since a
 * line names its letters by index. Paint draws glyphs and rules with the caller's paint, while
 * PaintPictures draws the pictures without it.
 */
using SkiaSharp;

namespace Rendmark.Engine.Text;

/// <summary>The visible part of a laid-out text: glyphs in ready blobs, pictures, lines through and under words.</summary>
internal sealed class TextInk
{
    /// <summary>
    /// X and Y are the left end of the piece and its baseline; the glyph places inside the blob
    /// count from there.
    /// </summary>
    private readonly List<(SKTextBlob Blob, float X, float Y)> _blobs = [];
    private readonly List<(InlinePicture Picture, SKRect Place)> _pictures = [];
    private readonly List<SKRect> _rules = [];

    public TextInk(List<Letter> letters, IReadOnlyList<TextLine> lines)
    {
        foreach (TextLine line in lines)
        {
            float x = line.Left;
            int end = line.First + line.Count;
            for (int start = line.First; start < end;)
            {
                TextRun run = letters[start].Run;
                // A line can end in the middle of a run, so the piece stops at whichever comes
                // first.
                int next = start;
                while (next < end && letters[next].Run == run) next++;
                x = AddPiece(letters.GetRange(start, next - start), run, x, line.Baseline);
                start = next;
            }
        }
    }

    public void Paint(SKCanvas canvas, SKPaint paint)
    {
        foreach ((SKTextBlob blob, float x, float y) in _blobs) canvas.DrawText(blob, x, y, paint);
        // Rules come after the glyphs, so a line through a word lies on top of it.
        foreach (SKRect rule in _rules) canvas.DrawRect(rule, paint);
    }

    public void PaintPictures(SKCanvas canvas)
    {
        foreach ((InlinePicture picture, SKRect place) in _pictures) picture.Paint(canvas, place);
    }

    /// <summary>Adds what one run puts into a line; gives the place behind it.</summary>
    private float AddPiece(List<Letter> letters, TextRun run, float left, float baseline)
    {
        var glyphs = new List<ushort>();
        var places = new List<SKPoint>();
        // x is the pen and moves with each letter, while right stops behind the last visible one.
        // With two letters of 10 and a space of 5 from 0, rules end at 20 and the next piece
        // starts at 25.
        float x = left, right = left;
        foreach (Letter letter in letters)
        {
            if (run.Picture != null) AddPicture(run, x, letter.Advance, baseline);
            if (letter.IsVisible) AddGlyphs(letter, x - left, glyphs, places);
            x += letter.Advance;
            if (letter.IsVisible) right = x;
        }
        if (glyphs.Count > 0) AddBlob(run, glyphs, places, left, baseline);
        if (run.Format.IsStruck) AddRule(run, left, right, baseline - run.Size * 0.28f);
        if (run.Format.IsUnderlined) AddRule(run, left, right, baseline + run.Size * 0.12f);
        return x;
    }

    private static void AddGlyphs(Letter letter, float x, List<ushort> glyphs, List<SKPoint> places)
    {
        float size = letter.Run.Size;
        // A letter joined to the one before it has a count of 0 and adds nothing. Where a letter
        // has several glyphs, x moves on from glyph to glyph here, without touching the caller's
        // pen.
        for (int i = letter.FirstGlyph; i < letter.FirstGlyph + letter.GlyphCount; i++)
        {
            Glyph glyph = letter.Run.Glyphs[i];
            glyphs.Add(glyph.Id);
            places.Add(new(x + glyph.OffsetX * size, glyph.OffsetY * size));
            x += glyph.Advance * size;
        }
    }

    private void AddBlob(TextRun run, List<ushort> glyphs, List<SKPoint> places, float x, float baseline)
    {
        using SKFont font = run.Face.CreateFont(run.Size, run.Weight, run.Format.IsItalic);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun([.. glyphs], font, [.. places]);
        // Build gives null when there is nothing to draw.
        if (builder.Build() is { } blob) _blobs.Add((blob, x, baseline));
    }

    /// <summary>Pictures are a little higher than capitals and stand in their middle.</summary>
    private void AddPicture(TextRun run, float x, float width, float baseline)
    {
        // y grows downwards. At size 20 and width 23 the middle is 6.6 above the baseline and the
        // square 21.16 wide, so it reaches from 17.18 above to 3.98 below, with 0.92 free on
        // either side.
        float middle = baseline - run.Size * 0.33f;
        _pictures.Add((run.Picture!, SKRect.Create(x + width * 0.04f, middle - width * 0.46f, width * 0.92f, width * 0.92f)));
    }

    private void AddRule(TextRun run, float left, float right, float y)
    {
        float thickness = run.Size * 0.06f;
        // y is the middle of the rule. A piece of nothing but spaces has right equal to left and
        // gets none.
        if (right > left) _rules.Add(SKRect.Create(left, y - thickness / 2, right - left, thickness));
    }
}
