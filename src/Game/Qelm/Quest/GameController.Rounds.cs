namespace Orvik.Qelm;

// How rounds and the quest end.
public sealed partial class GameController
{
    private const string VictoryVariable = "IsVictory";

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
        tree.Run();
    }

    /// <summary>Tells how the quest ended, and then leaves it.</summary>
    public void EndQuest(bool isVictory)
    {
        if (GameDefaultDialogueTrees.Instance.EndOfQuestTree is not { } tree)
        {
            OrvikDebug.LogError("No End Of Quest DT in quest.", TAG_LOG);
            return;
        }
        tree.Blackboard?.SetValue(VictoryVariable, isVictory);
        tree.OnProcessFinishedCallback -= PostEndOfQuestSequence;
        tree.OnProcessFinishedCallback += PostEndOfQuestSequence;
        PersistentGameObject.Instance.ProcessStack.Schedule(tree, null, startRunning: true);
        if (isVictory && GameData.Game.ActivePlayers.FirstOrDefault()?.Model is { } hero)
            AudioController.Post(hero.GenerateHeroBarkEventString(HeroModel.HeroVoiceBarkType.QuestWon));
    }

    public void PostEndOfQuestSequence(IProcess process)
    {
        process.OnProcessFinishedCallback -= PostEndOfQuestSequence;
        EndEncounter();
        SerializedGame game = GameData.Game;
        // The tree may have had the last word.
        bool isVictory = ((DialogueTreeController)process).Blackboard?.Source.GetValue<bool>(VictoryVariable) == true;
        bool mustBeWon = UserCollectionManager.GetQuest(game.QuestId, true) is { RequireWin: true };
        bool isOver = isVictory || !mustBeWon;
        if (isOver)
        {
            FeatsController feats = PersistentGameObject.Instance.FeatController;
            // A round that ends the quest never comes to the step at which the others count.
            if (game.CurrentGamePhase == GamePhase.Shadow) feats.ProgressEndOfRound();
            feats.ProgressQuestCompleted(isVictory);
            feats.FinishCompletedFeats();
        }
        game.EndOfQuestFeatsReset();
        game.QuestSummary.SetQuestTime();
        ShowSummary(game, isVictory, isVictory && mustBeWon);
        if (isOver) game.RecordQuestCompletion();
        else game.QuestId = "";
    }

    private static void ShowSummary(SerializedGame game, bool isVictory, bool endsAct)
    {
        UIGame hud = UIGame.Instance;
        hud.HeroMenu.ChangeMiniViewActionIconsVisibility(iconsVisible: true, removeIcons: true);
        hud.QuestSummaryDialog.Show(tween: true, blur: true);
        hud.QuestSummaryDialog.SyncTo(game.ActivePlayers, game.QuestSummary, game.QuestId, isVictory, endsAct ? hud.OnEndGame : null);
        hud.HeroMenu.SetContentVisibility(false);
    }
}
