namespace Rendmark.Engine.Text;

/// <summary>A text without its tags, and what the tags said.</summary>
internal sealed record MarkupText(string Text, IReadOnlyList<TextSpan> Spans, IReadOnlyList<TextLink> Links)
{
    /// <summary>The character that a picture takes the place of.</summary>
    public const char Picture = '\uFFFC';

    /// <summary>A text that shows every character as it stands.</summary>
    public static MarkupText Plain(string text)
    {
        text = text.Replace("\r\n", "\n");
        return new(text, [new(0, text.Length, new TextFormat())], []);
    }
}
