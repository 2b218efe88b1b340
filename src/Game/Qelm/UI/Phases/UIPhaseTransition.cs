namespace Orvik.Qelm;

/// <summary>Tells for a moment whose turn has come. It stays as long as the game is being saved.</summary>
public sealed class UIPhaseTransition : Component, IHubPart
{
    private const float LeastSeconds = 3;

    public UIDialogAlpha Dialog_HeroPhase = null!;
    public UIDialogAlpha Dialog_ShadowPhase = null!;

    /// <summary>Lies over the screen while the enemies act.</summary>
    public SceneObject FX_ShadowPhase = null!;

    private GamePhase _curGamePhase;

    public GamePhase CurrentPhase => _curGamePhase;

    public bool IsDisplayingPhase => Dialog_HeroPhase.Object.IsActive || Dialog_ShadowPhase.Object.IsActive;

    public void ResetForScene(UIScene scene)
    {
        HideBanners();
        Object.IsSwitchedOn = scene == UIScene.Game;
    }

    public void SetGamePhase(GamePhase phase, bool displayDialog, bool recordChange)
    {
        _curGamePhase = phase;
        FX_ShadowPhase.IsSwitchedOn = phase == GamePhase.Shadow;
        if (!displayDialog || phase is not (GamePhase.Hero or GamePhase.Shadow)) return;
        DisplayPhaseDialog(phase == GamePhase.Hero ? Dialog_HeroPhase : Dialog_ShadowPhase);
        UIGame.Instance.HeroMenu.ChangeMiniViewActionIconsVisibility(phase == GamePhase.Hero, recordChange);
    }

    public void DisplayPhaseDialog(UIDialogAlpha dialog)
    {
        HideBanners();
        dialog.Show();
        if (IsRunning) Start(HideRoutine(dialog));
    }

    private void HideBanners()
    {
        StopRoutines();
        Dialog_HeroPhase.Object.IsSwitchedOn = Dialog_ShadowPhase.Object.IsSwitchedOn = false;
    }

    private static IEnumerator HideRoutine(UIDialogAlpha dialog)
    {
        yield return Wait.Seconds(LeastSeconds);
        if (SaveLoadController.Instance.IsSaving)
        {
            UIDialogAlpha blocker = UIGame.Instance.DialogSavingBlocker;
            blocker.Show(tween: true, blur: true);
            while (SaveLoadController.Instance.IsSaving) yield return Wait.Frame;
            blocker.Hide();
        }
        // Hidden as a dialog, it would take the blur away from one that is open.
        Tween.Alpha(dialog.Get<OpacityGroup>()!, 0, dialog.TweenDuration).Then(() => dialog.Object.IsSwitchedOn = false);
    }
}
