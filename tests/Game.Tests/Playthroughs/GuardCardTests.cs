namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Which cards an enemy's order and a hero's attack remind of.</summary>
[Trait("Category", "Slow")]
public sealed class GuardCardTests
{
    [Theory]
    [InlineData("Tessaly", "Second Anchor", "Tessaly,")]
    [InlineData("Pellam", "(Tessaly, if ", "Second Anchor")]
    public void An_order_names_what_helps_its_target_and_nothing_else(string target, string named, string leftOut)
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        GameData.Game.UnlockedSkills.Add("SKILL_TESSALY_5");
        GameData.Game.UnlockedLegends.Add("LEGEND_TESSALY_1B");
        GameData.Game.AddTreasureDuringQuest(new SerializedItem(UserCollectionManager.GetItem("ARMOR_CAPE", true)!), false);
        EnemyModel model = UserCollectionManager.GetEnemy("ENEMY_REANIMATE_CORE", true)!;
        UIEnemyOrder order = UIGame.Instance.EnemyActivationDialog.Order;
        order.SyncTo(GameController.Instance.CreateEnemy(model, model.Tiers[0]), target, damage: 3, speed: 2, range: 0);
        Assert.Contains(named, order.TextReach.Text);
        Assert.Contains("(4 in armour)", order.TextReach.Text);
        Assert.DoesNotContain(leftOut, order.TextReach.Text);
    }

    [Fact]
    public void An_attack_names_only_the_cards_that_help_in_it()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        SerializedPlayer pellam = GameData.Game.GetPlayer("HERO_PELLAM", activeOnly: false)!;
        GameData.Game.UnlockedSkills.AddRange(["SKILL_PELLAM_1", "SKILL_PELLAM_5"]);
        EnemyModel model = UserCollectionManager.GetEnemy("ENEMY_REANIMATE_CORE", true)!;
        UIAttackWeapon weapon = UIGame.Instance.HeroAttackDialog.Weapon;
        weapon.SyncTo(pellam, pellam.EquippedWeapons[0], GameController.Instance.CreateEnemy(model, model.Tiers[0]));
        Assert.Contains(OrvikLocalization.Get("SKILL_PELLAM_1"), weapon.TextCards.Text);
        Assert.DoesNotContain(OrvikLocalization.Get("SKILL_PELLAM_5"), weapon.TextCards.Text);
    }
}
