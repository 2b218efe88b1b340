namespace Rendmark.Engine.Interface;

/// <summary>A line of an open list.</summary>
internal sealed class MenuRow : Button, IKeyTarget
{
    private const float Margin = 20;

    public MenuRow() => Style = WidgetStyles.MenuRow;

    /// <summary>The player wants to leave the list as it was.</summary>
    public event Action? Escaped;

    public bool IsChosen { get; init; }

    protected override bool LooksOn => IsChosen;

    public void Show(string text)
    {
        LayoutRect rect = LayoutRect.Create("Text", Object);
        rect.Fill(Margin, 0, Margin, 0);
        Label label = rect.Object.Add<Label>();
        label.TakesPointer = false;
        label.FitsRoom = true;
        label.Text = text;
    }

    public bool OnStroke(Key key)
    {
        if (key != Key.Escape) return false;
        Escaped?.Invoke();
        return true;
    }
}
