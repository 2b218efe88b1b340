using System.Runtime;

namespace Orvik.Qelm;

// What lies between two scenes: players see a cover, and the old scene leaves nothing behind.
public sealed partial class LevelLoader
{
    private const long MostHeldBytes = 96 << 20;

    /// <summary>Runs a load to its end. One that breaks off leads to the title, or players would sit in the dark for ever.</summary>
    private IEnumerator ArriveRoutine(IEnumerator load)
    {
        _isLoading = true;
        LoadBudget.IsUrgent = true;
        try
        {
            yield return load;
        }
        finally
        {
            LoadBudget.IsUrgent = false;
            if (_isLoading && IsRunning && !Application.IsQuitting)
            {
                LogError("The scene can't be loaded. The title screen opens instead.");
                FallBackToTitle("UI_SCENE_FAILED");
            }
        }
    }

    /// <summary>Covers the screen before a scene goes, unless it is covered already.</summary>
    private IEnumerator CoverScreenRoutine(bool displayGameFact, SerializedGame? game)
    {
        UIGame hub = UIGame.Instance;
        bool isNeeded = hub.FadeUI(fadeOut: true, TransitionSeconds);
        if (UITitlescreen.IsInitialized) UITitlescreen.Instance.FadeUI(fadeOut: true, TransitionSeconds);
        else if (!isNeeded) yield break;
        hub.LoadingScreen.SetLoadingInfo(displayGameFact, game);
        yield return _delayTransitioner;
        hub.LoadingScreen.ShowTexts();
    }

    /// <summary>Leaves the players the time to read what the loading screen says.</summary>
    private static IEnumerator WaitForPlayersRoutine()
    {
        LoadBudget.IsUrgent = false;
        UILoadingScreen screen = UIGame.Instance.LoadingScreen;
        screen.DisplayLoadingProgress(loadComplete: true, tween: true);
        while (screen.IsWaitingForInput) yield return Wait.Frame;
    }

    private IEnumerator UncoverScreenRoutine()
    {
        LoadBudget.IsUrgent = false;
        UIGame.Instance.FadeUI(fadeOut: false, TransitionSeconds);
        yield return _delayTransitioner;
    }

    /// <summary>Ends what belongs to the old scene.</summary>
    private static void LeaveScene(bool isReload, bool resetsServices)
    {
        UndoController.Instance.IsListening = false;
        Root.ABLoader.UnloadAllBundles();
        if (resetsServices) Root.ResetSubsystems();
        if (isReload) GameEntity.ClearAll();
        HoldCollections();
    }

    /// <summary>
    /// Nearly all that a load makes is kept, so collections would only halt the threads that read the scene. The next
    /// <see cref="ForgetLastScene"/> ends this, and so does a scene that needs more.
    /// </summary>
    private static void HoldCollections()
    {
        if (GCSettings.LatencyMode != GCLatencyMode.NoGCRegion)
            GC.TryStartNoGCRegion(MostHeldBytes, disallowFullBlockingGC: true);
    }

    /// <summary>
    /// Gives back the memory of the last scene and the gaps in it, or each evening would take more than the one before. The
    /// program halts meanwhile, so the screen must be covered.
    /// </summary>
    private static void ForgetLastScene() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    private static void ShowNewFeats(SerializedGame? game) => UIGame.Instance.PartyMenu.ShowNewFeats(game?.OffersFeats == true);
}
