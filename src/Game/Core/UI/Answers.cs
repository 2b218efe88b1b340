namespace Orvik.Core;

/// <summary>What the two dialogs that ask questions share: answers on buttons, and a number to enter.</summary>
internal static class Answers
{
    public const int HighestNumber = 99;

    /// <param name="count">So many of the texts are answers; the other buttons go.</param>
    /// <param name="labels">Where the texts belong, if not on the buttons themselves.</param>
    public static void Show(Button[] buttons, int count, string?[] texts, bool[] enabled, bool hideIneligible, Label[]? labels = null)
    {
        int shown = 0;
        for (int i = 0; i < buttons.Length; i++)
        {
            buttons[i].Object.IsSwitchedOn = i < count && (enabled[i] || !hideIneligible);
            if (i >= count) continue;
            if (labels == null && buttons[i].Object.IsSwitchedOn) NumberOf(buttons[i]).Text = OrvikTools.GetNumeralString(++shown);
            buttons[i].Interactable = enabled[i];
            Label label = labels?[i] ?? buttons[i].Object.FindBelow<RichLabel>(includeInactive: true)!;
            label.Text = texts[i]!;
        }
    }

    /// <summary>Answers bear numbers, so the digit presses its answer if the players can choose it.</summary>
    public static void PressByDigit(params ReadOnlySpan<Button[]> groups)
    {
        foreach (Button[] buttons in groups)
        {
            Key digit = Key.Digit1;
            foreach (Button button in buttons)
                if (button.Object.IsSwitchedOn && Keyboard.WentDown(digit++) && button.IsUsable)
                {
                    button.Click();
                    return;
                }
        }
    }

    /// <summary>What the players entered; anything but a number counts as 0.</summary>
    public static int ReadNumber(Label number) =>
        int.TryParse(number.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;

    public static void ChangeNumber(Label number, int change, int highest = HighestNumber) =>
        number.Text = OrvikTools.GetNumeralString(Math.Clamp(ReadNumber(number) + change, 0, highest));

    /// <summary>It stands before the answer's text.</summary>
    private static Label NumberOf(Button answer) => answer.Object.FindBelow<Label>(includeInactive: true)!;
}
