namespace Orvik.Qelm;

/// <summary>The change from one phase of a round to the next.</summary>
public static class GamePhases
{
    /// <summary>Changes the phase. The same phase once more only plays its music.</summary>
    /// <param name="phase">The phase that begins.</param>
    /// <param name="displayDialog">Whether a banner tells of it.</param>
    /// <param name="recordChange">Whether the quest's log tells of it, and a new turn of the heroes begins.</param>
    /// <param name="fromUndo">Whether undo has brought the phase back.</param>
    public static void Change(GamePhase phase, bool displayDialog, bool recordChange, bool fromUndo)
    {
        if (GameData.Current is not { } game)
        {
            OrvikDebug.LogError("PhaseTransitioner is Null!");
            return;
        }
        bool isBackFromShadow = phase != GamePhase.Shadow && game.CurrentGamePhase == GamePhase.Shadow;
        if (isBackFromShadow) AudioController.Post(AudioConstants.MUSIC_QUEST_RETURN_STATE);
        AudioController.Post(AudioHelper.GetPhaseMusicKey(phase));
        if (!fromUndo && game.CurrentGamePhase == phase) return;

        game.CurrentGamePhase = phase;
        UIGame.Instance.UpdateGamePhaseVisuals(phase, displayDialog, recordChange);
        if (!recordChange) return;
        if (phase == GamePhase.Shadow) game.LastingCards = [];
        game.MessageCache.AddMessage(phase);
        game.QuestSummary.CurrentRound = MasterMessageCache.GetCurrentRoundId();
        // Whatever players looked at last, they plan their turn on the board.
        if (phase == GamePhase.Hero && GameSceneController.IsInitialized) GameSceneController.Instance.View = GameView.Normal;
        if (phase == GamePhase.Hero && game.HasPlayedQuest && GameController.IsInitialized && GameController.Instance.RoundCount == 1)
            RemindOfPrice();
    }

    /// <summary>The first quest teaches it. Whoever joins the party later would hear of it only when they have to pay.</summary>
    private static void RemindOfPrice() =>
        UIGame.Instance.ShowNotification(OrvikLocalization.Get("TERM_ACTIONS_TWICE"), NewsTiming.InHeroPhase);
}
