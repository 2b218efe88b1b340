namespace Orvik.Qelm;

/// <summary>A list whose ends fade out wherever there is more to see.</summary>
public sealed class UIScrollerWithMaskEdges : Component
{
    private const float AtEnd = 0.05f;

    private static readonly Vector2 MASK_EDGE_SCROLLABLE_CENTER_PIVOT = new(0, 0.5f);
    private static readonly Vector2 NON_SCROLLABLE_CENTER_PIVOT = new(0.5f, 0.5f);

    public ScrollView ScrollView = null!;
    public LayoutRect? ContentBGTransform;
    public SceneObject? MaskEdgeHolder;
    public OpacityGroup LowMaskEdge = null!;
    public OpacityGroup HighMaskEdge = null!;

    private int Axis => ScrollView.ScrollsAcross ? 0 : 1;

    private float HiddenLength => ScrollView.Hidden[Axis];

    public void SyncTo(bool showScrollable, bool updateContentTransform)
    {
        ScrollView.Enabled = showScrollable;
        if (MaskEdgeHolder != null) MaskEdgeHolder.IsSwitchedOn = showScrollable;
        if (updateContentTransform && ContentBGTransform is { } content)
        {
            content.Pivot = showScrollable ? MASK_EDGE_SCROLLABLE_CENTER_PIVOT : NON_SCROLLABLE_CENTER_PIVOT;
            if (!showScrollable)
            {
                content.LocalPosition = new(0, content.LocalPosition.Y, 0);
                return;
            }
        }
        ResetNormalizedPositions();
        if (showScrollable) ApplyMaskEdgesWithScrolling(applyImmediately: true);
    }

    /// <summary>Cards can shrink until all have room, and then nothing is left to point to.</summary>
    protected override void OnLateUpdate() => MaskEdgeHolder?.IsSwitchedOn = ScrollView.Enabled && HiddenLength > 0;

    /// <summary>Back to the beginning: the left end, or the top.</summary>
    public void ResetNormalizedPositions() => ScrollView.Position = new(0, 1);

    /// <summary>Bound to the changes of the scroll view.</summary>
    public void ApplyMaskEdgesWithScrolling() => ApplyMaskEdgesWithScrolling(applyImmediately: false);

    public void ApplyMaskEdgesWithScrolling(bool applyImmediately)
    {
        float position = ScrollView.ScrollsAcross ? ScrollView.Position.X : ScrollView.Position.Y;
        ShowEdge(LowMaskEdge, position > AtEnd, applyImmediately);
        ShowEdge(HighMaskEdge, position < 1 - AtEnd, applyImmediately);
    }

    /// <summary>An edge that can be pressed leads on by a whole window.</summary>
    public void ScrollToLow() => Scroll(-1);

    public void ScrollToHigh() => Scroll(1);

    private void Scroll(int windows)
    {
        if (HiddenLength <= 0) return;
        Vector2 position = ScrollView.Position;
        position[Axis] += windows * ScrollView.Viewport.Size[Axis] / HiddenLength;
        ScrollView.Position = position;
    }

    private static void ShowEdge(OpacityGroup edge, bool isVisible, bool applyImmediately)
    {
        Tween.CancelAll(edge.Object);
        Tween.Alpha(edge, isVisible ? 1 : 0, applyImmediately ? 0 : UIConstants.MASK_EDGE_TWEEN_DURATION);
    }
}
