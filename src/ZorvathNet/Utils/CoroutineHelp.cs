namespace ZorvathNet.Utils;

/// <summary>Runs a routine and then an action, for callers that are no component.</summary>
public sealed class CoroutineHelp : Component
{
    private Action? _actionAfterCoroutine;

    public void Init(IEnumerator routine, Action? actionAfterCoroutine)
    {
        _actionAfterCoroutine = actionAfterCoroutine;
        Start(PlayCoroutine(routine));
    }

    public IEnumerator PlayCoroutine(IEnumerator routine)
    {
        yield return routine;
        _actionAfterCoroutine?.Invoke();
    }
}
