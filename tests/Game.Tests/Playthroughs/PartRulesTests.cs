/*
 * Plays hero attacks on a spawned enemy to check the abilities of weapon parts that carry logic. A
 * test puts one part on the first hero's weapons, opens an attack, finishes it and reads what
 * changed in the game or on the screen. Whether the ability happens is steered in two ways: Attack
 * writes the ability's id into the attack tree's blackboard, while the other tests set its Chance
 * to 1 before the attack opens. The table must be settled before an enemy is spawned.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The abilities that a tree carries out after the attack.</summary>
[Trait("Category", "Slow")]
public sealed class PartRulesTests : SharedRulesFixture
{
    /// <summary>
    /// Keyed by the ability's id without its WEAPON_ABILITY_ prefix; the value is the text that
    /// Attack returns. The count must equal the number of parts with logic, so a further such part
    /// fails the test until it has a row here.
    /// </summary>
    private static readonly Dictionary<string, string> Outcomes = new()
    {
        ["GREED"] = "gold 2",
        ["GREED+"] = "gold 4",
        ["B_STAFF_5"] = "damage -1",
        ["B_STAFF_5+"] = "damage -2",
        ["B_WARHAMMER_4"] = "defence -1",
        ["B_BOW_5"] = "materials 1",
        ["C_WAND_4"] = "consumables 1",
        ["C_SPEAR_5"] = "wounds -1",
    };

    [Fact]
    public void Each_does_what_its_text_says_and_only_when_it_happens()
    {
        Table.Settle();
        SerializedEnemy hand = Spawn(LateHand);
        // The wounds outcome lowers this state by one, so the hero must start out hurt. Once is
        // enough, as a single row touches it.
        Game.ActivePlayers[0].HealthState = HeroHealth.MinorInjury;
        WeaponPartsModel[] parts = [.. UserCollectionManager.GetWeaponParts(true).Where(part => part.HasLogic)];
        Assert.Equal(Outcomes.Count, parts.Length);
        foreach (WeaponPartsModel part in parts)
        {
            Fit(part);
            // Set again for each part, because the enemy is shared and one outcome takes its
            // defence from 2 to 1.
            hand.Defense = 2;
            string name = part.Ability!.Id["WEAPON_ABILITY_".Length..];
            // The name stands on both sides so that a failure tells which part it was. The attack
            // without the ability runs first and must change nothing.
            Assert.Equal((name, "", Outcomes[name]), (name, Attack(hand, part, happens: false), Attack(hand, part, happens: true)));
        }
        Shipped.Reload();
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Gold_from_an_attack_is_told_once_its_dialog_is_gone()
    {
        Table.Settle();
        WeaponPartsModel greedy = UserCollectionManager.GetWeaponParts(true).First(part => part.Ability?.Id == "WEAPON_ABILITY_GREED");
        Fit(greedy);
        greedy.Ability!.Chance = 1;
        int gold = Game.Gold;
        OpenAttack(Spawn(LateHand));
        UIHeroAttackDialog dialog = UIGame.Instance.HeroAttackDialog;
        Shipped.Engine.StepUntil(() => dialog.IsVisible);
        dialog.OnButtonHitIncreaseClicked(1);
        dialog.OnButtonHitsConfirmClicked();
        // The condition also acts: it presses Finish while the dialog is visible, and ends the
        // wait once the gold has risen.
        Shipped.Engine.StepUntil(() =>
        {
            if (dialog.IsVisible) dialog.OnButtonFinishClicked();
            return Game.Gold > gold;
        });
        UINotifications news = UIGame.Instance.Find<UINotifications>();
        // A pooled piece can be active and still transparent, hence the look at Alpha. The dialog
        // must be gone by the step at which the news can be seen.
        Shipped.Engine.StepUntil(() => news.PoolNotifications.Any(piece => piece.IsActive && piece.Get<OpacityGroup>()!.Alpha > 0));
        Assert.False(dialog.IsVisible);
    }

    [Theory]
    [InlineData("WEAPON_PART_B_HAMMER_1")]
    [InlineData("WEAPON_PART_C_CROSSBOW_5")]
    [InlineData("WEAPON_PART_B_STAFF_1")]
    public void An_attack_says_what_becomes_of_its_enemy_later_unless_that_has_fallen(string id)
    {
        Table.Settle();
        WeaponPartsModel part = UserCollectionManager.GetWeaponParts(true).Single(part => part.Id == id);
        Hold(part);
        part.Ability!.Chance = 1;
        // Both calls spawn an enemy of their own, so the 99 hits that fell one cannot be
        // influenced by the single hit before.
        Assert.Equal((true, false), (IsAnnounced(hits: 1), IsAnnounced(hits: 99)));

        bool IsAnnounced(int hits)
        {
            OpenAttack(Spawn(LateHand));
            UIHeroAttackDialog dialog = UIGame.Instance.HeroAttackDialog;
            Shipped.Engine.StepUntil(() => dialog.IsVisible);
            dialog.OnButtonHitIncreaseClicked(hits);
            dialog.OnButtonHitsConfirmClicked();
            // Read before the attack is finished, while the dialog still lists its triggers.
            bool isAnnounced = dialog.PoolAbilityTriggers.Any(line =>
                line.Get<UIAbilityTrigger>()!.TextAbilityDesc.Text == OrvikLocalization.Get(part.Ability.KeyDesc));
            FinishAttack(new HeroAttackResult());
            Table.Settle();
            return isAnnounced;
        }
    }

    private static void Hold(WeaponPartsModel part)
    {
        foreach (SerializedWeapon weapon in Game.ActivePlayers[0].EquippedWeapons) weapon.SetWeaponPart(part);
    }

    private void Fit(WeaponPartsModel part)
    {
        Hold(part);
        // Stepping until the logic is loaded keeps an attack from opening before the part can do
        // anything.
        new Operation().Run(Quest.CoroutineLoadAllWeaponPartAndTrinketModelLogic());
        Shipped.Engine.StepUntil(() => Quest.Logic.IsLogicLoaded(part));
    }

    /// <summary>Gives what has changed.</summary>
    private string Attack(SerializedEnemy enemy, WeaponPartsModel part, bool happens)
    {
        (string Name, int Value)[] before = Measure(enemy);
        OpenAttack(enemy);
        string variable = part.Slot == WeaponPartSlots.B ? HeroAttackAlgorithm.ABILITY_B_VARIABLE : HeroAttackAlgorithm.ABILITY_C_VARIABLE;
        // Must come after the attack opens and before it finishes, so that the tree finds the id
        // when it carries out the abilities.
        if (happens) GameDefaultDialogueTrees.Instance.HeroAttackTree!.Blackboard!.SetValue(variable, part.Ability!.Id);
        FinishAttack(new HeroAttackResult());
        Table.Settle();
        // Pairs are matched by position, so both measures must keep one order. Gold going from 10
        // to 12 gives "gold 2"; unchanged values are dropped, so no change gives an empty text.
        return string.Join(", ", Measure(enemy).Zip(before).Where(pair => pair.First != pair.Second)
            .Select(pair => $"{pair.First.Name} {pair.First.Value - pair.Second.Value}"));
    }

    private static (string Name, int Value)[] Measure(SerializedEnemy enemy) =>
    [
        ("gold", Game.Gold), ("materials", Game.CraftingMaterials.Sum(held => held.Qty)),
        ("consumables", Game.QuestConsumables.Sum(held => held.Qty)), ("wounds", (int)Game.ActivePlayers[0].HealthState),
        ("defence", enemy.Defense), ("damage", enemy.ActivationDeltas.Damage),
    ];
}
