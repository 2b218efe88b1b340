/*
 * Fills a title and a message, switches on the illustration that matches the message type, and
 * holds one callback until OK is clicked. The click doesn't hide the panel; that takes a call to
 * Hide.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Tells how a step of signing in has ended.</summary>
public sealed class SSOOKPanel : Component
{
    public enum MessageType
    {
        Standard = 0,
        Error = 1,
    }

    public Label title = null!;
    public Label message = null!;
    public SceneObject? standardIllustration;
    public SceneObject? errorIllustration;

    private Action? _onOkAction;

    public void Show(string titleText, string messageText, Action onOkAction, MessageType messageType)
    {
        (title.Text, message.Text, _onOkAction) = (titleText, messageText, onOkAction);
        standardIllustration?.IsSwitchedOn = messageType == MessageType.Standard;
        errorIllustration?.IsSwitchedOn = messageType == MessageType.Error;
        Object.IsSwitchedOn = true;
    }

    public void Hide() => Object.IsSwitchedOn = false;

    public void OnOkButtonClicked()
    {
        // Cleared before the call, so a second click does nothing, and a callback that calls Show
        // again keeps its new action.
        Action? action = _onOkAction;
        _onOkAction = null;
        action?.Invoke();
    }
}
