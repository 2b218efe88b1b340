namespace Orvik.Qelm;

/// <summary>Shows a film with its music. One that can't be shown costs a log line, and the story goes on.</summary>
public sealed class PlayCutsceneNode : DTNode
{
    private const float FadeSeconds = 0.5f;

    private static readonly Wait Fade = Wait.Seconds(FadeSeconds);

    /// <summary>The last picture stays while whatever follows fades in behind it.</summary>
    private static readonly Wait Afterglow = Wait.Seconds(0.8f);

    /// <summary>The node that has the player, until it has cleaned up.</summary>
    private static PlayCutsceneNode? s_showing;

    [Saved, DatabaseModelRef(typeof(CutsceneModel))] private Parameter<string> _cutsceneId = new();

    private int _loadingSoundbankCount;
    private string[]? _loadedSoundbankNames;
    private string _loadedBundleName = "";
    private bool _hasBankFailed;
    private bool _isCovering;
    private Routine? _routine;

    private static PersistentGameObject Root => PersistentGameObject.Instance;

    private static UICutscene Player => UIGame.Instance.Cutscene;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (UserCollectionManager.GetCutscene(_cutsceneId.Value, true) is not { } cutscene)
        {
            OrvikDebug.LogWarning($"No owned cutscene {_cutsceneId.Value}, skipping...");
            Continue();
            return NodeStatus.Failure;
        }
        // The one before would otherwise clean up in the middle of this one.
        if (s_showing is { _routine.IsRunning: true } earlier) earlier.Abort();
        s_showing = this;
        _routine = Start(CutsceneRoutine(cutscene));
        return NodeStatus.Running;
    }

    /// <summary>A tree that ends right after the film leaves it its afterglow; one that is stopped earlier takes the film along.</summary>
    protected override void OnReset()
    {
        if (s_showing == this && (_isCovering || Root.IsPlayingCutscene)) Abort();
    }

    private IEnumerator CutsceneRoutine(CutsceneModel cutscene)
    {
        Player.Reset();
        UIGame.Instance.LoadingScreen.SetLoadingInfo(displayGameFact: false, null);
        _isCovering = true;
        UIGame.Instance.FadeUI(fadeOut: true, FadeSeconds);
        yield return Fade;
        yield return LoadRoutine(cutscene);
        if (_hasBankFailed || Player.VideoHasFailed)
        {
            OrvikDebug.LogError($"The cutscene {cutscene.Id} can't be played: its {(_hasBankFailed ? "sound" : "film")} did not load.");
            ExitCutscene();
            Status = NodeStatus.Failure;
            Continue();
            yield break;
        }
        UIGame.Instance.FadeUI(fadeOut: false, FadeSeconds);
        yield return Fade;
        _isCovering = false;
        yield return WatchRoutine(cutscene);
        Status = NodeStatus.Success;
        Continue();
        yield return Afterglow;
        ExitCutscene();
    }

    /// <summary>Ends when film and sound are ready, or one of them never will be.</summary>
    private IEnumerator LoadRoutine(CutsceneModel cutscene)
    {
        _loadedBundleName = cutscene.GetCutsceneAssetBundlePath().ToLowerInvariant();
        yield return Root.ABLoader.LoadBundleRoutine(_loadedBundleName);
        Operation<VideoClip>? film = Root.ABLoader.LoadAssetAsync<VideoClip>(_loadedBundleName, cutscene.VideoAssetPath);
        yield return film;
        UIGame.Instance.OnAdjustAspectRatioFitter(Player.Get<AspectFitter>(), isActive: true);
        Player.Show(tween: false);
        Player.SetVideoClip(film?.Result, prepare: true);
        Player.SetSubtitles(cutscene.Subtitles);
        Root.Audio.PauseMusic();
        LoadBanks([cutscene.MusicSoundbank, cutscene.VoiceSoundbank]);
        while (!_hasBankFailed && !Player.VideoHasFailed && (!Player.VideoIsPrepared || _loadingSoundbankCount > 0))
            yield return Wait.Frame;
    }

    private void LoadBanks(string[] names)
    {
        (_loadedSoundbankNames, _loadingSoundbankCount, _hasBankFailed) = (names, names.Length, false);
        foreach (string name in names)
            SoundBanks.Load(name, result =>
            {
                // The answer may come after this showing has been given up.
                if (_loadedSoundbankNames != names) return;
                if (result is SoundResult.Success or SoundResult.AlreadyLoaded) _loadingSoundbankCount--;
                else _hasBankFailed = true;
            });
    }

    /// <summary>Clicks go to the player's button, which covers the screen: seen here too, one click would count twice.</summary>
    private static IEnumerator WatchRoutine(CutsceneModel cutscene)
    {
        Root.IsPlayingCutscene = true;
        Root.Audio.PostEvent(cutscene.SoundEventName, Player.Object);
        Player.PlayCutscene();
        while (Root.IsPlayingCutscene && !Player.VideoHasFailed)
        {
            yield return Wait.Frame;
            if (Keyboard.WentDown(Key.Return) || Keyboard.WentDown(Key.Space) || Keyboard.WentDown(Key.Escape))
                Player.OnFinishCutsceneButtonClicked();
            else if (Keyboard.AnyWentDown) Player.SetContinueVisibility(true);
        }
        Root.IsPlayingCutscene = false;
    }

    private void Abort()
    {
        _routine?.Stop();
        if (UIGame.IsInitialized && PersistentGameObject.IsInitialized) ExitCutscene();
    }

    private void ExitCutscene()
    {
        Root.Audio.PostEvent(AudioConstants.MUSIC_CUTSCENE_STOP, Player.Object);
        Player.Reset();
        Root.ABLoader.UnloadBundle(_loadedBundleName);
        if (_loadedSoundbankNames != null)
        {
            foreach (string bank in _loadedSoundbankNames) SoundBanks.Release(bank);
            SoundBanks.CarryOutReleases();
            Root.Audio.ResumeMusic();
        }
        // After the film the cover may be that of a change of scene, which must stay.
        if (_isCovering) UIGame.Instance.FadeUI(fadeOut: false, FadeSeconds);
        (_loadedBundleName, _loadedSoundbankNames, _isCovering, s_showing) = ("", null, false, null);
        Root.IsPlayingCutscene = false;
        if (Player.IsVisible) Player.Hide();
    }
}
