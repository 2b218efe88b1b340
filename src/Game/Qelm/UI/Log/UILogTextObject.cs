namespace Orvik.Qelm;

/// <summary>A line of the quest log.</summary>
public sealed class UILogTextObject : Component
{
    [Saved] private RichLabel _text = null!;

    public void SetText(string? text, bool isItalic) => _text.Text = isItalic ? $"<i>{text}</i>" : text ?? "";
}
