/*
 * Checks the reminders of cards in the enemy's order and in the hero's attack without playing a
 * turn. Each test starts the first quest, puts cards into the game's records, creates an enemy and
 * syncs the shown view to it by hand. The records have to be complete before the sync, as the text
 * is read right after it.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Which cards an enemy's order and a hero's attack remind of.</summary>
[Trait("Category", "Slow")]
public sealed class GuardCardTests
{
    /// <summary>
    /// Tessaly's own card stands without her name when she is the target. When Pellam is, she is
    /// named as the one who may help, and Second Anchor is left out.
    /// </summary>
    [Theory]
    [InlineData("Tessaly", "Second Anchor (never pushed; its die unless you have moved this round)", "Tessaly,")]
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

    /// <summary>
    /// Dorrin shows both filters: weapon 1 adds Nine Knives to One Fork, and a second attack with
    /// it drops One Fork again.
    /// </summary>
    [Theory]
    [InlineData("HERO_PELLAM", 0, false, "Footnote (for 1\u00a0Breath, if you hit, and haven’t used it this round)")]
    [InlineData("HERO_MERUVEL", 0, false, "Here, Now (right after a move), Closed Hand")]
    [InlineData("HERO_MERUVEL", 1, true, "Here, Now (right after a move)")]
    [InlineData("HERO_DORRIN", 0, false, "One Fork")]
    [InlineData("HERO_DORRIN", 1, false, "Nine Knives (unless used in this quest), One Fork")]
    [InlineData("HERO_DORRIN", 1, true, "Nine Knives (unless used in this quest)")]
    public void An_attack_names_only_the_cards_that_count_in_it(string heroId, int weaponIndex, bool isSecond, string expected)
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        SerializedPlayer hero = GameData.Game.GetPlayer(heroId, activeOnly: false)!;
        // All the hero's cards are unlocked, so one that is missing from the text was left out for
        // this attack and not for want of owning it.
        GameData.Game.UnlockedSkills.AddRange(UserCollectionManager.GetSkills(hero.Model!, true).Select(card => card.Id));
        GameData.Game.UnlockedLegends.AddRange(UserCollectionManager.GetLegends(hero.Model!, true).Select(card => card.Id));
        EnemyModel model = UserCollectionManager.GetEnemy("ENEMY_REANIMATE_CORE", true)!;
        SerializedEnemy enemy = GameController.Instance.CreateEnemy(model, model.Tiers[0]);
        // A second attack needs two traces: the hero's attack on this enemy in the feats data, and
        // the enemy's own flag for the round.
        if (isSecond)
        {
            GameData.Game.FeatsData.AddEnemyAttackedByHero(heroId, "", enemy.GUID);
            enemy.WasAttackedThisRound = true;
        }
        SerializedWeapon weapon = hero.EquippedWeapons[weaponIndex];
        UIAttackWeapon shown = UIGame.Instance.HeroAttackDialog.Weapon;
        shown.SyncTo(hero, weapon, enemy);
        // The list has to follow the closing tag at once and run to the end, so an extra card
        // fails the test as well as a missing one.
        Assert.EndsWith($"</b> {expected}", shown.TextCards.Text.Replace(ItemTexts.NameSeparator, ", "));

        // The same view now reminds of cards after the attack. With no condition inflicted only
        // Dorrin has one and the text of the others is empty; with Exposed, Pellam's Footnote
        // comes up.
        shown.RemindOfCards(hero, weapon, enemy, inflicted: 0);
        Assert.Equal(heroId == "HERO_DORRIN", shown.TextCards.Text.EndsWith("</b> Out the Back (unless used this round)"));
        Assert.Equal(heroId != "HERO_DORRIN", shown.TextCards.Text == "");
        shown.RemindOfCards(hero, weapon, enemy, EnemyConditions.Exposed);
        Assert.Equal(heroId == "HERO_PELLAM", shown.TextCards.Text.Contains("Footnote (for 1"));
    }
}
