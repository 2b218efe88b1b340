namespace Rendmark.Engine.Interface;

/// <summary>
/// A window onto content that is larger than itself. The player turns the wheel, drags the content or the bars.
/// Switched off, it keeps still and shows its content as before.
/// </summary>
public sealed class ScrollView : Panel, IPointerDrag, IPointerWheel
{
    private const float GlideSpeed = 14;
    private const float SecondsAfterDrag = 0.25f;

    /// <summary>Raised with the new position whenever the content moves in its window, for whatever reason.</summary>
    public Signal<Vector2> Changed = new();

    public bool ScrollsAcross;
    public bool ScrollsUp = true;

    /// <summary>Layout units for one notch of the wheel.</summary>
    public float Sensitivity = 90;

    [Saved] private LayoutRect? _viewport;
    [Saved] private LayoutRect? _content;

    private Vector2 _told = new(0, 1);
    private Vector2 _grip, _glide;
    private bool _isDragged;

    /// <summary>The window itself: the view's own rectangle unless it names a part of it.</summary>
    public LayoutRect Viewport => _viewport.OrNone() ?? Rect;

    /// <summary>What is scrolled: a child of the viewport, the first one unless another is named.</summary>
    public LayoutRect? Content
    {
        get => _content.OrNone();
        set
        {
            _content = value;
            if (IsRunning) Watch();
        }
    }

    /// <summary>From 0 to 1: across 0 is the left end, up 1 is the top. What fits in the window stands at (0, 1).</summary>
    public Vector2 Position
    {
        get => new(GetPosition(0), GetPosition(1));
        set
        {
            _glide = Vector2.Zero;
            MoveTo(value);
        }
    }

    /// <summary>How much of the content does not fit into the window, in layout units.</summary>
    public Vector2 Hidden => Content is { } content ? Vector2.Max(Vector2.Zero, content.Size - Viewport.Size) : Vector2.Zero;

    /// <summary>Moves the content just so far that an element in it can be seen whole.</summary>
    public void BringIntoView(LayoutRect element)
    {
        Vector2 corner = ToViewport(element, new(element.Area.X, element.Area.Y));
        Vector2 top = ToViewport(element, new(element.Area.Right, element.Area.Top));
        Area window = Viewport.Area;
        _glide = Vector2.Zero;
        Scroll(new(Correct(corner.X, top.X, window.X, window.Right), Correct(corner.Y, top.Y, window.Y, window.Top)));
    }

    public void OnWheel(PointerEvent pointer)
    {
        float way = pointer.Wheel / Pointer.WheelNotch * Sensitivity;
        _glide += ScrollsUp ? new Vector2(0, -way) : new Vector2(way, 0);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        _isDragged = true;
        _glide = Vector2.Zero;
        _grip = ScreenSpace.ToLocalPoint(Viewport, pointer.PressPosition);
    }

    public void OnDrag(PointerEvent pointer)
    {
        Vector2 place = ScreenSpace.ToLocalPoint(Viewport, pointer.Position), way = place - _grip;
        _grip = place;
        Scroll(way);
        _glide = way / Clock.RealFrameTime * SecondsAfterDrag;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _isDragged = false;
        // A hand that rested before it let go does not throw.
        if (pointer.Movement == Vector2.Zero) _glide = Vector2.Zero;
    }

    protected override void OnCreated()
    {
        if (_content == null && Viewport.Object.Children.Count > 0) _content = Viewport.Object.Children[0].Transform as LayoutRect;
        if (Viewport.Get<ClippingMask>() == null) Viewport.Object.Add<ClippingMask>();
    }

    protected override void OnEnabled() => Watch();

    protected override void OnUpdate()
    {
        if (_isDragged || _glide == Vector2.Zero) return;
        Vector2 step = _glide.LengthSquared() < 1 ? _glide : _glide * MathF.Min(1, Clock.RealFrameTime * GlideSpeed);
        _glide -= step;
        Scroll(step);
    }

    protected override void OnSizeChanged() => Fit();

    /// <summary>Keeps the content in its limits after it or the window has changed size.</summary>
    internal void Fit()
    {
        Vector2 position = Position;
        // What stood at its beginning stays there, wherever its anchors lie.
        if (_told.X == 0) position.X = 0;
        if (_told.Y == 1) position.Y = 1;
        MoveTo(position);
    }

    private void Watch()
    {
        if (Content is not { } content) return;
        (content.Get<ScrollContent>() ?? content.Object.Add<ScrollContent>()).View = this;
        Fit();
    }

    private void Scroll(Vector2 way)
    {
        Vector2 hidden = Hidden, position = Position;
        for (int axis = 0; axis < 2; axis++)
            if (hidden[axis] > 0 && (axis == 0 ? ScrollsAcross : ScrollsUp)) position[axis] -= way[axis] / hidden[axis];
        MoveTo(position);
    }

    private void MoveTo(Vector2 position)
    {
        if (Content is not { } content) return;
        position = Vector2.Clamp(position, Vector2.Zero, Vector2.One);
        Vector2 hidden = Hidden, corner = GetCorner(content), window = new(Viewport.Area.X, Viewport.Area.Y);
        Vector2 wanted = corner;
        for (int axis = 0; axis < 2; axis++)
        {
            float free = Viewport.Size[axis] - content.Size[axis];
            if (hidden[axis] > 0) wanted[axis] = window[axis] - position[axis] * hidden[axis];
            // What fits stays where its anchors hold it, unless it was scrolled away before it shrank.
            else if (corner[axis] < window[axis] || corner[axis] > window[axis] + free) wanted[axis] = window[axis] + axis * free;
        }
        if (wanted != corner) content.LocalPosition += new Vector3(wanted - corner, 0);
        if (Position == _told) return;
        _told = Position;
        Changed.Raise(_told);
    }

    private float GetPosition(int axis)
    {
        float hidden = Hidden.On(axis);
        if (hidden <= 0) return axis;
        return Numbers.Clamp((axis == 0 ? Viewport.Area.X : Viewport.Area.Y) - GetCorner(_content!).On(axis), 0, hidden) / hidden;
    }

    private static Vector2 GetCorner(LayoutRect content)
    {
        Vector3 pivot = content.LocalPosition;
        return new(pivot.X + content.Area.X, pivot.Y + content.Area.Y);
    }

    private Vector2 ToViewport(LayoutRect element, Vector2 point)
    {
        Vector3 place = Viewport.ToLocalPoint(element.ToWorldPoint(new(point, 0)));
        return new(place.X, place.Y);
    }

    /// <summary>The way that brings a span into another; one that is too long shows its upper end.</summary>
    private static float Correct(float low, float high, float from, float to) =>
        high > to || high - low > to - from ? to - high : low < from ? from - low : 0;
}
