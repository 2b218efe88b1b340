/*
 * Plays a real quest scene through its questions and takes steps back, to show that feat progress
 * goes back with them and isn't counted twice on the second try. Both tests rewrite the timing and
 * goal of one feat and put it in progress before the quest begins. QuestPlayer then acts, answers
 * and goes back in place of a player.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Feats;

/// <summary>Feats in a quest whose steps are taken back.</summary>
public sealed class FeatUndoTests : IDisposable
{
    private readonly QuestStage _stage = new("Quests/Skirmish.scene.xml");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Progress_goes_back_with_the_attack_and_counts_once_when_it_comes_again()
    {
        FeatModel feat = UserCollectionManager.GetFeat("FEAT_OSTRA_1", true)!;
        (feat.Timing, feat.Goal) = (FeatTiming.PostHeroAttack, 1);
        _stage.Game.FeatProgresses.Add(new SerializedFeatProgress(feat.Id, 0));
        FeatsController feats = PersistentGameObject.Instance.FeatController;
        var players = new QuestPlayer(_stage);
        players.Begin();
        players.AnswerAll();

        players.Attack(0, 0);
        players.Answer(1);
        // The goal of 1 is reached, but the feat isn't complete while questions of the attack are
        // still open, so going back can still undo it.
        Assert.Equal((1, false), (feats.GetProgressCount(feat), feats.IsComplete(feat)));
        players.Back();
        Assert.Equal(0, feats.GetProgressCount(feat));

        // Going back led to the question just answered, so the same answer brings the attack
        // again. AnswerAll then lets everything end, which completes the feat.
        players.Answer(1);
        players.AnswerAll();
        Assert.Equal([feat.Id], _stage.Game.RealCompletedFeats);
        Assert.Contains("FEAT_OSTRA_13", _stage.Game.PendingNewFeatIds);
    }

    [Fact]
    public void The_use_that_wins_the_quest_counts_and_counts_once()
    {
        FeatModel feat = UserCollectionManager.GetFeat("FEAT_OSTRA_1", true)!;
        (feat.Timing, feat.Goal) = (FeatTiming.TokenInteraction, 5);
        _stage.Game.FeatProgresses.Add(new SerializedFeatProgress(feat.Id, 0));
        // The wheel's dialogue ends the encounter as won, so the use must be counted although the
        // quest is over with it.
        TestContent.ReadObject("""
            <Object name="Wheel">
              <GameEntity guid="WHEEL"/><GameInteractable dTController="#turn"/>
              <DialogueTreeController id="turn">
                <Tree><ActionNode><EndEncounter endQuest="true" isVictory="true"/></ActionNode><EndNode/></Tree>
              </DialogueTreeController>
            </Object>
            """);
        var players = new QuestPlayer(_stage);
        players.Begin();
        players.AnswerAll();

        players.Use(0, "WHEEL");
        Assert.Equal("The gate turns.", players.Question);
        players.Back();
        // The use is made a second time after being taken back. The goal of 5 leaves room, so a
        // double count would show as 2 and not be hidden by the limit.
        players.Use(0, "WHEEL");
        players.AnswerAll();
        Assert.Equal((null, 1), (_stage.Quest.CurrentEncounter, PersistentGameObject.Instance.FeatController.GetProgressCount(feat)));
    }
}
