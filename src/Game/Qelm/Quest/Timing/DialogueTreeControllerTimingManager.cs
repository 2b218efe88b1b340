namespace Orvik.Qelm;

/// <summary>Keeps the dialogue trees that content hangs on certain moments of a quest.</summary>
public sealed class DialogueTreeControllerTimingManager
{
    public void Reset() { }
}
