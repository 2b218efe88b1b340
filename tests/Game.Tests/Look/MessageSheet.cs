/*
 * Puts a story message over whatever is already on the screen: blur, veil, slab and page, then
 * portrait, text, answers and two buttons. Build adds them from back to front, since later parts
 * lie over earlier ones. Answer builds each reply as a real button with its labels hung on it.
 */
using Rendmark.Look;

namespace Rendmark.Game.Tests.Look;

/// <summary>A story message with three answers over another screen.</summary>
internal static class MessageSheet
{
    private const string Words =
        "Odo sits with his boots on, watching the clock. His tea has a skin on it. On a nail above him hangs <b>half a hazel stick</b>.\n\n"
        + "“Not six yet,” he says, without turning round. “Is there somebody to take over?”";

    public static void Build()
    {
        var sheet = new Sheet();
        sheet.AddGraphic<BlurredScreen>(0, 0, 1920, 1080);
        sheet.Add(PartStyles.Veil, 0, 0, 1920, 1080);
        sheet.Add(PartStyles.Slab, 360, 108, 1200, 872);
        sheet.Add(PartStyles.Page, 396, 146, 1128, 420, "12");
        sheet.Add(PartStyles.Portrait, 432, 182, 250, 340, "OdoMarrable");
        sheet.Write("Odo Marrable", "TitleOnVellum", 722, 188, 762, 58);
        sheet.Add(PartStyles.Rule, 722, 242, 762, 20, "cut");
        sheet.Write(Words, "Story", 722, 262, 770, 290, Alignment.UpperLeft);
        // Answers are 74 high at steps of 88, which leaves gaps of 14. Only the first has a state
        // forced on it; an empty one leaves the button as it is.
        Answer(sheet, 600, "1", "“You’re relieved, Mr Marrable.”", WidgetStates.Hover);
        Answer(sheet, 688, "2", "Break the stick.", "");
        Answer(sheet, 776, "3", "Take the stick, whole.", "");
        sheet.Write("Board", "Button", sheet.AddControl<Button>(WidgetStyles.Button, 396, 878, 250, 68, "treasure-map"), 28, 0, 150, 68);
        sheet.Write("Continue", "MainButton", sheet.AddControl<Button>(WidgetStyles.MainButton, 1234, 878, 290, 68), 28, 0, 190, 68);
    }

    private static void Answer(Sheet sheet, float y, string key, string text, string state)
    {
        Button answer = sheet.AddControl<Button>(PartStyles.Answer, 396, y, 1128, 74, "", state);
        // Places count from the answer's corner: the number is centred in a square of the full
        // height, and the text starts right of it.
        sheet.Write(key, "AnswerNumber", answer, 0, 0, 74, 74, Alignment.MiddleCenter);
        sheet.Write(text, "Answer", answer, 108, 0, 990, 74);
    }
}
