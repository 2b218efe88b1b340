namespace Rendmark.Look;

/// <summary>How the gate of the upper lock stands, before the first quest and after either of its ends.</summary>
public enum LockGate
{
    Leaking,
    Shut,
    Burst,
}
