namespace Orvik.Qelm;

// Whose turn it is.
public sealed partial class UIGame
{
    public UIPhaseTransition PhaseTransition = null!;

    /// <summary>Changes the phase. The same phase once more only plays its music.</summary>
    /// <param name="phase">The phase that begins.</param>
    /// <param name="displayDialog">Whether a banner tells of it.</param>
    /// <param name="recordChange">Whether the quest's log tells of it, and a new turn of the heroes begins.</param>
    /// <param name="fromUndo">Whether the players have taken a step back.</param>
    public void SetGamePhase(GamePhase phase, bool displayDialog, bool recordChange, bool fromUndo)
    {
        if (GameData.Current is not { } game)
        {
            OrvikDebug.LogError("PhaseTransitioner is Null!");
            return;
        }
        if (phase != GamePhase.Shadow && game.CurrentGamePhase == GamePhase.Shadow)
            AudioController.Post(AudioConstants.MUSIC_QUEST_RETURN_STATE);
        AudioController.Post(AudioHelper.GetPhaseMusicKey(phase));
        if (!fromUndo && game.CurrentGamePhase == phase) return;

        game.CurrentGamePhase = phase;
        UpdateGamePhaseVisuals(phase, displayDialog, recordChange);
        if (!recordChange) return;
        game.MessageCache.AddMessage(phase);
        game.QuestSummary.CurrentRound = MasterMessageCache.GetCurrentRoundId();
    }

    /// <summary>Shows a phase without making it the current one.</summary>
    public void UpdateGamePhaseVisuals(GamePhase phase, bool displayDialog, bool recordChange)
    {
        PhaseTransition.SetGamePhase(phase, displayDialog, recordChange);
        ButtonEnd.Object.IsSwitchedOn = phase == GamePhase.Hero;
        if (DialogResumeEnemyActivation.IsVisible) DialogResumeEnemyActivation.Hide(tween: false);
        EnemyActivationDialog.ClearMinimized();
        EnemyActivationDialog.ClearMinimized();
    }
}
