using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.HeroAttacks;

/// <summary>Each ability of the campaign does what its text says, at the moment that its part names.</summary>
public sealed class ShippedAbilityTests
{
    private static readonly DatabaseModel Database = ShippedDatabase.Load();

    /// <summary>On an enemy that is weak to the weapon and well defended. Where chance decides, each outcome.</summary>
    private static readonly Dictionary<string, string[]> Outcomes = new()
    {
        ["IMPEDE"] = ["4 4, Slowed, defended"],
        ["IMPEDE+"] = ["4 4, Slowed, defended"],
        ["AFTERSHOCK"] = ["4 4, Dazed, defended"],
        ["AFTERSHOCK+"] = ["4 4, Dazed, defended"],
        ["OVERPOWER"] = ["4 4, Enfeebled, defended"],
        ["OVERPOWER+"] = ["4 4, Enfeebled, defended"],
        ["SERRATED"] = ["4 4, Afflicted, Slowed, defended"],
        ["SERRATED+"] = ["5 5, Afflicted, Slowed, defended"],
        ["PRACTICED_PRECISION"] = ["4 4 4, defended"],
        ["PRACTICED_PRECISION+"] = ["4 4 4, defended"],
        ["SNAG"] = ["4 4, Slowed, defended"],
        ["SNAG+"] = ["4 4, Enfeebled, Slowed, defended"],
        ["PUNCTURE_KY"] = ["4 4, weak to Pierce, defended"],
        ["PUNCTURE_KY+"] = ["4 4, Afflicted, weak to Pierce, defended"],
        ["MAXIMUM_IMPACT"] = ["6 6, defended"],
        ["MAXIMUM_IMPACT+"] = ["7 7, defended"],
        ["PIERCING_SPIRAL"] = ["4 4"],
        ["PIERCING_SPIRAL+"] = ["4 4"],
        ["MARK_TARGET"] = ["4 4, Exposed, 2 more, defended"],
        ["MARK_TARGET+"] = ["4 4, Exposed, 2 more, defended"],
        ["COMPROMISE"] = ["4 4, weak to Crush, defended"],
        ["COMPROMISE+"] = ["4 4, weak to Crush, defended"],
        ["RESOUNDING"] = ["4 4, defended, others lose 2"],
        ["RESOUNDING+"] = ["4 4, defended, others lose 2"],
        ["FIRM_GRIP"] = ["5 5, defended", "6 6, defended"],
        ["FIRM_GRIP+"] = ["5 5, defended", "6 6, defended", "7 7, defended"],
    };

    public static TheoryData<string> Ids =>
        [.. Database.Products.SelectMany(product => product.WeaponParts).Select(part => part.Ability?.Id).OfType<string>()];

    [Theory, MemberData(nameof(Ids))]
    public void An_ability_does_what_its_text_says(string id)
    {
        using var stage = new AttackStage();
        stage.AddEnemy(9, 9);
        stage.MakeWeak(DamageTraits.Slash);
        stage.Enemy.Defense = 1000;
        WeaponPartsModel part = Database.Products.SelectMany(product => product.WeaponParts).First(part => part.Ability?.Id == id);
        (part.Slot == WeaponPartSlots.B ? stage.PartB : stage.PartC).Ability = part.Ability;
        part.Ability!.Chance = 1;
        Assert.Contains(stage.Describe(stage.Attack(2)), Outcomes[id["WEAPON_ABILITY_".Length..]]);
    }
}
