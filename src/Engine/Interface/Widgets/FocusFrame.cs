namespace Rendmark.Engine.Interface;

/// <summary>
/// The outline around whatever the keys have selected. It lies on a canvas of its own, in front of all others, so that
/// everything that can be selected gets one without any work.
/// </summary>
internal sealed class FocusFrame
{
    private Panel? _outline;
    private Canvas? _canvas;

    /// <summary>Follows an element; null hides the outline.</summary>
    public void Follow(SceneObject? selected)
    {
        // A text field shows by itself that it is being typed into.
        bool isShown = selected != null && selected.Get<TextField>() is not { IsEditing: true };
        if (!isShown && !_canvas.Exists()) return;
        if (!_canvas.Exists() || !_outline.Exists()) Create();
        _canvas!.Enabled = isShown;
        if (!isShown) return;

        Area place = ScreenSpace.Cover((LayoutRect)selected!.Transform);
        _outline!.Detail = selected.Get<Label>() != null ? nameof(Label) : selected.Get<Panel>()?.Style ?? "";
        _outline.Rect.AnchoredPosition = new Vector2(place.X, place.Y) / _canvas.Factor;
        _outline.Rect.SizeDelta = place.Size / _canvas.Factor;
    }

    private void Create()
    {
        SceneObject ground = LayoutRect.Create("Focus").Object;
        ground.Add<CanvasScaler>();
        _canvas = ground.Add<Canvas>();
        _canvas.SortOrder = int.MaxValue;
        _outline = LayoutRect.Create("Outline", ground).Object.Add<Panel>();
        _outline.TakesPointer = false;
        _outline.Style = WidgetStyles.Focus;
        (_outline.Rect.AnchorMin, _outline.Rect.AnchorMax, _outline.Rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
    }
}
