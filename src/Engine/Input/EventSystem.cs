namespace Rendmark.Engine.Input;

/// <summary>
/// Brings the player's pointer and keys to the interface. The first one that is switched on does the work; without
/// one nothing reacts.
/// </summary>
public sealed class EventSystem : Component
{
    /// <summary>
    /// How long players need to see that the selection has moved by itself, as after a dialog. A Return before that was meant
    /// for what has gone.
    /// </summary>
    private const float SecondsToNotice = 0.35f;

    private static readonly List<EventSystem> Running = [];
    private static EventSystem? s_working;

    /// <summary>Moves the selection with Tab and the arrows, and clicks with Return and Space. Escape leads back.</summary>
    public bool Navigates = true;

    private readonly PointerRouter _pointer = new();
    private readonly FocusFrame _frame = new();
    private SceneObject? _selected;

    /// <summary>What the keys had selected when something came to lie over it, the latest last.</summary>
    private readonly List<SceneObject> _covered = [];

    /// <summary>What wore the frame last, and when it came to it without a key.</summary>
    private SceneObject? _shown;
    private float _shownSince = float.NegativeInfinity;

    /// <summary>The screen on which no way on was found, so that an idle one isn't searched again.</summary>
    private int _searchedVersion = -1;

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

    /// <summary>True when the keys have led to the selection, or used it: only then players need to see it.</summary>
    public bool ShowsSelection { get; private set; }

    /// <summary>True in a frame in which a key has pressed a control. Whoever reads the keys directly must not answer it too.</summary>
    public bool HasPressedByKey { get; private set; }

    /// <summary>The selected object, unless something shields it: then it hears no keys either.</summary>
    public SceneObject? Listening => Selected is { } selected && KeyNavigation.CanReach(selected) ? selected : null;

    /// <summary>The same for any point of the screen, as that of a finger.</summary>
    public static bool IsOverInterface(Vector2 point) => Current != null && HitTest.Foremost(point) != null;

    /// <summary>Presses a control as if it had been clicked.</summary>
    public static void Submit(SceneObject control)
    {
        var click = new PointerEvent(0) { Target = control, Position = ScreenSpace.Cover((LayoutRect)control.Transform).Center };
        click.PressPosition = click.Position;
        SceneObject? listener = PointerSender.FindListener<IPointerClick>(control);
        // Some buttons, such as those that repeat while they are held, listen to the press.
        PointerSender.Tell<IPointerPress>(listener, click, static (element, pointer) => element.OnPointerDown(pointer));
        PointerSender.Tell<IPointerPress>(listener, click, static (element, pointer) => element.OnPointerUp(pointer));
        PointerSender.Tell<IPointerClick>(listener, click, static (element, pointer) => element.OnPointerClick(pointer));
    }

    /// <summary>Does what a key does when no element uses it, for the keyboard or for a device that stands in for it.</summary>
    /// <param name="isBackwards">Turns Tab round.</param>
    public void Navigate(Key key, bool isBackwards = false)
    {
        if (Presses(key)) PressSelected();
        else if (key == Key.Escape) PressByKey(KeyNavigation.FindWayBack());
        else if (KeyNavigation.Find(Listening, key, isBackwards) is { } next) Focus(next);
    }

    /// <summary>Selects an element so that players see it.</summary>
    public void Focus(SceneObject element)
    {
        ShowsSelection = true;
        (_shown, _shownSince) = (element, float.NegativeInfinity);
        if (Selected is { } left && left != element && !KeyNavigation.CanReach(left)) _covered.Add(left);
        Selected = element;
        element.Parent?.FindAbove<ScrollView>()?.BringIntoView((LayoutRect)element.Transform);
    }

    /// <summary>Selects an element to which no arrow has led. Players get time to see it before Return presses it.</summary>
    public void Offer(SceneObject element)
    {
        Focus(element);
        _shownSince = Clock.Now;
    }

    /// <summary>Lights nothing under the pointer until it moves: what has come to lie there wasn't pointed at.</summary>
    public void IgnoreRestingPointer() => _pointer.StepAside();

    internal static void RunCurrent()
    {
        if (s_working != Current) s_working?._pointer.Abandon();
        s_working = Current;
        s_working?.Run();
    }

    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled()
    {
        Running.Remove(this);
        _frame.Follow(null);
    }

    protected override void OnLateUpdate()
    {
        if (ShowsSelection && Selected == null) ComeBack();
        if (ShowsSelection && Current == this && Listening == null) OfferWayOn();
        SceneObject? shown = ShowsSelection && Current == this ? Listening : null;
        if (shown != null && shown != _shown) (_shown, _shownSince) = (shown, Clock.Now);
        _frame.Follow(shown);
    }

    private void Run()
    {
        HasPressedByKey = false;
        _pointer.FindTarget();
        if (Pointer.WentDown(0)) SelectPressed();
        _pointer.Run();
        for (int i = 0; i < Keyboard.Inputs.Count; i++) Hear(Keyboard.Inputs[i]);
    }

    /// <summary>When a dialog has gone, the keys are back at once where it was opened.</summary>
    private void ComeBack()
    {
        int found = _covered.FindLastIndex(CanComeBackTo);
        if (found < 0) return;
        Selected = _covered[found];
        _covered.RemoveRange(found, _covered.Count - found);
    }

    /// <summary>Whoever goes by the frame finds it on the only button of a new message, and needn't press Return twice.</summary>
    private void OfferWayOn()
    {
        if (_searchedVersion == Drawing.Version) return;
        _searchedVersion = Drawing.Version;
        // A dialog that fades away leads back to where it was opened, and a full screen begins elsewhere.
        if (_covered.Exists(CanComeBackTo) || KeyNavigation.FindWayOn() is not { } way) return;
        if (OpacityGroup.IsInSight(way) && way == KeyNavigation.FindStart()) Offer(way);
    }

    private static bool CanComeBackTo(SceneObject left) =>
        left is { IsDestroyed: false, IsActive: true } && KeyNavigation.CanReach(left);

    // Only what uses keys is selected by the pointer: after a click on a button, Space must not press it again.
    private void SelectPressed()
    {
        ShowsSelection = false;
        _shownSince = float.NegativeInfinity;
        _covered.Clear();
        Selected = PointerSender.FindListener<IKeyTarget>(_pointer.Target);
    }

    private void Hear(KeyInput input)
    {
        SceneObject? listening = Listening;
        if (input.Key is not { } key) Tell(listening, target => target.OnTyped(input.Text));
        else if (Ask(listening, target => target.OnStroke(key))) ShowsSelection = true;
        else if (Navigates && (!input.IsRepeat || Repeats(key, listening)))
            Navigate(key, isBackwards: Keyboard.IsHeld(Key.Shift));
        if (ShowsSelection) _pointer.StepAside();
    }

    private static bool Presses(Key key) => key is Key.Return or Key.KeypadEnter or Key.Space;

    /// <summary>A held key moves on and on, but doesn't press one thing after another.</summary>
    private static bool Repeats(Key key, SceneObject? listening) =>
        key != Key.Escape && (!Presses(key) || listening?.Get<Button>() is { RepeatsByKey: true });

    private void PressSelected()
    {
        if (Clock.Now < _shownSince + SecondsToNotice) return;
        if (Listening is { } selected) PressByKey(selected);
        else if (KeyNavigation.FindWayOn() is { } way)
        {
            // Whoever goes by the frame sees first what Return would press.
            if (ShowsSelection) Offer(way);
            else PressByKey(way);
        }
    }

    private void PressByKey(SceneObject? control)
    {
        if (control == null) return;
        HasPressedByKey = true;
        if (OpacityGroup.IsInSight(control)) Submit(control);
    }

    private static void Tell(SceneObject? selected, Action<IKeyTarget> call) => Ask(selected, target =>
    {
        call(target);
        return true;
    });

    /// <summary>False when the object uses no keys, or not this one.</summary>
    private static bool Ask(SceneObject? selected, Func<IKeyTarget, bool> call)
    {
        if (!selected.Exists() || selected.Get<IKeyTarget>() is not { } target) return false;
        try
        {
            return call(target);
        }
        catch (Exception error)
        {
            Log.Exception(error, target);
            return true;
        }
    }
}
