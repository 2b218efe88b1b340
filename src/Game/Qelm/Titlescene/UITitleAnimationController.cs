using ZorvathNet.Foundation;

namespace Orvik.Qelm.Titlescene;

/// <summary>
/// Opens the title: first its picture comes to life, then players are told what they have to know once, and at last the
/// menu appears.
/// </summary>
public sealed class UITitleAnimationController : SingletonBehaviour<UITitleAnimationController>
{
    private const string IdleTrigger = "ActivateIdleState";

    public float TransitionTime = 0.5f;
    public float SecondaryTransitionTime = 0.25f;

    /// <summary>Covers the picture while it jumps to the end of its opening.</summary>
    public OpacityGroup FadeImage = null!;

    public Button SkipButton = null!;
    public OpacityGroup ButtonsCanvasGroup = null!;

    /// <summary>The entries of the menu, which appear one after the other.</summary>
    public OpacityGroup[] ButtonsCanvasGroupArray = [];

    public OpacityGroup CreditsCanvasGroup = null!;
    public OpacityGroup ZorvConnectCanvasGroup = null!;
    public OpacityGroup SecondaryLogoGroup = null!;

    /// <summary>Two pictures: the second one is for those who own the second act.</summary>
    public SceneObject[] TitlescreenAnimation = [];

    /// <summary>From 0, night, to 1, day.</summary>
    public float DayNightTime;

    [Saved] private Animator _animator = null!;

    private readonly Queue<Action> actionsToExecute = [];
    private bool _hasOpened;

    /// <summary>The players have heard all that comes before the menu.</summary>
    public bool IsMenuOpen => ButtonsCanvasGroup.BlocksPointer;

    /// <summary>As if the player had pressed the button.</summary>
    public void SkipAnimation() => SkipButton.Click();

    /// <summary>A picture that is switched on again would begin with its opening.</summary>
    public void ResumePicture()
    {
        if (_hasOpened) _animator.SetTrigger(IdleTrigger);
    }

    public void SetTimeTransition(float fraction) => _animator.SetFloat("TimeTransition", fraction);

    public void ExecuteNextAction()
    {
        if (actionsToExecute.TryDequeue(out Action? action)) action();
    }

    /// <summary>The picture's opening calls this at its end.</summary>
    public IEnumerator ActivateIdleState()
    {
        if (!TryOpen()) yield break;
        _animator.SetTrigger(IdleTrigger);
        yield return Wait.RealSeconds(SecondaryTransitionTime);
        ExecuteNextAction();
    }

    protected override void Initialize()
    {
        SkipButton.Clicked.Add(() => Start(SkipRoutine()));
        foreach (OpacityGroup group in (OpacityGroup[])[ButtonsCanvasGroup, .. ButtonsCanvasGroupArray, .. LastGroups])
            (group.Alpha, group.BlocksPointer) = (0, false);

        bool ownsSecondAct = UserCollectionManager.GetIsOwned(DataConstants.PRODUCT_KEYNAME_ACT_2);
        TitlescreenAnimation[0].IsSwitchedOn = !ownsSecondAct;
        TitlescreenAnimation[1].IsSwitchedOn = ownsSecondAct;
        SetTimeTransition(DayNightTime);
        QueueActions();
    }

    private OpacityGroup[] LastGroups => [SecondaryLogoGroup, ZorvConnectCanvasGroup, CreditsCanvasGroup];

    /// <summary>False when the opening is over already: the player may skip it at its very end.</summary>
    private bool TryOpen()
    {
        SkipButton.Object.IsSwitchedOn = false;
        if (_hasOpened) return false;
        return _hasOpened = true;
    }

    private IEnumerator SkipRoutine()
    {
        if (!TryOpen()) yield break;
        FadeImage.Alpha = 0;
        FadeImage.Object.IsSwitchedOn = true;
        Tween.Alpha(FadeImage, 1, SecondaryTransitionTime).Then(() => _animator.SetTrigger(IdleTrigger));
        yield return Wait.RealSeconds(TransitionTime);
        Tween.Alpha(FadeImage, 0, TransitionTime).Then(() => FadeImage.Object.IsSwitchedOn = false);
        yield return Wait.RealSeconds(TransitionTime);
        ExecuteNextAction();
    }

    private void QueueActions()
    {
        TitlesceneController title = TitlesceneController.Instance;
        if (IsDue(PlayerPrefConstants.PREF_COMPANION_REMINDER)) actionsToExecute.Enqueue(() => Start(ShowCompanionRoutine()));
        if (IsDue(PlayerPrefConstants.PREF_CONTENT_UPDATE) || OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_SHOW_UPDATE_LOG, false))
            actionsToExecute.Enqueue(TellNews);
        // Without a service to sign in to there is nothing to be reminded of.
        if (CoreApplication.IsServiceSet && IsDue(PlayerPrefConstants.PREF_ZORVATH_NET_REMINDER))
            actionsToExecute.Enqueue(() => TellOnce(title.ShowZorvathNetPopup, PlayerPrefConstants.PREF_ZORVATH_NET_REMINDER));
        actionsToExecute.Enqueue(ShowButtons);
    }

    private IEnumerator ShowCompanionRoutine()
    {
        yield return Wait.RealSeconds(TransitionTime);
        TellOnce(TitlesceneController.Instance.ShowCompanionAppScreen, PlayerPrefConstants.PREF_COMPANION_REMINDER);
    }

    /// <summary>Once to a newcomer, and once more after each change of version.</summary>
    private void TellNews()
    {
        TitlesceneController title = TitlesceneController.Instance;
        if (title.UpdateLog.IgnoreDisplay)
        {
            OrvikDebug.Log("UpdateLog is being ignored and will NOT display.");
            ExecuteNextAction();
            return;
        }
        TellOnce(title.ShowUpdateLog, PlayerPrefConstants.PREF_CONTENT_UPDATE);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_SHOW_UPDATE_LOG, false);
    }

    private static bool IsDue(string preference) => OrvikPlayerPrefs.GetBool(preference, true);

    private static void TellOnce(Action show, string preference)
    {
        show();
        OrvikPlayerPrefs.SetBool(preference, false);
    }

    private void ShowButtons()
    {
        Start(ShowButtonsRoutine());
        if (CoreApplication.IsServiceSet) Start(ConnectRoutine());
    }

    /// <summary>Signing in may bring a question, which shall not lie over the loading screen.</summary>
    private static IEnumerator ConnectRoutine()
    {
        while (LevelLoader.IsInitialized && LevelLoader.Instance.IsLoading) yield return Wait.Frame;
        bool mayAsk = IsDue(PlayerPrefConstants.PREF_ZORVATH_NET_LOGIN_REMINDER);
        if (mayAsk) OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ZORVATH_NET_LOGIN_REMINDER, false);
        if (mayAsk && !CloudSaveController.IsSignedIn) CloudSaveController.Instance.TellProblemsAnew();
        TitlesceneController.Instance.Titlescreen.ZorvConnect.OnConnect(silentFailure: !mayAsk);
    }

    private IEnumerator ShowButtonsRoutine()
    {
        Reveal(ButtonsCanvasGroup);
        foreach (OpacityGroup entry in ButtonsCanvasGroupArray)
        {
            Reveal(entry);
            yield return Wait.RealSeconds(SecondaryTransitionTime);
        }
        foreach (OpacityGroup group in LastGroups) Reveal(group);
    }

    private void Reveal(OpacityGroup group) =>
        Tween.Alpha(group, 1, SecondaryTransitionTime).Then(() => group.BlocksPointer = true);
}
