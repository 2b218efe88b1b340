namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The abilities that a tree carries out after the attack.</summary>
[Trait("Category", "Slow")]
public sealed class PartRulesTests : SharedRulesFixture
{
    private static readonly Dictionary<string, string> Outcomes = new()
    {
        ["GREED"] = "gold 2",
        ["GREED+"] = "gold 4",
        ["B_HAMMER_4"] = "told",
        ["B_HAMMER_4+"] = "told",
        ["B_STAFF_5"] = "damage -1",
        ["B_STAFF_5+"] = "damage -2",
        ["C_WARBELL_4"] = "told",
        ["C_WARBELL_4+"] = "told",
        ["B_SWORD_5"] = "told",
        ["B_WARHAMMER_4"] = "defence -1",
        ["B_GAUNTLET_4"] = "told",
        ["B_BOW_5"] = "materials 1",
        ["C_CROSSBOW_5"] = "told",
        ["C_WAND_4"] = "consumables 1",
        ["C_SPEAR_5"] = "wounds -1, told",
    };

    [Fact]
    public void Each_does_what_its_text_says_and_only_when_it_happens()
    {
        Table.Settle();
        SerializedEnemy hand = Spawn(LateHand);
        Game.ActivePlayers[0].HealthState = HeroHealth.MinorInjury;
        WeaponPartsModel[] parts =
            [.. UserCollectionManager.GetWeaponParts(true).Where(part => part.Ability?.EffectTiming == EffectTiming.None)];
        Assert.Equal(Outcomes.Count, parts.Length);
        foreach (WeaponPartsModel part in parts)
        {
            Fit(part);
            hand.Defense = 2;
            string name = part.Ability!.Id["WEAPON_ABILITY_".Length..];
            Assert.Equal((name, "", Outcomes[name]), (name, Attack(hand, part, happens: false), Attack(hand, part, happens: true)));
        }
        Shipped.Reload();
        Assert.Empty(Complaints);
    }

    [Theory]
    [InlineData("WEAPON_PART_B_HAMMER_1")]
    [InlineData("WEAPON_PART_C_CROSSBOW_5")]
    public void Nobody_moves_an_enemy_whom_the_blow_defeats(string id)
    {
        Table.Settle();
        WeaponPartsModel part = UserCollectionManager.GetWeaponParts(true).Single(part => part.Id == id);
        Fit(part);
        Assert.DoesNotContain("told", Attack(Spawn(LateHand), part, happens: true, deltaHealth: -99));
        Assert.Empty(Complaints);
    }

    private void Fit(WeaponPartsModel part)
    {
        foreach (SerializedWeapon weapon in Game.ActivePlayers[0].EquippedWeapons) weapon.SetWeaponPart(part);
        new Operation().Run(Quest.CoroutineLoadAllWeaponPartAndTrinketModelLogic());
        Shipped.Engine.StepUntil(() => Quest.Logic.IsLogicLoaded(part));
    }

    /// <summary>Gives what has changed.</summary>
    private string Attack(SerializedEnemy enemy, WeaponPartsModel part, bool happens, short deltaHealth = 0)
    {
        (string Name, int Value)[] before = Measure(enemy);
        OpenAttack(enemy);
        Table.Read.Clear();
        string variable = part.Slot == WeaponPartSlots.B ? HeroAttackAlgorithm.ABILITY_B_VARIABLE : HeroAttackAlgorithm.ABILITY_C_VARIABLE;
        if (happens) GameDefaultDialogueTrees.Instance.HeroAttackTree!.Blackboard!.SetValue(variable, part.Ability!.Id);
        FinishAttack(new HeroAttackResult { DeltaHealth = deltaHealth });
        Table.Settle();
        IEnumerable<string> changes = Measure(enemy).Zip(before).Where(pair => pair.First != pair.Second)
            .Select(pair => $"{pair.First.Name} {pair.First.Value - pair.Second.Value}");
        string opening = OrvikLocalization.Get(part.Ability!.KeyDesc).Split('<')[0];
        return string.Join(", ", Table.Read.Exists(text => text.Contains(opening)) ? changes.Append("told") : changes);
    }

    private static (string Name, int Value)[] Measure(SerializedEnemy enemy) =>
    [
        ("gold", Game.Gold), ("materials", Game.CraftingMaterials.Sum(held => held.Qty)),
        ("consumables", Game.QuestConsumables.Sum(held => held.Qty)), ("wounds", (int)Game.ActivePlayers[0].HealthState),
        ("defence", enemy.Defense), ("damage", enemy.ActivationDeltas.Damage),
    ];
}
