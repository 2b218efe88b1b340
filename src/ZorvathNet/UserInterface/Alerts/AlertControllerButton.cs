namespace ZorvathNet.UserInterface;

/// <summary>Gives a button of an alert the look of its answer. Escape presses the one that cancels.</summary>
public sealed class AlertControllerButton : Component
{
    public void Show(string title, AlertController.ButtonStyle style)
    {
        Object.IsSwitchedOn = true;
        Button button = Get<Button>()!;
        Label text = Object.FindBelow<Label>()!;
        (button.Style, button.Detail, text.Style) = style switch
        {
            AlertController.ButtonStyle.Cancel => (WidgetStyles.Button, "return-arrow", WidgetStyles.Button),
            AlertController.ButtonStyle.Destructive => (WidgetStyles.DangerButton, "exit-door", WidgetStyles.Button),
            _ => (WidgetStyles.MainButton, "", WidgetStyles.MainButton),
        };
        button.AnswersEscape = style == AlertController.ButtonStyle.Cancel;
        text.Text = title;
    }
}
