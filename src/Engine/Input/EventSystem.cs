namespace Rendmark.Engine.Input;

/// <summary>
/// Brings the player's pointer and keys to the interface. The first one that is switched on does the work; without
/// one nothing reacts.
/// </summary>
public sealed class EventSystem : Component
{
    private static readonly List<EventSystem> Running = [];
    private static EventSystem? s_working;

    /// <summary>Moves the selection with Tab and the arrows, and clicks with Return and Space.</summary>
    public bool Navigates = true;

    private readonly PointerRouter _pointer = new();
    private SceneObject? _selected;

    /// <summary>The one that does the work; null when the interface doesn't react.</summary>
    public static EventSystem? Current => Running.Count > 0 ? Running[0] : null;

    /// <summary>True while the pointer is over any element that takes it, so that the board behind has to keep still.</summary>
    public static bool IsPointerOverInterface => Current?._pointer.Target != null;

    /// <summary>The object that gets the keys. One that loses the selection stops typing.</summary>
    public SceneObject? Selected
    {
        get => _selected is { IsDestroyed: false, IsActive: true } ? _selected : null;
        set
        {
            if (_selected == value) return;
            SceneObject? left = _selected;
            _selected = value;
            Tell(left, static target => target.OnDeselected());
            if (_selected == value) Tell(value, static target => target.OnSelected());
        }
    }

    /// <summary>True when the selection came from the keys: only then players need to see it.</summary>
    public bool ShowsSelection { get; private set; }

    /// <summary>The selected object, unless something shields it: then it hears no keys either.</summary>
    private SceneObject? Listening => Selected is { } selected && KeyNavigation.CanReach(selected) ? selected : null;

    /// <summary>The same for any point of the screen, as that of a finger.</summary>
    public static bool IsOverInterface(Vector2 point) => Current != null && HitTest.Foremost(point) != null;

    /// <summary>Presses a control as if it had been clicked.</summary>
    public static void Submit(SceneObject control)
    {
        var click = new PointerEvent(0) { Target = control, Position = ScreenSpace.Cover((LayoutRect)control.Transform).Center };
        click.PressPosition = click.Position;
        SceneObject? listener = PointerSender.FindListener<IPointerClick>(control);
        PointerSender.Tell<IPointerClick>(listener, click, static (element, pointer) => element.OnPointerClick(pointer));
    }

    internal static void RunCurrent()
    {
        if (s_working != Current) s_working?._pointer.Abandon();
        s_working = Current;
        s_working?.Run();
    }

    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled() => Running.Remove(this);

    private void Run()
    {
        _pointer.Run();
        if (Pointer.WentDown(0)) SelectPressed();
        if (Keyboard.Strokes.Count > 0 || Keyboard.TypedText.Length > 0) RunKeys();
    }

    // Only what uses keys is selected by the pointer: after a click on a button, Space must not press it again.
    private void SelectPressed()
    {
        ShowsSelection = false;
        Selected = PointerSender.FindListener<IKeyTarget>(_pointer.Target);
    }

    private void RunKeys()
    {
        if (Keyboard.TypedText.Length > 0) Tell(Listening, static target => target.OnTyped(Keyboard.TypedText));
        for (int i = 0; i < Keyboard.Strokes.Count; i++) Stroke(Keyboard.Strokes[i], Listening);
    }

    private void Stroke(Key key, SceneObject? listening)
    {
        if (listening?.Get<IKeyTarget>() is { } target && Uses(target, key)) return;
        if (!Navigates) return;
        if (key is Key.Return or Key.KeypadEnter or Key.Space)
        {
            if (listening != null) Submit(listening);
        }
        else if (KeyNavigation.Find(listening, key) is { } next)
        {
            ShowsSelection = true;
            Selected = next;
            next.Parent?.FindAbove<ScrollView>()?.BringIntoView((LayoutRect)next.Transform);
        }
    }

    private static bool Uses(IKeyTarget target, Key key)
    {
        try
        {
            return target.OnStroke(key);
        }
        catch (Exception error)
        {
            Log.Exception(error, target);
            return true;
        }
    }

    private static void Tell(SceneObject? selected, Action<IKeyTarget> call)
    {
        if (!selected.Exists() || selected.Get<IKeyTarget>() is not { } target) return;
        try
        {
            call(target);
        }
        catch (Exception error)
        {
            Log.Exception(error, target);
        }
    }
}
