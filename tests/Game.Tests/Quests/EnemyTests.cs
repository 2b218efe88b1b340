/*
 * Follows enemies through a running quest: creation with health fitted to the difficulty, changes
 * of health, activation, confusion, affliction, defeat and removal. Steps are written as short
 * markup and go through Run, which ties the tree to an enemy and lets the engine take some frames.
 * Messages that then wait are read and answered through a QuestPlayer. The constructor has begun
 * encounter 0 by the time a test runs.
 */
namespace Rendmark.Game.Tests.Quests;

/// <summary>How enemies come, act, are hurt and go.</summary>
public sealed class EnemyTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public EnemyTests()
    {
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 0);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Five frames give the tree time to reach its end or a message that waits. The enemy is needed
    /// both for reading the steps and for running them.
    /// </summary>
    private void Run(SerializedEnemy enemy, string steps)
    {
        QuestStage.ReadTree(steps, enemy).Run(enemy);
        _stage.Campaign.Engine.Step(5);
    }

    /// <summary>
    /// The setting bends the given health: 12 becomes 10 on Journey and 14 on Heroic and stays 12
    /// on Standard, while a low value such as 4 is kept even on Journey.
    /// </summary>
    [Theory]
    [InlineData(DifficultySetting.Journey, 4, 4)]
    [InlineData(DifficultySetting.Journey, 12, 10)]
    [InlineData(DifficultySetting.Standard, 12, 12)]
    [InlineData(DifficultySetting.Heroic, 12, 14)]
    [InlineData(DifficultySetting.Warfare, 9, 10)]
    public void Enemies_are_as_tough_as_the_game_is_hard(DifficultySetting difficulty, int health, int expected)
    {
        _stage.Game.GameDifficulty = difficulty;
        EnemyModel hand = UserCollectionManager.GetEnemy("HAND", true)!;
        SerializedEnemy enemy = _stage.Quest.CreateEnemy(hand, new EnemyTier { Tier = 1, StartingHealth = health });
        Assert.Equal((expected, expected), (enemy.Health, enemy.StartingHealth));
        Assert.Same(enemy, GameEntity.GetEntity(enemy.GUID));
        // Creating an enemy registers it as an entity but does not put it into the game.
        Assert.Empty(_stage.Game.Enemies);
    }

    [Fact]
    public void The_board_comes_back_into_view_with_the_end_of_the_last_enemy()
    {
        SerializedEnemy first = _stage.AddHand(), second = _stage.AddHand();
        _stage.Game.SortEnemies();
        GameSceneController.Instance.View = GameView.Enemy;
        // The enemy view stays while another enemy is left and gives way to the normal one with
        // the last.
        _stage.Quest.RemoveEnemy(first);
        Assert.Equal(GameView.Enemy, GameSceneController.Instance.View);
        _stage.Quest.RemoveEnemy(second);
        Assert.Equal(GameView.Normal, GameSceneController.Instance.View);
        Assert.Empty(_stage.Game.SortedEnemyGUIDs);
        Assert.False(GameEntity.Exists(second.GUID));
    }

    /// <summary>
    /// Taking 5 from 3 gives -2, while taking 200 stops at -99. Adding 10 to 5 stops at the
    /// starting health of 6. Halving 5 gives 2.5, which becomes 2, or 3 when rounding up is asked
    /// for.
    /// </summary>
    [Theory]
    [InlineData("Subtract", 5, false, 3, -2)]
    [InlineData("Subtract", 200, false, 3, -99)]
    [InlineData("Add", 10, false, 5, 6)]        // nobody is healthier than at the start
    [InlineData("Divide", 2, false, 5, 2)]
    [InlineData("Divide", 2, true, 5, 3)]
    public void Health_changes_within_bounds(string operation, int value, bool roundUp, int health, int expected)
    {
        SerializedEnemy enemy = _stage.AddHand();
        enemy.Health = health;
        Run(enemy, $"""<AdjustEnemyHealth operation="{operation}" value="{value}" roundUpValue="{roundUp}"/>""");
        Assert.Equal(expected, enemy.Health);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_defeated_enemy_can_leave_after_its_last_words(bool removes, int left)
    {
        SerializedEnemy enemy = _stage.AddHand();
        enemy.DefeatLogicOverrideGUID = "LAST";
        QuestStage.ReadTree("""<MessageNode key="At last."/>""", guid: "LAST");
        Run(enemy, $"""<PerformEnemyDefeatLogic removeOnFinish="{removes}"/>""");
        // The message still waits, so the enemy is there whether or not it is to be removed.
        Assert.Single(_stage.Game.Enemies);
        new QuestPlayer(_stage).AnswerAll();
        Assert.Equal(left, _stage.Game.Enemies.Count);
    }

    /// <summary>
    /// The last number is what difficulty and round add to a base of 6: Heroic gives nothing in
    /// round 5 but 1 in round 6, so the total goes from 6 to 7.
    /// </summary>
    [Theory]
    [InlineData(DifficultySetting.Journey, 5, -1)]
    [InlineData(DifficultySetting.Standard, 8, 0)]
    [InlineData(DifficultySetting.Heroic, 5, 0)]
    [InlineData(DifficultySetting.Heroic, 6, 1)]
    [InlineData(DifficultySetting.Warfare, 8, 2)]
    public void An_activation_adds_up_to_its_damage(DifficultySetting difficulty, int round, int adjustment)
    {
        _stage.Game.GameDifficulty = difficulty;
        _stage.Quest.QuestBB!.SetValue("Round", round);
        SerializedEnemy enemy = _stage.AddHand();
        (enemy.ActivationId, enemy.TargetPlayerIndex, enemy.ActivationDeltas.Damage) = ("MIND", 1, 2);
        Run(enemy, "<StartEnemyActivationResolutionTree/>");
        // The enemy deals 3, its card 1, and something else gave it 2.
        Assert.Equal((6 + adjustment, 1), (enemy.GetActivationDamage(), enemy.TargetPlayerIndex));
    }

    [Fact]
    public void A_confused_enemy_forgets_what_it_was_told_to_do()
    {
        SerializedEnemy enemy = _stage.AddHand();
        QuestStage.ReadTree("""<MessageNode key="The plan."/>""", guid: "PLAN");
        enemy.AttackLogicOverrideGUID = "PLAN";
        _stage.Defaults.EnemyConfusionSelectionTree = _stage.AddTree("confused", new MessageNode("It turns round."));
        var players = new QuestPlayer(_stage);
        Run(enemy, "<PerformEnemyActivation/>");
        Assert.Equal("The plan.", players.Question);
        // The plan has to be read to its end, or its message would still be open when the second
        // activation begins.
        players.AnswerAll();
        enemy.IsConfused = true;
        Run(enemy, "<PerformEnemyActivation/>");
        Assert.Equal("It turns round.", players.Question);
    }

    [Fact]
    public void Afflicted_enemies_are_named_and_nobody_else()
    {
        var players = new QuestPlayer(_stage);
        SerializedEnemy enemy = _stage.AddHand();
        _stage.AddHand();
        Run(enemy, """<PerformAfflictionDamage key="{0} damage for {1}" afflictionDmg="2"/>""");
        // Nobody is afflicted yet, so the step passes without a message.
        Assert.Null(players.Question);
        (enemy.IsAfflicted, enemy.KeyName) = (true, "the foreman");
        Run(enemy, """<PerformAfflictionDamage key="{0} damage for {1}" afflictionDmg="2"/>""");
        Assert.StartsWith("2 damage for the foreman", players.Question);
    }
}
