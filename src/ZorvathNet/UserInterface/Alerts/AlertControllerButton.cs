using static ZorvathNet.UserInterface.AlertController;

namespace ZorvathNet.UserInterface;

/// <summary>Gives the button on its object the look of an answer. Escape presses the one that cancels, and Return none that
/// destroys.</summary>
public sealed class AlertControllerButton : Component
{
    public ButtonStyle Style
    {
        get;
        set
        {
            field = value;
            Button button = Get<Button>()!;
            (button.Style, button.Detail, Object.FindBelow<Label>()!.Style) = value switch
            {
                ButtonStyle.Cancel => (WidgetStyles.Button, "return-arrow", WidgetStyles.Button),
                ButtonStyle.Destructive => (WidgetStyles.DangerButton, "exit-door", WidgetStyles.Button),
                _ => (WidgetStyles.MainButton, "", WidgetStyles.MainButton),
            };
            button.AnswersEscape = value == ButtonStyle.Cancel;
            button.AnswersReturn = button.IsFirstStop = value != ButtonStyle.Destructive;
        }
    }
}
