/*
 * Runs trinkets from the shipped database through attacks that score no hits, and checks the
 * damage they add and whether the enemy ends up with a condition. The constructor puts a
 * blackboard and a game controller into the scene next to the one-hero stage. The theory then
 * equips one trinket and lets that hero attack the same enemy five times.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.HeroAttacks;

/// <summary>What a party saves up for keeps what its text promises.</summary>
public sealed class ShippedTrinketTests : IDisposable
{
    private static readonly DatabaseModel Database = ShippedDatabase.Load();

    private readonly QuestStage _stage = new(new TestCampaign(Database.Products), ["HERO_TESSALY"]);

    public ShippedTrinketTests()
    {
        SceneObject quest = Stage.Create("Quest");
        quest.Add<GlobalBlackboard>();
        quest.Add<GameController>();
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("TRINKET_AUDITORS_CUFFS", "3 3 3 3 3", false)]
    [InlineData("TRINKET_AUDITORS_CUFFS_PLUS", "5 5 5 5 5", false)]
    [InlineData("TRINKET_NIGHT_CUFFS", "7 7 7 0 0", false)]
    [InlineData("TRINKET_NIGHT_CUFFS_PLUS", "10 10 10 10 0", true)]
    [InlineData("TRINKET_HAND_MIRROR", "0 0 0 0 0", true)]
    public void A_dear_trinket_helps_even_attacks_that_miss(string id, string damage, bool curses)
    {
        SerializedPlayer hero = _stage.Game.ActivePlayers[0];
        hero.EquippedTrinketId = id;
        EnemyModel thief = UserCollectionManager.GetEnemy("ENEMY_BANDIT_CORE", true)!;
        var enemy = new SerializedEnemy(thief) { GUID = "thief", Health = 5, StartingHealth = 9 };
        _stage.Game.Enemies.Add(enemy);

        // The five attacks share hero and enemy, so a trinket that wears out shows it: "7 7 7 0 0"
        // is three helped attacks and then two without help.
        int[] bonuses = [.. Enumerable.Range(0, 5).Select(_ => HeroAttackAlgorithm.PerformHeroAttack(UIGame.Instance.HeroAttackDialog, hero,
            conditions: 0, hero.EquippedWeapons[0], hitCount: 0, enemy, new BlackboardSource()).TrinketExtraDamageOnTotal)];
        // Conditions are read once, after the fifth attack.
        Assert.Equal((damage, curses), (string.Join(' ', bonuses), enemy.CurrentConditions != 0));
    }
}
