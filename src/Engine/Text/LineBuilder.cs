namespace Rendmark.Engine.Text;

/// <summary>Breaks letters into lines and says where each line stands.</summary>
internal sealed class LineBuilder(TextJob job, List<Letter> letters)
{
    // A label as wide as its text must not wrap for a rounding error.
    private const float Tolerance = 0.01f;

    // An empty line parts two paragraphs; a whole one would tear the page apart.
    private const float EmptyLineHeight = 0.5f;

    private const char Bullet = '•';

    private readonly List<TextLine> _lines = [];
    private float _top;
    private bool _cutsWords;

    /// <param name="cutsWords">Whether a word had to be cut, since no line could hold it.</param>
    public static List<TextLine> Build(TextJob job, List<Letter> letters, out bool cutsWords)
    {
        var builder = new LineBuilder(job, letters);
        builder.Break();
        builder.Align();
        cutsWords = builder._cutsWords;
        return builder._lines;
    }

    private void Break()
    {
        int first = 0;
        float indent = 0;
        while (first < letters.Count)
        {
            bool isNewParagraph = first == 0 || letters[first - 1].IsLineBreak;
            if (isNewParagraph) indent = 0;
            int end = FindEnd(first, indent);
            Add(first, end, indent);
            if (isNewParagraph) indent = MeasureBullet(first, end);
            first = end;
        }
        if (letters.Count == 0 || letters[^1].IsLineBreak) Add(letters.Count, letters.Count, 0);
    }

    /// <summary>The index after the last letter of the line that begins here.</summary>
    private int FindEnd(int first, float indent)
    {
        float width = indent;
        int lastBreak = first;
        for (int i = first; i < letters.Count; i++)
        {
            Letter letter = letters[i];
            if (letter.IsLineBreak) return i + 1;
            if (i > first && LineBreaks.IsAllowed(letters[i - 1].Character, letter.Character)) lastBreak = i;
            width += letter.Advance;
            if (letter.IsSpace || width <= job.Width + Tolerance || i == first) continue;
            if (lastBreak > first) return lastBreak;
            _cutsWords = true;
            return i;
        }
        return letters.Count;
    }

    /// <summary>How far the words of a list stand in, so that the next lines hang below them and not below the bullet.</summary>
    private float MeasureBullet(int first, int end)
    {
        if (job.Align != TextAlign.Left) return 0;
        float width = 0;
        bool hasBullet = false;
        for (int i = first; i < end && (letters[i].IsSpace || !hasBullet && letters[i].Character == Bullet); i++)
        {
            hasBullet |= letters[i].Character == Bullet;
            width += letters[i].Advance;
        }
        return hasBullet ? width : 0;
    }

    private void Add(int first, int end, float indent)
    {
        float largest = 0, width = 0, widthWithSpaces = 0;
        for (int i = first; i < end; i++)
        {
            widthWithSpaces += letters[i].Advance;
            if (!letters[i].IsSpace) width = widthWithSpaces;
            largest = MathF.Max(largest, letters[i].Run.Size);
        }
        if (largest == 0) largest = job.Size;
        if (width > 0) width -= job.Style.Tracking;

        bool isEmpty = end == first + 1 && letters[first].IsLineBreak && first > 0;
        float height = largest * job.Style.LineHeight * (isEmpty ? EmptyLineHeight : 1);
        float capitals = job.Style.Font.Find(job.Style.Weight).CapHeight * largest;
        _lines.Add(new(first, end - first, indent, _top, width, height, _top + (height + capitals) / 2));
        _top += height;
    }

    private void Align()
    {
        if (job.Align == TextAlign.Left) return;
        float room = float.IsFinite(job.Width) ? job.Width : _lines.Max(line => line.Width);
        float part = job.Align == TextAlign.Center ? 0.5f : 1;
        for (int i = 0; i < _lines.Count; i++) _lines[i] = _lines[i] with { Left = (room - _lines[i].Width) * part };
    }
}
