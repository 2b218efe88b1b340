namespace Rendmark.Engine.Text;

/// <summary>Cuts the picture of a text into as few pieces as its colours allow.</summary>
internal sealed class LabelPieces(TextLayout layout, PaintedPicture picture, Area place, float size)
{
    // Room for tails and shadows outside the lines.
    private readonly float _overhang = size * 0.4f;

    /// <param name="corners">Four colours for each character, where somebody set them.</param>
    /// <param name="colorOf">Otherwise each character's own.</param>
    public void AddTo(Shape shape, Color[]? corners, Func<TextCharacter, Color> colorOf)
    {
        IReadOnlyList<TextCharacter> letters = layout.Characters;
        for (int first = 0; first < letters.Count;)
        {
            Color color = colorOf(letters[first]);
            int end = first + 1;
            while (corners == null && end < letters.Count && letters[end].Line == letters[first].Line && colorOf(letters[end]) == color)
                end++;
            Add(shape, first, end, color);
            if (corners != null) Tint(shape, corners.AsSpan(first * 4, 4));
            first = end;
        }
    }

    private void Add(Shape shape, int first, int end, Color color)
    {
        TextLine line = layout.Lines[layout.Characters[first].Line];
        bool beginsLine = first == line.First, endsLine = end == line.First + line.Count;
        float left = layout.Characters[first].Left - (beginsLine ? _overhang : 0);
        float right = layout.Characters[end - 1].Right + (endsLine ? _overhang : 0);
        float top = line.Top - (line.First == 0 ? _overhang : 0);
        float bottom = line.Bottom + (line == layout.Lines[^1] ? _overhang : 0);
        shape.AddPart(picture, place, new(left, top, right - left, bottom - top), color);
    }

    private static void Tint(Shape shape, ReadOnlySpan<Color> colors)
    {
        int first = shape.Corners.Count - 4;
        for (int i = 0; i < 4; i++) shape.Corners[first + i] = shape.Corners[first + i] with { Color = colors[i] };
    }
}
