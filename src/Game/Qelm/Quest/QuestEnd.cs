/*
 * Takes a quest from its result to its summary. Begin stores the result on the blackboard of the
 * end tree and schedules that tree; Finish runs as the callback when the tree is done. Finish
 * reads the result back from the blackboard, so the tree can change it on the way, and a missing
 * blackboard counts as a defeat. Feats, summary and record all follow from that second reading.
 */
namespace Orvik.Qelm;

/// <summary>Tells how a quest ended, counts what that brings, and leaves it.</summary>
internal sealed class QuestEnd(GameController quest)
{
    private const string VictoryVariable = "IsVictory";

    public void Begin(bool isVictory)
    {
        if (GameDefaultDialogueTrees.Instance.EndOfQuestTree is not { } tree)
        {
            OrvikDebug.LogError("No End Of Quest DT in quest.", GameController.TAG_LOG);
            return;
        }
        // Who hears the end again, after a closed window, draws the same reward.
        RandomGenerator.Rules.Seed(GameData.Game.QuestSeed);
        tree.Blackboard?.SetValue(VictoryVariable, isVictory);
        // Taking Finish off first keeps it subscribed once if Begin runs again before the tree has
        // finished; otherwise the feats would be counted twice.
        tree.OnProcessFinishedCallback -= Finish;
        tree.OnProcessFinishedCallback += Finish;
        PersistentGameObject.Instance.ProcessStack.Schedule(tree, null, startRunning: true);
        if (isVictory && GameData.Game.ActivePlayers.FirstOrDefault()?.Model is { } hero)
            AudioController.Post(hero.GenerateHeroBarkEventString(HeroModel.HeroVoiceBarkType.QuestWon));
    }

    public void Finish(IProcess process)
    {
        process.OnProcessFinishedCallback -= Finish;
        foreach (GameInteractable thing in Stage.FindAll<GameInteractable>(includeInactive: true)) thing.FinishLastUse();
        quest.EndEncounter();
        SerializedGame game = GameData.Game;
        // The tree may have had the last word.
        bool isVictory = ((DialogueTreeController)process).Blackboard?.Source.GetValue<bool>(VictoryVariable) == true;
        bool mustBeWon = UserCollectionManager.GetQuest(game.QuestId, true) is { RequireWin: true };
        // A defeat leaves the quest open only where a win is required: no feats are counted and
        // the quest id is emptied instead of recorded. A quest that GetQuest doesn't find needs no
        // win, so its defeat is final.
        bool isOver = isVictory || !mustBeWon;
        if (isOver) CountFeats(game, isVictory);
        game.EndOfQuestFeatsReset();
        game.QuestSummary.SetQuestTime();
        // Must come before the quest id is emptied below, because the summary is given that id.
        ShowSummary(game, isVictory, isVictory && mustBeWon);
        if (isOver) game.RecordQuestCompletion();
        else game.QuestId = "";
    }

    private static void CountFeats(SerializedGame game, bool isVictory)
    {
        FeatsController feats = PersistentGameObject.Instance.FeatController;
        // A round that ends the quest never comes to the step at which the others count.
        if (game.CurrentGamePhase == GamePhase.Shadow) feats.ProgressEndOfRound();
        feats.ProgressQuestCompleted(isVictory);
        feats.FinishCompletedFeats();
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
