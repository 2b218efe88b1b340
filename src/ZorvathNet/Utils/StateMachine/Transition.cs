namespace ZorvathNet.Utils;

/// <summary>A way from one state of a <see cref="StateMachine"/> to another.</summary>
public sealed class Transition
{
    /// <summary>Null for any state but the end state.</summary>
    public ActionState? ActionStateStart { get; init; }

    public required ActionState ActionStateEnd { get; init; }

    /// <summary>Asked once for each update; transitions with a duration have none.</summary>
    public Func<bool>? Condition { get; init; }

    public TransitionType TransitionType { get; init; }

    /// <summary>In seconds.</summary>
    public float TransitionDuration { get; init; }
}
