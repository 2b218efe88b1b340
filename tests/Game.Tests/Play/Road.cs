using System.Collections;

namespace Rendmark.Game.Tests.Play;

/// <summary>Goes on as a newcomer would, who presses what is offered. It needs no list of the screens on the way.</summary>
public static class Road
{
    private const int MostPresses = 150;

    /// <summary>Other buttons are tried only when nothing has led on for this many seconds.</summary>
    private const float Hesitation = 4;

    private static readonly string[] WaysOn = ["Continue", "Confirm", "Understood", "Skip", "Press again to skip", "Set Out", "Done"];
    private static readonly string[] WaysBack = ["Back", "Cancel", "Quit"];

    public static IEnumerator FollowUntil(Func<bool> hasArrived, string goal)
    {
        var tried = new Dictionary<(string Screen, SceneObject Button), int>();
        for (int presses = 0; presses < MostPresses; presses++)
        {
            float since = Clock.RealNow;
            SceneObject? next = null;
            yield return Hand.WaitUntil(() => hasArrived() || (next = Choose(tried, Clock.RealNow - since > Hesitation)) != null, goal);
            if (next == null) yield break;
            yield return Hand.MoveTo(ScreenWatch.PlaceOf(next));
            if (next.Exists() && Hand.TakesClicks(next)) yield return Hand.Tap();
            yield return Wait.RealSeconds(0.3f);
        }
        ScreenWatch.Fail($"{MostPresses} presses did not lead to {goal}.");
    }

    /// <summary>Of the buttons that this screen offers, the one that was tried least on it.</summary>
    private static SceneObject? Choose(Dictionary<(string, SceneObject), int> tried, bool triesAnything)
    {
        if (UIGame.IsInitialized && UIGame.Instance.IntroSequenceHeroSelectDialog is { IsVisible: true, CanProceed: false } party)
            return party.HeroMiniViews.FirstOrDefault(hero => !hero.IsHighlighted && Hand.TakesClicks(hero.Object))?.Object;
        string screen = ScreenWatch.Describe();
        SceneObject? next = ListOffered()
            .Where(button => triesAnything || (LeadsOn(button) && tried.GetValueOrDefault((screen, button)) < 2))
            .OrderBy(button => tried.GetValueOrDefault((screen, button))).ThenByDescending(LeadsOn).FirstOrDefault();
        if (next != null) tried[(screen, next)] = tried.GetValueOrDefault((screen, next)) + 1;
        return next;
    }

    /// <summary>The foremost first, and of several answers the last: that one usually ends a talk.</summary>
    private static IEnumerable<SceneObject> ListOffered() => Canvas.InDrawingOrder
        .SelectMany(canvas => canvas.Object.FindAllBelow<Control>())
        .Where(control => control.IsRunning && Hand.TakesClicks(control.Object) && !Says(control.Object, WaysBack))
        .Where(control => control is not Button { AnswersEscape: true } || LeadsOn(control.Object))
        .Select(control => control.Object).Reverse();

    private static bool LeadsOn(SceneObject button) =>
        Says(button, WaysOn) || button.FindAbove<UIMessageViewer>() != null || button.FindAbove<UIStoryMessageDialog>() != null;

    private static bool Says(SceneObject button, string[] words) =>
        button.FindAllBelow<Label>().Any(label => words.Contains(label.Layout.Text.Trim()));
}
