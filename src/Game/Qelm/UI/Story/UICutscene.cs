namespace Orvik.Qelm;

/// <summary>Plays a film over everything else, with its subtitles, until it is over or the players skip it.</summary>
public sealed class UICutscene : UIDialogAlpha
{
    private const float LongestWait = 60;

    /// <summary>The last subtitle goes so long before the end of the film, and the cutscene ends after the tail.</summary>
    private const float LastSecond = 1, Tail = 6;

    /// <summary>So long the offer to skip stands, in seconds: a stray press later in the film must not end it.</summary>
    private const float OfferTime = 5;

    public SceneObject TextContinue = null!;
    public Label TextSkip = null!;
    public Label TextSubtitle = null!;
    public VideoPlayer videoPlayer = null!;

    /// <summary>The blank before each subtitle, in seconds.</summary>
    [Saved] private float _blinkTime = 0.2f;

    private readonly FilmTexture _renderTexture = new();
    private List<CutsceneSubtitle>? _subtitles = [];
    private bool _isContinueVisible;
    private bool _isPaused;
    private Routine? _offer;

    public bool VideoIsPrepared => videoPlayer.IsPrepared;

    public bool VideoHasFailed => videoPlayer.Clip == null || videoPlayer.HasFailed;

    private static bool IsPlaying
    {
        get => PersistentGameObject.Instance.IsPlayingCutscene;
        set => PersistentGameObject.Instance.IsPlayingCutscene = value;
    }

    public void Reset()
    {
        StopRoutines();
        _subtitles = null;
        videoPlayer.Stop();
        (videoPlayer.Enabled, videoPlayer.Clip) = (false, null);
        _renderTexture.Clear();
        SetSubtitleText("");
        SetContinueVisibility(false);
        if (_isPaused) Sounds.Suspend(false);
        _isPaused = false;
    }

    public void SetVideoClip(VideoClip? clip, bool prepare)
    {
        if (videoPlayer.Clip == clip) return;
        videoPlayer.Stop();
        (videoPlayer.Clip, videoPlayer.TargetTexture, videoPlayer.Enabled) = (clip, _renderTexture, true);
        if (prepare) videoPlayer.Prepare();
    }

    public void SetSubtitles(List<CutsceneSubtitle>? subtitles)
    {
        SetSubtitleText("");
        _subtitles = subtitles;
    }

    public void SetSubtitleText(string text) => TextSubtitle.Text = text;

    public void SetContinueVisibility(bool visible)
    {
        _isContinueVisible = visible;
        ShowHint("UI_SKIP_FILM", visible);
    }

    public void PlayCutscene()
    {
        if (videoPlayer.Clip == null) OrvikDebug.Log("No cutscene video clip assigned");
        else Start(PlayRoutine());
    }

    /// <summary>The first press only offers to skip, so that nobody does it by mistake.</summary>
    public void OnFinishCutsceneButtonClicked()
    {
        if (_isContinueVisible) IsPlaying = false;
        else SetContinueVisibility(true);
    }

    protected override void OnFocusChanged(bool hasFocus) => SetPaused(!hasFocus);

    protected override void OnPauseChanged(bool isPaused) => SetPaused(isPaused);

    private void SetPaused(bool isPaused)
    {
        OrvikDebug.Log($"Cutscene paused: {isPaused}");
        if (isPaused == _isPaused) return;
        _isPaused = isPaused;
        if (!IsPlaying) return;
        Sounds.Suspend(isPaused);
        if (isPaused) videoPlayer.Pause();
        else videoPlayer.Play();
    }

    private void ShowHint(string term, bool visible)
    {
        _offer?.Stop();
        TextSkip.Term = term;
        TextContinue.IsSwitchedOn = visible;
        if (visible) _offer = Start(WithdrawOfferRoutine());
    }

    private IEnumerator PlayRoutine()
    {
        videoPlayer.Play();
        _isPaused = false;
        // Nobody would find out by waiting. It is no offer yet, so that the first press still does no harm.
        _isContinueVisible = false;
        ShowHint("UI_SKIP_FILM_HOW", visible: true);
        if (_subtitles == null)
        {
            OrvikDebug.LogWarning("Subtitles are missing.");
            yield break;
        }
        foreach (CutsceneSubtitle subtitle in _subtitles)
        {
            yield return WaitForVideoTime(subtitle.displayAt - _blinkTime);
            SetSubtitleText("");
            yield return WaitUnpaused(_blinkTime);
            if (IsPlaying) SetSubtitleText(OrvikLocalization.Get(subtitle.subtitleKeyName));
        }
        yield return WaitForVideoTime(videoPlayer.Length - LastSecond);
        SetSubtitleText("");
        yield return WaitUnpaused(Tail);
        IsPlaying = false;
    }

    private IEnumerator WithdrawOfferRoutine()
    {
        yield return WaitUnpaused(OfferTime);
        SetContinueVisibility(false);
    }

    private IEnumerator WaitForVideoTime(float time) => WaitUnpaused(Numbers.Clamp(time - videoPlayer.Time, 0, LongestWait));

    private IEnumerator WaitUnpaused(float seconds)
    {
        while (seconds > 0)
        {
            yield return Wait.Frame;
            if (!_isPaused) seconds -= Clock.FrameTime;
        }
    }
}
