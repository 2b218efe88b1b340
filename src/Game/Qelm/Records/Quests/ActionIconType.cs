namespace Orvik.Qelm;

/// <summary>The kinds of action that heroes take in a quest.</summary>
public enum ActionIconType
{
    Generic = 0,
    Interact = 1,
    Combat = 2
}
