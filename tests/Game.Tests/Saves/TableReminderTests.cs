/*
 * Checks the text that reminds players at the table where each enemy was last seen or whom it went
 * for. QuestStage supplies a game with a quest, and the tests change its enemies, messages and
 * feats before calling TableReminder.Write again.
 */
using Rendmark.Game.Tests.Quests;
using Rendmark.Game.Tests.UI;

namespace Rendmark.Game.Tests.Saves;

public sealed class TableReminderTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_loaded_round_tells_what_is_known_of_each_enemy()
    {
        ShippedHub.ImportTerms();
        Assert.DoesNotContain("Last seen", TableReminder.Write(_stage.Game));

        SerializedEnemy fresh = _stage.AddHand(), moved = _stage.AddHand();
        (fresh.PlasticId, moved.PlasticId) = (PlasticIds.Orange, PlasticIds.Green);
        // Column 11 counted from A at 0 is L, and row 6 counted from 1 is 7, hence L7 below.
        fresh.SpawnPositions = [new Vector3(11, 0, 6)];
        // The attack is logged in round 4 and read in round 5, so the target must come from the
        // message of the round before.
        _stage.Quest.QuestBB!.SetValue("Round", 4);
        _stage.Game.MessageCache.AddMessage(QuestLogEntry.EnemyAttackKey, QuestEntryType.Standard,
        [
            new(MessageArgumentTypes.EntityName, new Parameter<string>(moved.GUID)),
            new(MessageArgumentTypes.RawText, "its card"),
            new(MessageArgumentTypes.LocalizationKey, "HERO_PELLAM"),
        ], null);
        _stage.Quest.QuestBB.SetValue("Round", 5);
        // For its next turn, of which nobody knows yet.
        moved.TargetPlayerIndex = 0;
        Assert.EndsWith("Last seen: Late Hand <sprite=0> on <b>L7</b>, Late Hand <sprite=1> going for <b>Pellam</b>.",
            TableReminder.Write(_stage.Game));
    }

    /// <summary>
    /// A spawn position is told until a hero attacks the enemy, since the attack may have moved it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_is_sent_back_after_an_attack_that_may_have_pushed_them(bool missesTurn)
    {
        ShippedHub.ImportTerms();
        SerializedEnemy hand = _stage.AddHand();
        hand.SpawnPositions = [new Vector3(11, 0, 6)];
        Assert.Contains("L7", TableReminder.Write(_stage.Game));
        _stage.Game.FeatsData.AddEnemyAttackedByHero("HERO_PELLAM", "", hand.GUID);
        // Clearing the feats at the end of the round must not bring the outdated position back.
        if (missesTurn) _stage.Game.FeatsData.EndOfRoundClear();
        Assert.DoesNotContain("L7", TableReminder.Write(_stage.Game));
    }
}
