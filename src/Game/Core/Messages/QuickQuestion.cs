namespace Orvik.Core;

/// <summary>A quick message whose answer somebody waits for.</summary>
public abstract class QuickQuestion : QuickProcess
{
    public Action<int>? CallbackChoice;

    /// <summary>The process is over before the answer is told, so that the next question can follow.</summary>
    protected void OnMessageChoice(int choice)
    {
        Finish();
        Action<int>? callback = CallbackChoice;
        CallbackChoice = null;
        callback?.Invoke(choice);
    }
}
