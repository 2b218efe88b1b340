using SkiaSharp;

namespace Rendmark.Engine.Text;

/// <summary>
/// A text with every character in its place, in layout units from its upper left corner, y down. It never changes,
/// and any thread may read and paint it.
/// </summary>
public sealed class TextLayout
{
    internal TextLayout(MarkupText markup, TextJob job)
    {
        List<Letter> letters = LetterShaper.Shape(markup, job);
        Text = markup.Text;
        Lines = LineBuilder.Build(job, letters, out bool cutsWords);
        CutsWords = cutsWords;
        // Only in a text along the left edge is the way to a line part of it: that of a list stands in.
        Size = new(Lines.Max(line => line.Width + (job.Align == TextAlign.Left ? line.Left : 0)), Lines[^1].Bottom);
        Extent = new(Lines.Max(line => line.Left + line.Width), Size.Y);
        Characters = Place(letters, job);
        Links = FindLinks(markup);
        Ink = new TextInk(letters, Lines);
    }

    /// <summary>The text without its tags.</summary>
    public string Text { get; }

    /// <summary>The room that the lines need.</summary>
    public Vector2 Size { get; }

    /// <summary>From the left edge to the end of the longest line, and down to the last one.</summary>
    public Vector2 Extent { get; }

    public IReadOnlyList<TextLine> Lines { get; }

    /// <summary>Whether a word had to be cut, since no line could hold it.</summary>
    public bool CutsWords { get; }

    public IReadOnlyList<TextCharacter> Characters { get; }

    public IReadOnlyList<TextLink> Links { get; }

    /// <summary>What to paint.</summary>
    internal TextInk Ink { get; }

    /// <summary>The character under a point, or -1.</summary>
    public int CharacterAt(Vector2 point)
    {
        foreach (TextLine line in Lines)
        {
            if (point.Y < line.Top || point.Y >= line.Bottom) continue;
            for (int i = line.First; i < line.First + line.Count; i++)
                if (point.X >= Characters[i].Left && point.X < Characters[i].Right) return i;
        }
        return -1;
    }

    /// <summary>The index of the link under a point, or -1.</summary>
    public int LinkAt(Vector2 point)
    {
        int character = CharacterAt(point);
        return character < 0 ? -1 : Characters[character].Link;
    }

    /// <summary>Paints the text into its place, with any paint: a colour, a gradient, an outline.</summary>
    public void Paint(SKCanvas canvas, SKPaint paint) => Ink.Paint(canvas, paint);

    private TextCharacter[] Place(List<Letter> letters, TextJob job)
    {
        var characters = new TextCharacter[letters.Count];
        for (int number = 0; number < Lines.Count; number++)
        {
            TextLine line = Lines[number];
            float x = line.Left;
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                Letter letter = letters[i];
                TextFormat format = letter.Run.Format;
                Color? color = format.Color ?? (format.IsBold ? job.Style.BoldColor : null);
                if (letter.Run.Picture is { TakesColor: false }) color = Color.White;
                characters[i] = new(letter.Index, number, x, x + letter.Advance, letter.IsVisible, color, format.Link);
                x += letter.Advance;
            }
        }
        return characters;
    }

    /// <summary>Links count in characters here, not in the units of the text.</summary>
    private TextLink[] FindLinks(MarkupText markup)
    {
        var links = new TextLink[markup.Links.Count];
        for (int i = 0; i < links.Length; i++)
        {
            int first = 0, count = 0;
            for (int c = 0; c < Characters.Count; c++)
            {
                if (Characters[c].Link != i) continue;
                if (count++ == 0) first = c;
            }
            links[i] = new(markup.Links[i].Id, first, count);
        }
        return links;
    }
}
