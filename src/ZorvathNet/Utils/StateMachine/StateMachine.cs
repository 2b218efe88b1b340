namespace ZorvathNet.Utils;

/// <summary>
/// Named states with actions, and transitions between them. Its owner sets the first state, then updates it once a frame.
/// </summary>
public sealed class StateMachine(string name)
{
    private List<ActionState> _listState = [];
    private List<Transition> _listTransition = [];
    private ActionState? _currentState;
    private float _stateStart;

    public Action? OnStateChanged;

    /// <summary>Logs each transition.</summary>
    public bool IsDebug;

    public bool Enabled = true;

    public string FSMName { get; set; } = name;

    /// <summary>Setting it runs no action.</summary>
    public ActionState? CurrentState
    {
        get => _currentState;
        set
        {
            _currentState = value;
            _stateStart = Clock.Now;
        }
    }

    /// <summary>The start state of the last transition; null when that one starts from any state.</summary>
    public ActionState? PreviousState { get; private set; }

    /// <summary>True from a transition until the new state was updated once.</summary>
    public bool FirstUpdate { get; private set; }

    public ActionState AddActionState(string name, Action? enter = null, Action? update = null, Action? exit = null)
    {
        var state = new ActionState { Name = name, ActionEnter = enter, ActionUpdate = update, ActionExit = exit };
        _listState.Add(state);
        return state;
    }

    /// <summary>From any state. Of several transitions that could fire, the one added first does.</summary>
    public void AddTransition(ActionState end, Func<bool> condition) =>
        _listTransition.Add(new() { ActionStateEnd = end, Condition = condition });

    public void AddTransition(ActionState start, ActionState end, Func<bool> condition) =>
        _listTransition.Add(new() { ActionStateStart = start, ActionStateEnd = end, Condition = condition });

    /// <summary>Fires when the machine has been in the start state for so many seconds.</summary>
    public void AddTransition(ActionState start, ActionState end, float duration) => _listTransition.Add(new()
    {
        ActionStateStart = start,
        ActionStateEnd = end,
        TransitionType = TransitionType.WithDuration,
        TransitionDuration = duration,
    });

    public void Update()
    {
        if (!Enabled) return;
        CurrentState?.ActionUpdate?.Invoke();
        FirstUpdate = false;
        if (_listTransition.Find(CanFire) is { } transition) Fire(transition);
    }

    /// <summary>Forgets states and transitions, but stays in the current state.</summary>
    public void Reset()
    {
        _listState = [];
        _listTransition = [];
    }

    private bool CanFire(Transition transition)
    {
        bool applies = transition.ActionStateStart == null
            ? CurrentState != transition.ActionStateEnd
            : CurrentState == transition.ActionStateStart;
        if (!applies) return false;
        return transition.TransitionType == TransitionType.WithDuration
            ? Clock.Now - _stateStart >= transition.TransitionDuration
            : transition.Condition?.Invoke() ?? false;
    }

    private void Fire(Transition transition)
    {
        if (IsDebug) Log.Info($"FSM {FSMName} : {CurrentState?.Name} -> {transition.ActionStateEnd.Name}");
        CurrentState?.ActionExit?.Invoke();
        PreviousState = transition.ActionStateStart;
        CurrentState = transition.ActionStateEnd;
        FirstUpdate = true;
        OnStateChanged?.Invoke();
        CurrentState.ActionEnter?.Invoke();
    }
}
