namespace Orvik.Qelm;

// What changes with the scene: which screens show, and the dark between two scenes.
public sealed partial class UIGame
{
    /// <summary>Covers the screen while the scene changes. The loading screen lies in it.</summary>
    public SceneObject TransitionerParent = null!;

    private int _transitionerTweenId = -1;

    /// <summary>Closes everything and shows what belongs to the kind of scene that begins.</summary>
    public void ResetForScene(UIScene scene)
    {
        UIDialogBase[] dialogs =
        [
            MessageDialog, SettingsDialog, EnemyActivationDialog, EnemyInfoDialog, HeroWeaponSelectDialog,
            HeroAttackDialog, StoryMessageDialog,
            QuestLog, DifficultySelectDialog, QuestSummaryDialog,
        ];
        QuestLog.Reset();
        foreach (UIDialogBase dialog in dialogs) dialog.Hide(tween: false);
        FullscreenDarknening.Enabled = false;
        bool isQuest = scene == UIScene.Game;
        ResetSubmenus();
        ResetQuest(isQuest);
        SubmenuOptionsHolder.IsSwitchedOn = scene != UIScene.Title;
        SubMenuParty.Object.IsSwitchedOn = scene is UIScene.Game or UIScene.World or UIScene.City;
        if (scene == UIScene.Title) (_lastObjectiveKey, _lastObjectiveArguments) = ("", []);
    }

    /// <summary>Makes room for a process that can't wait. Screens that players opened themselves stay.</summary>
    public void HideAllDialogs()
    {
        UIDialogBase[] dialogs =
        [
            MessageDialog, EnemyActivationDialog, HeroAttackDialog, EnemyInfoDialog, QuestSummaryDialog, QuestLog, DifficultySelectDialog,
        ];
        foreach (UIDialogBase dialog in dialogs)
            if (dialog.Object.IsActive) dialog.Hide();
        CloseLOS();
    }

    /// <summary>
    /// Covers the screen, or uncovers it. False when it was so already, and nobody has to wait.
    /// </summary>
    public bool FadeUI(bool fadeOut, float duration)
    {
        var cover = TransitionerParent.Get<OpacityGroup>()!;
        float target = fadeOut ? 1 : 0;
        bool changes = MathF.Abs(cover.Alpha - target) > float.Epsilon;

        TransitionerParent.IsSwitchedOn = true;
        Tween.Cancel(_transitionerTweenId);
        if (changes && duration > 0 && !Settings.SkipAnimations)
        {
            Tween fade = Tween.Number(cover, cover.Alpha, target, duration, alpha => cover.Alpha = alpha);
            if (!fadeOut) fade.Then(() => TransitionerParent.IsSwitchedOn = false);
            _transitionerTweenId = fade.Id;
        }
        else
        {
            cover.Alpha = target;
            TransitionerParent.IsSwitchedOn = fadeOut;
        }
        return changes;
    }

    /// <summary>The players have read what the loading screen says.</summary>
    public void OnLoadingScreenContinueClicked()
    {
        if (!LevelLoader.IsInitialized)
        {
            OrvikDebug.LogError("Attempting to continue... Level loader not initialized!");
            return;
        }
        LoadingScreen.IsWaitingForInput = false;
        LoadingScreen.ButtonLoadingContinue.Object.IsSwitchedOn = false;
        AudioController.Post(AudioConstants.UI_CLICK);
    }

    /// <summary>
    /// On a screen wider than 16:9, what is fitted keeps its shape if it wants to; elsewhere it fills its parent.
    /// </summary>
    public void OnAdjustAspectRatioFitter(AspectFitter? fitter, bool isActive)
    {
        if (fitter != null) fitter.Enabled = isActive && Screen.IsWide;
    }
}
