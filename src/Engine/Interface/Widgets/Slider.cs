namespace Rendmark.Engine.Interface;

/// <summary>
/// A value between two limits that the player drags or moves with the arrows. Without a fill of its own, as a health
/// bar has it, it brings a groove, a fill and a knob along; its rectangle is what the player can take hold of.
/// </summary>
public sealed class Slider : Control, IPointerDrag, IKeyTarget
{
    private const float KeySteps = 20;
    private const float GrooveHeight = 12;

    private static readonly Vector2 KnobSize = new(34, 40);

    /// <summary>Raised whenever the value really changes, by the player or by code.</summary>
    public Signal<float> Changed = new();

    [Saved] private float _min;
    [Saved] private float _max = 1;
    [Saved] private float _value;
    [Saved] private bool _wholeNumbers;
    [Saved] private LayoutRect? _fill;
    [Saved] private LayoutRect? _lit;
    [Saved] private Panel? _knob;

    bool IPointerDrag.DragsAtOnce => true;

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            Value = _value;
            ShowValue();
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Value = _value;
            ShowValue();
        }
    }

    public float Value
    {
        get => _value;
        set
        {
            float fitting = Numbers.Clamp(_wholeNumbers ? MathF.Round(value) : value, _min, _max);
            if (_value == fitting) return;
            _value = fitting;
            ShowValue();
            Changed.Raise(fitting);
        }
    }

    /// <summary>The value as a part of the way from the lower to the upper limit.</summary>
    public float Part
    {
        get => _max > _min ? Numbers.Clamp((_value - _min) / (_max - _min), 0, 1) : 0;
        set => Value = _min + (_max - _min) * value;
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public bool OnStroke(Key key)
    {
        if (!IsUsable || key is not (Key.Left or Key.Right or Key.Home or Key.End)) return false;
        float step = _wholeNumbers ? MathF.Max(1, MathF.Round((_max - _min) / KeySteps)) : (_max - _min) / KeySteps;
        Value = key switch
        {
            Key.Home => _min,
            Key.End => _max,
            Key.Left => _value - step,
            _ => _value + step,
        };
        return true;
    }

    protected override void OnCreated()
    {
        if (_fill == null) AddParts();
        ShowValue();
    }

    protected override void OnSizeChanged() => ShowValue();

    protected internal override void ShowState()
    {
        base.ShowState();
        if (_knob.Exists()) _knob.State = State;
    }

    /// <summary>The fill is painted once in full length; a mask shows as much of it as the value asks for.</summary>
    private void AddParts()
    {
        LayoutRect groove = AddPart("Groove", WidgetStyles.Slider, Object).Rect;
        (groove.AnchorMin, groove.AnchorMax, groove.SizeDelta) = (new(0, 0.5f), new(1, 0.5f), new(0, GrooveHeight));
        _fill = LayoutRect.Create("Fill", groove.Object);
        _fill.Object.Add<ClippingMask>();
        _lit = AddPart("Lit", WidgetStyles.SliderFill, _fill.Object).Rect;
        (_lit.AnchorMin, _lit.AnchorMax, _lit.Pivot) = (Vector2.Zero, Vector2.UnitY, Vector2.Zero);
        _knob = AddPart("Knob", WidgetStyles.SliderKnob, Object);
        _knob.Rect.SizeDelta = KnobSize;
    }

    private static Panel AddPart(string name, string style, SceneObject parent)
    {
        Panel part = LayoutRect.Create(name, parent).Object.Add<Panel>();
        part.Style = style;
        part.TakesPointer = false;
        return part;
    }

    private void Follow(PointerEvent pointer)
    {
        if (pointer.Button != 0 || !IsUsable) return;
        Area area = Rect.Area;
        Part = (ScreenSpace.ToLocalPoint(Rect, pointer.Position).X - area.X) / area.Width;
    }

    private void ShowValue()
    {
        if (_fill.Exists())
        {
            _fill.AnchorMin = Vector2.Zero;
            _fill.AnchorMax = new(Part, 1);
            _fill.OffsetMin = _fill.OffsetMax = Vector2.Zero;
        }
        if (_lit.Exists()) _lit.SizeDelta = new(Rect.Size.X, 0);
        if (!_knob.Exists()) return;
        _knob.Rect.AnchorMin = _knob.Rect.AnchorMax = new(Part, 0.5f);
        _knob.Rect.AnchoredPosition = Vector2.Zero;
    }
}
