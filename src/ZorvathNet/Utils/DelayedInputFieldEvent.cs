namespace ZorvathNet.Utils;

/// <summary>Passes on what is typed into a field once the typing pauses.</summary>
public sealed class DelayedInputFieldEvent : Component
{
    public Signal<string> OnValueChanged = new();

    [Saved] private float _timeOffset = 0.3f;

    private Routine? _coroutine;

    public void NewInput(string text)
    {
        _coroutine?.Stop();
        _coroutine = Start(DelayEvent(text));
    }

    private IEnumerator DelayEvent(string text)
    {
        if (_timeOffset > 0) yield return Wait.Seconds(_timeOffset);
        OnValueChanged.Raise(text);
    }
}
