namespace Rendmark.Engine.Interface;

/// <summary>Shows how much of a scroll view's content is in its window, and moves it. It hides when all of it is.</summary>
public sealed class ScrollBar : Control, IPointerDrag, IKeyTarget
{
    private const float ShortestKnob = 48;

    /// <summary>So little hides no letter, only room below the last line: a bar would promise more where there is nothing.</summary>
    private const float Slack = 8;

    [Saved] private ScrollView? _view;
    [Saved] private bool _isAcross;
    [Saved] private Panel? _knob;

    private float _grip;

    public ScrollBar() => Style = WidgetStyles.ScrollBar;

    public ScrollView? View { get => _view.OrNone(); set => _view = value; }

    bool IPointerDrag.DragsAtOnce => true;

    private int Axis => _isAcross ? 0 : 1;

    private float Length => Rect.Size[Axis];

    private float KnobLength
    {
        get
        {
            float window = View!.Viewport.Size[Axis];
            return MathF.Min(Length, MathF.Max(ShortestKnob, Length * window / (window + View.Hidden[Axis])));
        }
    }

    /// <summary>Takes hold of the knob, or brings it under the pointer first.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (View == null) return;
        float start = (Length - KnobLength) * View.Position[Axis];
        _grip = Along(pointer) - start;
        if (_grip >= 0 && _grip <= KnobLength) return;
        _grip = KnobLength / 2;
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    /// <summary>The keys can't get at a long text otherwise. At either end they move on to the next control.</summary>
    public bool OnStroke(Key key)
    {
        int step = key == (_isAcross ? Key.Right : Key.Up) ? 1 : key == (_isAcross ? Key.Left : Key.Down) ? -1 : 0;
        if (step == 0 || View is not { } view || view.Hidden[Axis] <= 0) return false;
        Vector2 before = view.Position, position = before;
        position[Axis] += step * view.Sensitivity / view.Hidden[Axis];
        view.Position = position;
        return view.Position != before;
    }

    protected override void OnCreated()
    {
        if (_knob != null) return;
        _knob = LayoutRect.Create("Knob", Object).Object.Add<Panel>();
        _knob.Style = WidgetStyles.ScrollKnob;
        _knob.TakesPointer = false;
    }

    protected override void OnLateUpdate() => ShowPosition();

    protected internal override void ShowState()
    {
        base.ShowState();
        if (_knob.Exists()) _knob.State = State;
    }

    private void Follow(PointerEvent pointer)
    {
        float free = Length - KnobLength;
        if (View == null || free <= 0) return;
        Vector2 position = View.Position;
        position[Axis] = (Along(pointer) - _grip) / free;
        View.Position = position;
    }

    private float Along(PointerEvent pointer)
    {
        Area area = Rect.Area;
        return (ScreenSpace.ToLocalPoint(Rect, pointer.Position) - new Vector2(area.X, area.Y))[Axis];
    }

    private void ShowPosition()
    {
        bool isNeeded = View is { IsRunning: true } view && view.Hidden[Axis] > Slack;
        Opacity = _knob!.Opacity = isNeeded ? 1 : 0;
        TakesPointer = isNeeded;
        if (!isNeeded) return;

        Vector2 start = Vector2.Zero, end = Vector2.One;
        start[Axis] = (Length - KnobLength) * View!.Position[Axis] / Length;
        end[Axis] = start[Axis] + KnobLength / Length;
        (_knob.Rect.AnchorMin, _knob.Rect.AnchorMax) = (start, end);
        _knob.Rect.OffsetMin = _knob.Rect.OffsetMax = Vector2.Zero;
    }
}
