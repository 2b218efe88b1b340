/*
 * Builds the list anew for each opening: a ground over the whole canvas, a window on it, then a
 * scrolling view with one row per line. The menu component sits on the ground object, so when the
 * owner's Close destroys that object, window and rows go with it. The owner keeps the chosen
 * index; a clicked row only sets it.
 */
namespace Rendmark.Engine.Interface;

/// <summary>
/// The open list of a <see cref="DropDown"/>, in front of everything on its canvas. A click anywhere else closes it.
/// </summary>
internal sealed class DropDownMenu : Component
{
    private const float RowHeight = 56;
    private const float Margin = 8;
    private const float BarWidth = 12;
    private const int MostRows = 8;

    private DropDown _owner = null!;

    public static DropDownMenu Open(DropDown owner)
    {
        Canvas canvas = Canvas.Of(owner.Object)!;
        LayoutRect ground = LayoutRect.Create("Menu", canvas.Object);
        ground.Fill();
        Button outside = ground.Object.Add(new Button { Style = "" });
        outside.Clicked.Add(owner.Close);

        DropDownMenu menu = ground.Object.Add<DropDownMenu>();
        // AddWindow and AddRows read the owner, so it must be set before either runs.
        menu._owner = owner;
        menu.AddRows(menu.AddWindow(ground));
        return menu;
    }

    /// <summary>Below the owner, or above it where there is more room.</summary>
    private LayoutRect AddWindow(LayoutRect ground)
    {
        // With 3 lines this is 3 * 56 + 2 * 8 = 184; from 8 lines on it stays at 464 and the rest
        // scrolls.
        float height = Math.Min(_owner.Lines.Count, MostRows) * RowHeight + 2 * Margin;
        Area closed = _owner.Rect.Area;
        Vector3 corner = ground.ToLocalPoint(_owner.Rect.ToWorldPoint(new(closed.X, closed.Y, 0)));
        // The corner is the owner's lower left in the ground's coordinates. Since y points up, the
        // window's lower end lies at corner.Y - height.
        bool fitsBelow = corner.Y - height >= ground.Area.Y;

        Panel panel = LayoutRect.Create("Lines", ground.Object).Object.Add<Panel>();
        panel.Style = WidgetStyles.Menu;
        panel.Rect.Pivot = new(0, fitsBelow ? 1 : 0);
        panel.Rect.Size = new(closed.Width, height);
        panel.Rect.LocalPosition = fitsBelow ? corner : corner + new Vector3(0, closed.Height, 0);
        return panel.Rect;
    }

    private void AddRows(LayoutRect window)
    {
        LayoutRect view = LayoutRect.Create("View", window.Object), content = LayoutRect.Create("Content", view.Object);
        bool isLong = _owner.Lines.Count > MostRows;
        // A long list gives up 2 * 8 + 12 = 28 on the right, which leaves the bar a margin on
        // either side.
        view.Fill(Margin, Margin, isLong ? 2 * Margin + BarWidth : Margin, Margin);
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (Vector2.UnitY, Vector2.One, Vector2.UnitY);
        content.SizeDelta = new(0, _owner.Lines.Count * RowHeight);
        ScrollView scroll = view.Object.Add<ScrollView>();
        if (isLong) AddBar(window, scroll);

        for (int i = 0; i < _owner.Lines.Count; i++) AddRow(content, i);
        // The rows were added in the order of the lines, so an index finds its row; -1 falls back
        // to the first. One exists, because the owner doesn't open an empty list.
        SceneObject chosen = content.Object.Children[Math.Max(0, _owner.Index)];
        scroll.BringIntoView((LayoutRect)chosen.Transform);
        if (EventSystem.Current is { } events) events.Selected = chosen;
    }

    /// <summary>Otherwise nothing would tell that there is more.</summary>
    private static void AddBar(LayoutRect window, ScrollView scroll)
    {
        LayoutRect rect = LayoutRect.Create("Bar", window.Object);
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.UnitX, Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (new(-Margin - BarWidth, Margin), new(-Margin, -Margin));
        rect.Object.Add(new ScrollBar { View = scroll, IsForPointerOnly = true });
    }

    private void AddRow(LayoutRect content, int index)
    {
        LayoutRect rect = LayoutRect.Create(_owner.Lines[index], content.Object);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.UnitY, Vector2.One, Vector2.UnitY);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(0, -index * RowHeight), new(0, RowHeight));
        MenuRow row = rect.Object.Add(new MenuRow { IsChosen = index == _owner.Index });
        row.Show(_owner.Lines[index]);
        row.Escaped += Leave;
        row.Clicked.Add(() =>
        {
            // Comes before the index is set, because that can raise Changed: a listener that
            // selects something else keeps its selection.
            Leave();
            _owner.Index = index;
        });
    }

    /// <summary>
    /// Gives the selection back to the owner, as the rows are about to go. A click on the ground
    /// closes without this step.
    /// </summary>
    private void Leave()
    {
        _owner.Close();
        if (EventSystem.Current is { } events) events.Selected = _owner.Object;
    }
}
