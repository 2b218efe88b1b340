namespace Orvik.Qelm;

// What players see between two scenes.
public sealed partial class LevelLoader
{
    /// <summary>Covers the screen before a scene goes, unless it is covered already.</summary>
    private IEnumerator CoverScreenRoutine(bool displayGameFact, SerializedGame? game)
    {
        UIGame hub = UIGame.Instance;
        if (hub.LoadingScreen.VisualsLoading.IsVisible || !hub.FadeUI(fadeOut: true, TransitionSeconds)) yield break;
        hub.LoadingScreen.SetLoadingInfo(displayGameFact, game);
        yield return _delayTransitioner;
    }

    /// <summary>Leaves the players the time to read what the loading screen says.</summary>
    private static IEnumerator WaitForPlayersRoutine()
    {
        UILoadingScreen screen = UIGame.Instance.LoadingScreen;
        screen.DisplayLoadingProgress(loadComplete: true, tween: true);
        while (screen.IsWaitingForInput) yield return Wait.Frame;
    }

    private IEnumerator UncoverScreenRoutine()
    {
        UIGame.Instance.FadeUI(fadeOut: false, TransitionSeconds);
        yield return _delayTransitioner;
    }
}
