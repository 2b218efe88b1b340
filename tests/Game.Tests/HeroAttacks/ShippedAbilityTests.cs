/*
 * Attacks with the abilities of the shipped database and compares what happens with tables of
 * allowed results. Ids supplies the cases; for each one the test finds a part with that ability,
 * puts the ability into the same slot of a fresh AttackStage and looks up its name in Curses or
 * else in Outcomes. An ability that is new in the database therefore fails until one of the tables
 * has an entry for it.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.HeroAttacks;

/// <summary>Each ability of the campaign does what its text says, at the moment that its part names.</summary>
public sealed class ShippedAbilityTests
{
    /// <summary>
    /// Loaded once and shared by Ids and the test cases. The test sets Chance on these very
    /// objects, so a test that depends on the real chances must load its own database.
    /// </summary>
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
        ["B_WARHAMMER_5"] = ["4 4, 2 more, defended"],
        ["B_WARHAMMER_5+"] = ["4 4, 3 more, defended"],
        ["CRUEL_MARK"] = ["4 4, Exposed, 2 more, defended"],
        ["CRUEL_MARK+"] = ["4 4, Exposed, 2 more, defended"],
        ["ELDER_POWER"] = ["4 4, does Zephyl, defended"],
        ["ELDER_POWER+"] = ["4 4, does Zephyl Noctar, defended"],
        ["C_GAUNTLET_5"] = ["4 4, Enfeebled, does Venrik, defended"],
        ["C_GAUNTLET_5+"] = ["4 4, Enfeebled, does Venrik, defended"],
        ["B_KNIVES_5"] = ["4 4, Exposed, 2 more, defended"],
        ["B_KNIVES_5+"] = ["4 4, Exposed, 2 more, defended"],
        ["LOOSEN"] = ["4 4, defended"],
        ["LOOSEN+"] = ["4 4, defended"],
        ["ADAPTIVE_HUNGER"] = ["4 4, Exposed, 2 more, does Pierce, defended"],
        ["ADAPTIVE_HUNGER+"] = ["4 4 4, Exposed, 3 more, does Pierce, defended"],
        ["ELDER_TOUCHED"] = ["4 4, Dazed, defended"],
        ["ELDER_TOUCHED+"] = ["4 4, Dazed, defended"],
        ["B_DUAL_BLADES_4"] = ["4 4, defended"],
        ["B_DUAL_BLADES_4+"] = ["4 4, defended"],
        ["OMEN_TOUCHED_FY"] = ["4 4, Doomed, defended"],
        ["OMEN_TOUCHED_FY+"] = ["4 4, Doomed, defended"],
        ["SYLVENAR_LASH"] = ["4 4, Dazed, defended"],
        ["SYLVENAR_LASH+"] = ["4 4, Dazed, defended"],
        ["ADAPTIVE_THIRST"] = ["4 4, defended"],
        ["ADAPTIVE_THIRST+"] = ["4 4, defended"],
        ["FOLLOWTHROUGH"] = ["4 4, Dazed, does Crush, defended"],
        ["FOLLOWTHROUGH+"] = ["4 4, Dazed, does Crush, defended"],
        ["EQUITY"] = ["4 4, defended"],
        ["EQUITY+"] = ["4 4, defended"],
        ["BLEEDING_OUT"] = ["4 4, Afflicted, defended"],
        ["BLEEDING_OUT+"] = ["4 4, Afflicted, defended"],
        ["REND"] = ["4 4, Exposed, 2 more, does Pierce, defended"],
        ["REND+"] = ["4 4, Exposed, 2 more, does Pierce, defended"],
        ["C_BOW_5"] = ["4 4, defended, defence -2"],
        ["C_BOW_5+"] = ["4 4, defended, defence -4"],
        ["SCREAMING_SHOT"] = ["4 4, Enfeebled, Exposed, 2 more, defended"],
        ["SCREAMING_SHOT+"] = ["4 4, Enfeebled, Exposed, 2 more, does Zephyl, defended"],
        ["B_WAND_5"] = ["4 4, defended"],
        ["B_WAND_5+"] = ["4 4, defended"],
        ["C_SPEAR_4"] = ["5 5, defended"],
        ["C_SPEAR_4+"] = ["6 6, defended"],
        ["BLOODLINE"] = ["5 5, defended"],
        ["BLOODLINE+"] = ["5 5, defended"],
        ["C_GAUNTLET_4"] = ["7 7, defended"],
        ["C_GAUNTLET_4+"] = ["8 8, defended"],
        ["C_DUAL_BLADES_4"] = ["4 4, Confused, defended"],
        ["C_DUAL_BLADES_4+"] = ["4 4, Confused, defended"],
        ["GRAVE_IMPACT"] = ["5 5, Dazed, defended"],
        ["GRAVE_IMPACT+"] = ["6 6, Dazed, defended"],
        ["UNDERTAKER_HL"] = ["4 4, defended"],
        ["WHITEOUT"] = ["4 4, Enfeebled, defended"],
        ["WHITEOUT+"] = ["4 4, Enfeebled, defended"],
        ["C_WARHAMMER_4"] = ["4 4, defended"],
        ["FROM_THE_DARKNESS"] = ["7 7, defended"],
        ["B_DUAL_BLADES_5"] = ["4 4, defended"],
        ["EVERGROWTH"] = ["4 4, Enfeebled, Slowed, defended"],
        ["UNREASONABLE_SIZE"] = ["5 5, defended"],
        ["SEARING_FLAME"] = ["4 4, Afflicted, does Cindra, defended"],
        ["DEVASTATION_LM"] = ["5 5, defended"],
        ["C_STAFF_4"] = ["4 4, does Cindra, health 20 of 20, defended"],
        ["OVERCHARGE"] = ["4 4, Dazed, Exposed, defended"],
        ["PUNCTURE_UV"] = ["4 4, weak to Pierce Cindra, defended"],

        // The table carries these out.
        ["B_HAMMER_4"] = ["4 4, defended"],
        ["B_HAMMER_4+"] = ["4 4, defended"],
        ["C_WARBELL_4"] = ["4 4, defended"],
        ["C_WARBELL_4+"] = ["4 4, defended"],
        ["B_SWORD_5"] = ["4 4, defended"],
        ["B_GAUNTLET_4"] = ["4 4, defended"],
        ["C_CROSSBOW_5"] = ["4 4, defended"],
    };

    /// <summary>These draw conditions at random, so many of them.</summary>
    private static readonly Dictionary<string, int> Curses = new() { ["UNDERTAKER_HL+"] = 1, ["THREE_CURSES"] = 3 };

    /// <summary>Without those that a tree carries out, which need a quest.</summary>
    public static TheoryData<string> Ids => [.. Database.Products.SelectMany(product => product.WeaponParts)
        .Where(part => !part.HasLogic).Select(part => part.Ability?.Id).OfType<string>()];

    /// <summary>
    /// Parts without an ability give a null id, which OfType removes from the cases. In the
    /// expected texts "4 4" is what the weapon does without help, 3 and 1 for the weakness. Exposed
    /// adds a fifth rounded up: 1.6 of 8 becomes 2, and 2.4 of 12 becomes 3, as for the three hits
    /// of ADAPTIVE_HUNGER+.
    /// </summary>
    [Theory, MemberData(nameof(Ids))]
    public void An_ability_does_what_its_text_says(string id)
    {
        // Built inside the test, so that each case starts with the same seed and an enemy that no
        // other ability has touched.
        using var stage = new AttackStage();
        // Somebody has to stand beside the target for RESOUNDING to show "others lose 2". It
        // starts unhurt, as Describe would count missing health as a loss.
        stage.AddEnemy(9, 9);
        stage.MakeWeak(DamageTraits.Slash);
        // A roll from 0 to 1000 puts "defended" into nearly every text, and its absence shows that
        // PIERCING_SPIRAL switched the defence off. The hits are listed before defence is taken
        // away, so their numbers can still be compared.
        stage.Enemy.Defense = 1000;
        // Must come before the attack: the table is written for round 3.
        GameController.Instance.QuestBB!.SetValue("Round", 3);
        // The ids come from this same database, so First finds a part. Where several share an
        // ability, the first one decides the slot.
        WeaponPartsModel part = Database.Products.SelectMany(product => product.WeaponParts).First(part => part.Ability?.Id == id);
        (part.Slot == WeaponPartSlots.B ? stage.PartB : stage.PartC).Ability = part.Ability;
        // Whether the ability acts is no longer left to chance. How strongly it acts still can be:
        // FIRM_GRIP adds 1 or 2 to each 4, which is why its entry allows two texts.
        part.Ability!.Chance = 1;
        // The name is the id without its prefix, as in the tables. The timing stays as the
        // database has it, and a wrong one shows in the text: MAXIMUM_IMPACT would give "4 6"
        // instead of "6 6" if it acted only after the damage of a hit is calculated.
        string name = id["WEAPON_ABILITY_".Length..], outcome = stage.Describe(stage.Attack(2));
        // Curses is asked first because its abilities have no entry in Outcomes: which conditions
        // they draw is open, so only their number is compared. For the others, one matching text
        // in the entry is enough, and a missing entry throws and fails the case.
        if (Curses.TryGetValue(name, out int count)) Assert.Equal(count, stage.Enemy.GetConditionCount());
        else Assert.Contains(outcome, Outcomes[name]);
    }
}
