namespace Orvik.Qelm;

// A message beside the board covers the lower part of the column. Meanwhile the tabs are short. If even so they don't fit above
// it, they stand in two columns, which cover some of the board, and at last lie over each other like cards in a hand.
public sealed partial class UIEnemyMenu
{
    private const float SpacingOfTabs = 9;

    /// <summary>How high a tab is, and how high in its short form.</summary>
    private const float Tab = 106, ShortTab = 72;

    /// <summary>Nothing stands there, so a message may cover it.</summary>
    private const float FootOfTab = 6;

    /// <summary>Closer tabs would cover each other's names.</summary>
    private const float LeastSpacing = -30;

    /// <summary>So long the tabs stay where they are between two messages.</summary>
    private const float SecondsBetweenMessages = 0.5f;

    [Saved] private OpacityGroup _opacity = null!;

    private float _secondsFree = SecondsBetweenMessages;

    /// <summary>Whether all tabs can be read above a message whose upper edge is at this height of the screen, in pixels.</summary>
    public bool IsReadableAbove(float edge) => MiniTabs.Count == 0 || CountLines(columns: 2) * ShortTab <= FindRoomAbove(edge);

    /// <summary>In a tall window messages and the page of a hero lie on the row, and its ends would stick out.</summary>
    private bool IsRowCovered => Screen.IsPortrait && (UIGame.Instance.HeroMenu.DialogHeroView.IsVisible
        || (UIGame.Instance.MessageDialog.CoveredArea is { } box && box.Y < ScreenSpace.Cover((LayoutRect)Transform).Top));

    private Grid Tabs => MinitabLayout.Get<Grid>()!;

    protected override void OnLateUpdate()
    {
        _opacity.Alpha = IsRowCovered ? 0 : 1;
        Invite();
        _row.Arrange(MiniTabs.Count);
        float? room = FindRoom();
        _secondsFree = room == null ? _secondsFree + Clock.FrameTime : 0;
        if (room != null) Arrange(room.Value);
        else if (Screen.IsPortrait) Arrange(float.PositiveInfinity);
        else if (_secondsFree >= SecondsBetweenMessages) Arrange(((LayoutRect)Transform).Size.Y - Tabs.Padding.Sum(1));
        if (EnemyFocusTab.Object.IsSwitchedOn && EnemyFocusTab.Enemy is { } enemy && GetMiniTab(enemy) is { } tab
            && EnemyFocusTab.Transform.Position != tab.Transform.Position)
            EnemyFocusTab.Transform.Position = tab.Transform.Position;
    }

    /// <summary>The height that a message leaves to the tabs; null while it covers none of them.</summary>
    private float? FindRoom()
    {
        if (Screen.IsPortrait || UIGame.Instance.MessageDialog.CoveredArea is not { } box) return null;
        return ScreenSpace.Cover((LayoutRect)Transform).Touches(box) ? FindRoomAbove(box.Top) : null;
    }

    private float FindRoomAbove(float edge)
    {
        var column = (LayoutRect)Transform;
        Area place = ScreenSpace.Cover(column);
        return (place.Top - edge) * column.Size.Y / place.Height - Tabs.Padding.Top;
    }

    private void Arrange(float room)
    {
        int columns = MiniTabs.Count > 1 && MiniTabs.Count * ShortTab > room ? 2 : 1, lines = CountLines(columns);
        bool isShort = !Fit(lines);
        float spacing = isShort && lines > 1
            ? Math.Clamp((room - ShortTab) / (lines - 1) - ShortTab, LeastSpacing, SpacingOfTabs) : SpacingOfTabs;
        foreach (UIEnemyMiniTab tab in MiniTabs) tab.ShortForm?.IsOn = isShort;
        EnemyFocusTab.ShortForm?.IsOn = isShort;
        // The row of a tall window has its own form.
        if (Screen.IsPortrait) return;
        float height = isShort ? ShortTab : Tab;
        if (Tabs.CellSize.Y != height)
        {
            Tabs.CellSize = Tabs.CellSize with { Y = height };
            var focus = (LayoutRect)EnemyFocusTab.Transform;
            focus.SizeDelta = focus.SizeDelta with { Y = height };
        }
        if (Tabs.Spacing.Y != spacing) Tabs.Spacing = Tabs.Spacing with { Y = spacing };
        if (Tabs.ColumnCount == columns) return;
        var menu = (LayoutRect)Transform;
        float wider = (columns - Tabs.ColumnCount) * (Tabs.CellSize.X + Tabs.Spacing.X);
        menu.SizeDelta = menu.SizeDelta with { X = menu.SizeDelta.X + wider };
        Tabs.ColumnCount = columns;

        bool Fit(int tabs) => tabs * (Tab + SpacingOfTabs) - SpacingOfTabs <= room + FootOfTab;
    }

    private int CountLines(int columns) => (MiniTabs.Count + columns - 1) / columns;
}
