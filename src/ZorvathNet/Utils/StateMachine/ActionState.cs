namespace ZorvathNet.Utils;

/// <summary>A state of a <see cref="StateMachine"/> and what happens in it.</summary>
public sealed class ActionState
{
    public required string Name { get; init; }
    public Action? ActionEnter { get; set; }
    public Action? ActionUpdate { get; set; }
    public Action? ActionExit { get; set; }
}
