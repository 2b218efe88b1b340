namespace Orvik.Qelm;

/// <summary>
/// Moves a list of groups to a group or a tile, and lights the tab of the group that players look at. At the head of the list none
/// is lit: a lit first tab would promise that the list holds only its group.
/// </summary>
public sealed class UIListScroller : Component
{
    private const float JumpSeconds = 0.3f;

    /// <summary>What stays free above a group that was jumped to.</summary>
    private const float TopInset = 14;

    /// <summary>Less than this is no scrolling.</summary>
    private const float Still = 0.001f;

    public ScrollView View = null!;

    private int _jump = -1;

    /// <summary>Where the last jump ended, or will. The tab that it lit stays until players scroll on.</summary>
    private float? _landing;

    /// <summary>How much of the list has gone by above the window. A list that has grown shorter may end before that.</summary>
    public float Passed
    {
        get => (1 - View.Position.Y) * View.Hidden.Y;
        set
        {
            View.Content!.LayOutNow();
            if (View.Hidden.Y > 0) OnScrollRectAutoTween(PositionFor(value));
        }
    }

    public void ScrollToTop()
    {
        Tween.Cancel(_jump);
        View.Position = Vector2.UnitY;
        LightFirstGroupInView();
    }

    public void SelectInventoryGroup(UIListGroup group)
    {
        Tween.Cancel(_jump);
        Light(group);
        View.Content!.LayOutNow();
        if (View.Hidden.Y <= 0) return;
        float landing = PositionFor(HeadOf(group));
        _landing = landing;
        _jump = Tween.Number(this, View.Position.Y, landing, JumpSeconds, OnScrollRectAutoTween).Ease(Curve.OutCubic).Id;
    }

    /// <summary>Brings a tile into the window, below the head of its group if both have room there, and lights the group's tab.</summary>
    public void ScrollToItem(LayoutRect tile)
    {
        Tween.Cancel(_jump);
        View.Content!.LayOutNow();
        var group = tile.Object.FindAbove<UIListGroup>();
        float foot = DepthOf(tile) + tile.Size.Y, room = View.Viewport.Size.Y;
        float head = group == null ? 0 : HeadOf(group);
        if (View.Hidden.Y > 0) OnScrollRectAutoTween(PositionFor(foot - head <= room ? head : foot - (tile.Size.Y + room) / 2));
        _landing = View.Position.Y;
        Light(group);
    }

    /// <summary>The last groups never reach the head of the window, so a jump keeps the tab that was pressed.</summary>
    public void OnScrolled()
    {
        if (Tween.IsRunning(_jump) || (_landing is { } landing && MathF.Abs(View.Position.Y - landing) < Still)) return;
        _landing = null;
        LightFirstGroupInView();
    }

    private void OnScrollRectAutoTween(float position) => View.Position = new Vector2(0, position);

    /// <summary>
    /// The line that is looked at wanders from the head of the window to its foot as the list goes by. Nobody looks at a
    /// group without tiles.
    /// </summary>
    private void LightFirstGroupInView()
    {
        float line = (1 - View.Position.Y) * View.Content!.Size.Y;
        Light(View.Position.Y >= 1 ? null
            : Groups().FindLast(group => group.Views.Count > 0 && DepthOf((LayoutRect)group.Transform) <= line));
    }

    private void Light(UIListGroup? lit)
    {
        foreach (UIListGroup group in Groups()) group.Tab?.SetSilently(group == lit);
    }

    private List<UIListGroup> Groups() => View.Object.FindAllBelow<UIListGroup>(includeInactive: true).FindAll(group => group.Tab != null);

    private float PositionFor(float depth) => Numbers.Clamp(1 - depth / View.Hidden.Y, 0, 1);

    private float HeadOf(UIListGroup group) => DepthOf((LayoutRect)group.Transform) - TopInset;

    /// <summary>How far the upper edge of a part lies below that of the list.</summary>
    private float DepthOf(LayoutRect part) =>
        View.Content!.Area.Top - View.Content.ToLocalPoint(part.ToWorldPoint(new Vector3(0, part.Area.Top, 0))).Y;
}
