using ZorvathNet.Utils.Extensions;

namespace ZorvathNet.UserInterface;

/// <summary>
/// Lets a gamepad lead the focus through the screens of the online services, by the event system's own ways for the keys.
/// It also decides whether the interface hears the player at all.
/// </summary>
public sealed class UINavigationManager : Component
{
    public enum Direction
    {
        Left = 0,
        Up = 1,
        Right = 2,
        Down = 3,
        Next = 4,
        Previous = 5,
    }

    private const string _kModuleName = "UINavigationManager";

    private static readonly Key[] KeysByDirection = [Key.Left, Key.Up, Key.Right, Key.Down, Key.Tab, Key.Tab];

    private readonly List<FocusableLayer> _focusableLayers = [];
    private readonly List<EventSystem> _silenced = [];
    private SceneObject? _openerOfClosed;
    private int _ignoreRequests;

    /// <summary>The gamepad's way back has been pressed.</summary>
    public event Action? OnBackAction;

    public bool HasFocus => EventSystem.Current?.Listening != null;

    /// <summary>While it holds, a screen is never without a focus. While the player uses the keys, none is either.</summary>
    public Func<bool> forceToGiveFocus { get; set; } = () => Gamepads.Names.Count > 0;

    /// <summary>Shows that the focus has nowhere to go.</summary>
    public Action<Control> highlightFocusable { get; set; } = control => control.Start(control.Transform.Bounce());

    public bool IsIgnoringInteractionEvents => _ignoreRequests > 0;

    public UINavigationInput navigationInput { get; set; } = new DefaultUINavigationInput();

    protected override void OnUpdate()
    {
        bool isLedByKeys = EventSystem.Current is { ShowsSelection: true };
        if (isLedByKeys) ReturnFocus();
        _openerOfClosed = null;
        if (_focusableLayers.Count == 0) return;
        navigationInput.ProcessInput(this);
        if ((isLedByKeys || forceToGiveFocus()) && !HasFocus && !Pointer.IsHeld(0)) MoveFocus(Direction.Next);
    }

    // A scene that arrives meanwhile brings an event system of its own.
    protected override void OnLateUpdate()
    {
        if (IsIgnoringInteractionEvents) Silence();
    }

    public void RegisterFocusableLayer(FocusableLayer layer) => _focusableLayers.Add(layer);

    public void UnRegisterFocusableLayer(FocusableLayer layer)
    {
        _focusableLayers.Remove(layer);
        _openerOfClosed = layer.Opener ?? _openerOfClosed;
    }

    public void MoveFocus(Direction direction)
    {
        if (EventSystem.Current is not { } events) return;
        SceneObject? before = events.Listening;
        events.Navigate(KeysByDirection[(int)direction], isBackwards: direction == Direction.Previous);
        if (events.Listening == before && before?.Get<Control>() is { } control) highlightFocusable(control);
    }

    public void LoseFocus() => EventSystem.Current?.Selected = null;

    /// <summary>Goes to the first text field of the screen in front, unless one has the focus.</summary>
    public void FindFocusableInputFieldAndEnterEditMode()
    {
        if (EventSystem.Current is not { } events) return;
        TextField? field = events.Listening?.Get<TextField>()
            ?? _focusableLayers.LastOrDefault()?.Object.FindAllBelow<TextField>().FirstOrDefault(each => each.IsUsable);
        field?.StartEditing();
    }

    /// <summary>Presses what has the focus.</summary>
    public void ValidateFocusable() => EventSystem.Current?.Navigate(Key.Return);

    public void CancelCurrentContext()
    {
        EventSystem.Current?.Navigate(Key.Escape);
        OnBackAction?.Invoke();
    }

    /// <summary>For developers: the screens, the one in front last, with their controls and the one that has the focus.</summary>
    public string PrettyPrint()
    {
        SceneObject? focused = EventSystem.Current?.Listening;
        return $"{_kModuleName}  {_focusableLayers.Count} layers  focus:{focused?.Name}" + string.Concat(_focusableLayers.Select(layer =>
            $"\n- {layer.Object.Name}" + string.Concat(layer.Object.FindAllBelow<Control>().Select(control =>
                $"\n    '-- {(control.IsUsable ? "# " : "")}{control.Object.Name}{(control.Object == focused ? "  <==" : "")}"))));
    }

    /// <summary>Nothing reacts until each such request has been ended.</summary>
    public void BeginIgnoringInteractionEvents(string requester)
    {
        _ignoreRequests++;
        LogRequest("IGNORE", requester);
        Silence();
    }

    public void EndIgnoringInteractionEvents(string requester)
    {
        _ignoreRequests = Math.Max(0, _ignoreRequests - 1);
        LogRequest("ALLOW", requester);
        if (IsIgnoringInteractionEvents) return;
        foreach (EventSystem events in _silenced) events.Enabled = true;
        _silenced.Clear();
    }

    private void ReturnFocus()
    {
        if (EventSystem.Current is { Selected: null } events && _openerOfClosed is { IsDestroyed: false, IsActive: true } opener)
            events.Focus(opener);
    }

    private void Silence()
    {
        while (EventSystem.Current is { } events)
        {
            events.Enabled = false;
            _silenced.Add(events);
        }
    }

    private void LogRequest(string kind, string requester) => ZorvLogger.Trace(
        _kModuleName, $"Request to {kind} interaction events", new() { ["requester"] = requester, ["request count"] = _ignoreRequests });
}
