namespace Orvik.Qelm;

// How rounds and the quest end.
public sealed partial class GameController
{
    private QuestEnd End => field ??= new QuestEnd(this);

    /// <summary>The heroes are done for this round.</summary>
    public void EndRound()
    {
        if (IsEndingRound)
        {
            OrvikDebug.LogWarning("Cannot end round, round is already ending.", TAG_LOG);
            return;
        }
        if (_curEncounter?.EndOfRoundTree is not { } tree)
        {
            OrvikDebug.LogWarning("End of Round DialogueTreeController is missing. Did you forget to link one?", TAG_LOG);
            return;
        }
        UIGame.Instance.CloseLOS();
        // Enemies act on the board, which a hero's open page would cover.
        UIGame.Instance.HeroMenu.CloseHeroView();
        tree.Run();
    }

    /// <summary>Tells how the quest ended, and then leaves it.</summary>
    public void EndQuest(bool isVictory)
    {
        AutoSave.SaveOutcome(isVictory);
        End.Begin(isVictory);
    }

    /// <summary>Tells it again to players who closed the window before they had heard it all.</summary>
    public IEnumerator ResumeEndRoutine(bool isVictory)
    {
        SerializedGame game = GameData.Game;
        GamePhase phase = game.CurrentGamePhase;
        BeginEncounter(isResuming: true, game.EncounterIndex);
        // A quest that ended among the enemies still owes the feats of its last round.
        game.CurrentGamePhase = phase;
        while (SaveLoadController.Instance.IsLoading) yield return Wait.Frame;
        End.Begin(isVictory);
    }

    public void PostEndOfQuestSequence(IProcess process) => End.Finish(process);
}
