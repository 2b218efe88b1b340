namespace ZorvathNet.Utils;

/// <summary>What makes a transition fire.</summary>
public enum TransitionType
{
    /// <summary>Its condition.</summary>
    Normal = 0,

    /// <summary>The time that the machine has been in the start state.</summary>
    WithDuration = 1,
}
