namespace ZorvathNet.UserInterface;

/// <summary>Tells which link of the label on its object was clicked.</summary>
public sealed class TMPHyperlink : Component, IPointerClick
{
    public Signal<string> OnHyperlinkClicked = new();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Get<Label>() is { } text && text.LinkAt(pointer.Position) is >= 0 and var link)
            OnHyperlinkClicked.Raise(text.Layout.Links[link].Id);
    }
}
