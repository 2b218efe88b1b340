/*
 * Plays attacks of heroes in the Skirmish scene, from the choice of a weapon to the loss of
 * health, and takes some of them back. The constructor begins the quest and answers what it says,
 * so a test starts with enemies on the board and no open question. The tests act through
 * QuestPlayer or the quest itself and compare messages, records of the game and variables of the
 * attack tree.
 */
namespace Rendmark.Game.Tests.Quests;

/// <summary>The way of an attack through the tree that runs it.</summary>
public sealed class HeroAttackFlowTests : IDisposable
{
    private readonly QuestStage _stage = new("Quests/Skirmish.scene.xml");
    private readonly QuestPlayer _players;

    public HeroAttackFlowTests()
    {
        _players = new QuestPlayer(_stage);
        _players.Begin();
        _players.AnswerAll();
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The tree keeps its choices on its local board, where a cancelled attack must leave no weapon
    /// behind.
    /// </summary>
    private BlackboardSource Variables => _stage.Defaults.HeroAttackTree!.Tree!.LocalBlackboard;

    [Fact]
    public void Players_can_change_their_minds()
    {
        SerializedPlayer ostra = _stage.Game.ActivePlayers[0];
        ostra.EquippedWeaponIndex = 1;
        _stage.Quest.PerformHeroAttack(0, _stage.Game.Enemies[0]);
        Assert.True(UIGame.Instance.CombatBG.IsSwitchedOn);
        // False calls the selection off: the equipped index goes from 1 to 0, and the background
        // of the fight disappears.
        _stage.Quest.FinishHeroWeaponSelect(false, ostra, 0);
        _stage.Campaign.Engine.Step();
        Assert.Equal((0, 0), (ostra.EquippedWeaponIndex, PersistentGameObject.Instance.ProcessStack.NumProcesses));
        Assert.False(UIGame.Instance.CombatBG.IsSwitchedOn);
        Assert.Null(Variables.GetValue<string>("Weapon"));
    }

    [Fact]
    public void An_attack_counts_for_the_round_and_hurts()
    {
        _players.Attack(0, 1);
        _players.AnswerAll();
        SerializedEnemy enemy = _stage.Game.Enemies[1];
        // Damage is kept as a change of health, so 4 points stand there as -4.
        Assert.Equal((2, -4, "HAMMER"), (enemy.Health, Variables.GetValue<int>("Damage"), Variables.GetValue<string>("Weapon")));
        Assert.True(_stage.Game.FeatsData.WasEnemyAttackedByHeroWithWeaponThisRound("HERO_OSTRA", "HAMMER", enemy.GUID));
        Assert.Equal(["HAMMER"], _stage.Game.FeatsData.WeaponsUsedThisRound);
    }

    /// <summary>The enemy's tree ends once more then, and its last word counts.</summary>
    [Fact]
    public void An_enemy_that_evades_can_be_hit_after_a_step_back()
    {
        _players.Attack(0, 0);
        Assert.Equal("Does he see you?", _players.Question);
        _players.Answer(0);
        Assert.Equal("He is not there any more.", _players.Question);
        // Back returns to the question, and the other answer must lead to a hit although the enemy
        // had evaded before.
        _players.Back();
        _players.Answer(1);
        Assert.Equal("That was for the meadow.", _players.Question);
    }

    /// <summary>The players put the enemy's card aside to act first. Afterwards it lies there again, if there is still an enemy.</summary>
    [Theory]
    [InlineData(4, 2)]
    [InlineData(6, 1)]
    public void Heroes_can_act_in_the_middle_of_an_activation(int damage, int left)
    {
        _players.EndRound();
        _players.Answer();
        (string card, string acting) = (_players.Question!, _players.Card!.Enemy!.GUID);
        _players.Damage = damage;
        _players.Attack(1, _stage.Game.Enemies.IndexOf(_players.Card.Enemy));
        // The attack is taken back and made once more, so the card must survive both the undo and
        // the interruption.
        _players.Back();
        Assert.Equal(card, _players.Question);

        _players.Attack(1, _stage.Game.Enemies.IndexOf(_players.Card.Enemy));
        Assert.True(_players.IsReading);
        while (_players.IsReading) _players.Answer(1);

        // With 4 damage both enemies are left and the same card is open again. With 6 the acting
        // enemy is gone, so neither its card nor its activation comes back.
        Assert.Equal((left, left == 2, left == 2),
            (_stage.Game.Enemies.Count, _players.Question == card, _stage.Quest.GetCurrentEnemyActivation()?.Enemy!.GUID == acting));
    }
}
