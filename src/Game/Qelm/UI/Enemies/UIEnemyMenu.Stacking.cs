namespace Orvik.Qelm;

// A message beside the board covers the lower part of the column. Meanwhile the tabs lie over each other, like cards in a hand.
public sealed partial class UIEnemyMenu
{
    private const float SpacingOfTabs = 9;

    /// <summary>The upper part of a tab, with its name and health.</summary>
    private const float NameAndHealth = 68;

    /// <summary>Closer tabs would cover each other's names.</summary>
    private const float LeastSpacing = -64;

    /// <summary>In a second. Slow enough that the tabs stay where they are between two messages.</summary>
    private const float StackingSpeed = 300;

    private Grid Tabs => MinitabLayout.Get<Grid>()!;

    protected override void OnLateUpdate()
    {
        float spacing = Tabs.Spacing.Y, wanted = FindSpacing();
        if (spacing == wanted) return;
        float step = Settings.SkipAnimations ? float.PositiveInfinity : StackingSpeed * Clock.FrameTime;
        Tabs.Spacing = Tabs.Spacing with { Y = Math.Clamp(wanted, spacing - step, spacing + step) };
        if (EnemyFocusTab.Object.IsSwitchedOn && EnemyFocusTab.Enemy is { } enemy && GetMiniTab(enemy) is { } tab)
            EnemyFocusTab.Transform.Position = tab.Transform.Position;
    }

    private float FindSpacing()
    {
        if (Screen.IsPortrait || MiniTabs.Count < 2 || UIGame.Instance.MessageDialog.CoveredArea is not { } box) return SpacingOfTabs;
        var column = (LayoutRect)Transform;
        Area place = ScreenSpace.Cover(column);
        if (place.Intersect(box) is { Width: 0 } or { Height: 0 }) return SpacingOfTabs;
        float room = (place.Top - box.Top) * column.Size.Y / place.Height - Tabs.Padding.Top;
        return Math.Clamp((room - NameAndHealth) / (MiniTabs.Count - 1) - Tabs.CellSize.Y, LeastSpacing, SpacingOfTabs);
    }
}
