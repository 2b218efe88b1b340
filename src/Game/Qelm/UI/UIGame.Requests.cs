namespace Orvik.Qelm;

// What the rest of the game asks of the interface, handed on to the part that does it.
public sealed partial class UIGame
{
    /// <inheritdoc cref="UISceneFade.Fade"/>
    public bool FadeUI(bool fadeOut, float duration)
    {
        bool changes = Find<UISceneFade>().Fade(fadeOut, duration);
        if (changes) LoadingScreen.HideTexts();
        return changes;
    }

    /// <inheritdoc cref="UINotifications.Show"/>
    public void ShowNotification(string message, NewsTiming timing = NewsTiming.AtOnce, Func<bool>? isStillTrue = null) =>
        Find<UINotifications>().Show(message, timing, isStillTrue);

    /// <inheritdoc cref="UIObjective.Show(string, bool, string, List{MessageArgument})"/>
    public void SetObjectiveText(string text, bool isFinalObjective, string? key, List<MessageArgument>? arguments) =>
        Objective.Show(text, isFinalObjective, key, arguments);

    public void LocalizeObjectiveText() => Objective.Localize();

    /// <inheritdoc cref="GamePhases.Change"/>
    public void SetGamePhase(GamePhase phase, bool displayDialog, bool recordChange, bool fromUndo) =>
        GamePhases.Change(phase, displayDialog, recordChange, fromUndo);

    /// <summary>Shows a phase without making it the current one.</summary>
    public void UpdateGamePhaseVisuals(GamePhase phase, bool displayDialog, bool recordChange)
    {
        PhaseTransition.SetGamePhase(phase, displayDialog, recordChange);
        ButtonEnd.Object.IsSwitchedOn = phase == GamePhase.Hero;
        ActivationDisplay.ForgetInterruption();
        // The one that acted last may have scrolled the others out of sight.
        if (phase == GamePhase.Hero) EnemyMenu.EnemyScroller.ResetNormalizedPositions();
    }

    public void ShowEnemyActivation(EnemyActivationRequest request, EnemyActivationSettings settings) =>
        ActivationDisplay.Show(request, settings);

    public void FinishEnemyActivationDisplay(bool undo) => ActivationDisplay.Finish(undo);

    public void OnInterruptEnemyActivationButtonClicked(bool playSound) => ActivationDisplay.SetPutAside(true, playSound);

    public void SetGenericActionTabActive(bool isActive, Color heroColor) => GenericActionTab.SetActive(isActive, heroColor);

    public void CloseLOS() => QuestControls.CloseLOS();

    public void OnCloseSubmenus(bool closeOptions, bool closeParty)
    {
        if (closeOptions) OptionsMenu.Close();
        if (closeParty) PartyMenu.Close();
    }

    /// <summary>Keeps the players from opening a menu while the party travels.</summary>
    public void SetSubmenusState(bool interactable) => PartyMenu.Button.Interactable = OptionsMenu.Button.Interactable = interactable;

    public void OnOpenGameSettings() => SettingsDialog.Open();

    /// <summary>Lets Return and the digits answer the story, or the message box that has come up in front of it.</summary>
    public void AnswerStoryByKey()
    {
        bool continues = Keyboard.WentDown(Key.Return) || Keyboard.WentDown(Key.Space);
        if (MessageDialog.IsVisible)
        {
            if (continues) MessageDialog.OnContinue();
            else MessageDialog.OnDigit();
        }
        else if (!continues) StoryMessageDialog.OnDigit();
        else if (StoryMessageDialog.IsInventoryProvided) StoryMessageDialog.OnContinueButtonClicked();
        else StoryMessageDialog.OnContinue();
    }

    /// <inheritdoc cref="UIQuestDifficultySelect.Open"/>
    public void OnDifficultySelectButtonClicked(bool loadWorldMap, Action? onSelect) => DifficultySelectDialog.Open(loadWorldMap, onSelect);

    /// <summary>Leaves an act whose last quest is won. The hub carries the routine, since it outlives the scene.</summary>
    public void OnEndGame() => Start(CampaignExit.EndActRoutine());
}
