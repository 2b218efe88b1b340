/*
 * Shows a question over the scenes and runs the action of the chosen answer.
 * InstantiateAlertController takes the alert that is open, or opens a new one, and _Init empties
 * it. The caller then calls AddAction once for each answer; it takes the next button and stores
 * the action at the same index. OnButtonClicked finds the action by that index and passes it to
 * Dismiss, which closes the pop-up.
 */
namespace ZorvathNet.UserInterface;

/// <summary>A small question with at most two answers. There is one at a time, over every scene.</summary>
public sealed class AlertController : Component
{
    public enum ButtonStyle
    {
        Default = 0,
        Cancel = 1,
        Destructive = 2,
    }

    private const string _kModuleName = "AlertController";

    public Label TitleLabel = null!;
    public Label MessageLabel = null!;
    public AlertControllerButton[] buttons = [];

    /// <summary>
    /// One entry for each answer added since _Init, null if it only closes the alert. The count is
    /// also the index of the next free button, so every answer needs an entry.
    /// </summary>
    private readonly List<Action?> _actions = [];

    public static bool IsAnyOpen => Shown != null;

    /// <summary>
    /// Closing, and finding the open alert, both need a ResponsivePopUp on the same object.
    /// </summary>
    private ResponsivePopUp Frame => Get<ResponsivePopUp>()!;

    /// <summary>One that is fading away already doesn't count.</summary>
    private static AlertController? Shown => Stage.FindAll<AlertController>().Find(alert => !alert.Frame.IsClosing);

    protected override void OnCreated()
    {
        if (Get<ResponsivePopUp>() == null) ZorvLogger.Error(_kModuleName, "Missing ResponsivePopUp behavior");
    }

    /// <summary>Opens an alert without answers; the caller adds them.</summary>
    public static AlertController InstantiateAlertController(string title, string message)
    {
        AlertController? alert = Shown;
        if (alert != null) ZorvLogger.Warning(_kModuleName, "Try to InstantiateAlertController twice, previous alert will be lost");
        // An open alert is reused rather than closed, so a caller that still holds the earlier one
        // now holds the new question.
        alert ??= ResponsivePopUp.Open<AlertController>(CoreApplication.Instance.InterfaceSkin.alertControllerPrefab);
        alert._Init(title, message);
        return alert;
    }

    /// <summary>Opens an alert that asks nothing.</summary>
    public static void Tell(string title, string message) =>
        InstantiateAlertController(title, message).AddAction(KitText.Of("Standard.Back"), ButtonStyle.Cancel);

    /// <summary>
    /// Passes no action, so closing this way runs none of the answers.
    /// </summary>
    public static void DismissAlertController() => Shown?.Dismiss();

    /// <param name="action">Runs when the alert has gone.</param>
    public void AddAction(string title, ButtonStyle style = ButtonStyle.Default, Action? action = null)
    {
        // Checked before anything changes: with two buttons, a third call finds a count of 2 and
        // throws.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(_actions.Count, buttons.Length);
        AlertControllerButton button = buttons[_actions.Count];
        button.Object.IsSwitchedOn = true;
        button.Object.FindBelow<Label>()!.Text = title;
        button.Style = style;
        _actions.Add(action);
    }

    /// <summary>
    /// The index must be that of an added answer, counted from 0 in the order of the AddAction
    /// calls.
    /// </summary>
    public void OnButtonClicked(int index) => Dismiss(_actions[index]);

    public void Dismiss(Action? action = null)
    {
        ZorvLogger.Info(_kModuleName, "Dismiss");
        Frame.Close(action);
    }

    private void _Init(string title, string message)
    {
        ZorvLogger.Info(_kModuleName, $"{title} - {message}");
        TitleLabel.ShowIfAny(title);
        MessageLabel.ShowIfAny(message);
        // A reused alert still holds the earlier answers. They are dropped without running, and
        // AddAction starts again at the first button.
        _actions.Clear();
        // AddAction switches on just the buttons it fills, so the others stay hidden.
        foreach (AlertControllerButton button in buttons) button.Object.IsSwitchedOn = false;
    }
}
