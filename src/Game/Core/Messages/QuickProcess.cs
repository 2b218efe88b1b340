namespace Orvik.Core;

/// <summary>
/// A message that code shows without a tree. It can't be interrupted or taken back: whatever is scheduled meanwhile
/// waits until the players have answered.
/// </summary>
public abstract class QuickProcess : IProcess
{
    private bool _isScheduled;

    public abstract string Name { get; }

    protected abstract IMessageRequest Request { get; }

    public object? Context { get; set; }

    public Component? Controller { get; set; }

    public IProcess? ParentProcess { get; set; }

    public OnFinishedDelegate? OnProcessFinishedCallback { get; set; }

    public bool IsRunning { get; private set; }

    public bool CanYield => false;

    public bool CanBeInterrupted => false;

    public bool ForceYield
    {
        get => false;
        set { }
    }

    /// <summary>
    /// The shared process, or a fresh one in its place while the old one still waits for its answer: that answer
    /// belongs to whoever asked first.
    /// </summary>
    public static T Free<T>(ref T shared) where T : QuickProcess, new()
    {
        if (shared._isScheduled) shared = new T();
        shared._isScheduled = true;
        return shared;
    }

    public void OnProcessBegin(bool resume)
    {
        IsRunning = true;
        PersistentGameObject.Instance.Messages.DisplayMessage(Request, UIGame.Instance.MessageDialog);
    }

    public void OnProcessPaused() => throw new NotImplementedException("Quick Messages cannot be interrupted!");

    public void OnProcessFinished() => _isScheduled = false;

    public void OnKill() => IsRunning = _isScheduled = false;

    public void OnSubProcessFinished(IProcess subProcess) { }

    protected void Finish() => IsRunning = false;
}
