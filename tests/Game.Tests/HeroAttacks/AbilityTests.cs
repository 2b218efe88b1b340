/*
 * Puts an ability on a part of the weapon, attacks, and compares the result, often as the short
 * text that AttackStage.Describe makes of it. Use chooses the part and attacks with two hits. The
 * stage lives as long as one test case, because xUnit makes a new instance of the class for every
 * case. Within a case, conditions, weaknesses and abilities from an earlier attack are still there
 * for the next one, so the order of the calls matters.
 */
namespace Rendmark.Game.Tests.HeroAttacks;

/// <summary>What the parts of a weapon can do.</summary>
public sealed class AbilityTests : IDisposable
{
    private readonly AttackStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>Two hits of 3 with Slash on an enemy that is huge, a dragon and of the Grevask, by a hero with a small wound.</summary>
    [Theory]
    [InlineData("MAXIMUM_IMPACT", "5 5")]
    [InlineData("MAXIMUM_IMPACT+", "6 6")]
    [InlineData("C_GAUNTLET_4+", "7 7")]
    [InlineData("C_SPEAR_4+", "5 5")]
    [InlineData("GRAVE_IMPACT+", "5 5, Dazed")]
    [InlineData("SERRATED", "3 3, Afflicted, Slowed")]
    [InlineData("SERRATED+", "4 4, Afflicted, Slowed")]
    [InlineData("FROM_THE_DARKNESS", "6 6")]
    [InlineData("FROM_THE_DARKNESS+", "6 6 6")]
    [InlineData("BLOODLINE", "5 5")]
    [InlineData("EQUITY", "4 4")]
    [InlineData("EQUITY+", "5 5")]
    [InlineData("UNREASONABLE_SIZE", "4 4 4")]
    [InlineData("UNREASONABLE_SIZE+", "4 4 4 4")]
    [InlineData("RECOMPENSE+", "4 4, Dazed")]
    [InlineData("B_DRAGONSBANE", "4 4 4")]
    [InlineData("B_DUAL_BLADES_5", "3 3 3")]
    [InlineData("B_SUNBURST", "3 3, 5 more")]
    [InlineData("B_WARHAMMER_5", "3 3, 2 more")]
    [InlineData("B_WARHAMMER_5+", "3 3, 3 more")]
    [InlineData("AFTERSHOCK", "3 3, Dazed")]
    [InlineData("IMPEDE", "3 3, Slowed")]
    [InlineData("B_KNIVES_5", "3 3, Exposed, 2 more")]
    [InlineData("C_DUAL_BLADES_4", "3 3, Confused")]
    [InlineData("CRUEL_MARK", "3 3")]
    [InlineData("B_FEAR", "3 3, Enfeebled, Afflicted")]
    [InlineData("EVERGROWTH", "3 3, Enfeebled, Slowed")]
    [InlineData("SNAG", "3 3, Slowed")]
    [InlineData("SNAG+", "3 3, Enfeebled, Slowed")]
    [InlineData("OVERPOWER+", "3 3, Enfeebled")]
    [InlineData("MARK_TARGET+", "3 3, Exposed, 2 more")]
    [InlineData("OMEN_TOUCHED_WJ", "3 3, Doomed")]
    [InlineData("C_DRAGONSBANE", "3 3, Enfeebled, Exposed, 2 more")]
    [InlineData("REND", "3 3, Exposed, 2 more, does Pierce")]
    [InlineData("FOLLOWTHROUGH", "3 3, Dazed, does Crush")]
    [InlineData("SCREAMING_SHOT+", "3 3, Enfeebled, Exposed, 2 more, does Zephyl")]
    [InlineData("ADAPTIVE_HUNGER+", "3 3 3, Exposed, 2 more, does Pierce")]
    [InlineData("ELDER_POWER+", "3 3, does Zephyl Noctar")]
    [InlineData("SEARING_FLAME+", "3 3, Afflicted, does Cindra Helcor")]
    [InlineData("C_GAUNTLET_5", "3 3, Enfeebled, does Venrik")]
    [InlineData("C_STAFF_4", "3 3, does Cindra, health 20 of 20")]
    [InlineData("C_STAFF_4+", "3 3 3 3, does Cindra, health 20 of 20")]
    [InlineData("B_GAUNTLET_5", "3 3, does Cindra, health 20 of 23")]
    [InlineData("COMPROMISE", "3 3, weak to Crush")]
    [InlineData("LOOSEN", "4 4, weak to Slash")]
    [InlineData("PUNCTURE_KY+", "3 3, Afflicted, weak to Pierce")]
    [InlineData("RADIANT_TAIL", "3 3, weak to Pierce Cindra")]
    [InlineData("C_WARHAMMER_4", "4 4, weak to Slash")]
    [InlineData("ADAPTIVE_THIRST", "4 4, weak to Slash")]
    [InlineData("C_BOW_5+", "3 3, defence -4")]
    [InlineData("GREED", "3 3")]
    public void Abilities_change_the_attack_and_its_target(string ability, string expected)
    {
        // The expected texts belong to this setting as a whole: round 3, a second enemy, the wound
        // and the traits. It must be complete before Use, which attacks at once.
        GameController.Instance.QuestBB!.SetValue("Round", 3);
        // Its health equals its starting health, so Describe says nothing about it unless the
        // attack hurts it. Its presence counts too: B_DUAL_BLADES_5 gets a third hit here, but
        // changes nothing when the enemy stands alone.
        _stage.AddEnemy(21, 21);
        _stage.Hero.HealthState = HeroHealth.MinorInjury;
        (_stage.EnemyModel.MechanicalTraits, _stage.EnemyModel.ThemeTraits) =
            (EnemyMechanicalTraits.Huge, EnemyThemeTraits.Dragonkind | EnemyThemeTraits.Grevask);
        // Without an ability the text would be "3 3". So "5 5" is 2 more for each hit and a third
        // number is an added hit. Exposed adds a fifth of the sum, rounded up: 6 gives 1.2 and so
        // "2 more", and three hits with 9 give 1.8 and so 2 as well.
        Assert.Equal(expected, _stage.Describe(Use(ability)));
    }

    [Theory]
    [InlineData("PRACTICED_PRECISION", "4 4 4")]
    [InlineData("DEVASTATION_LM", "5 5")]
    [InlineData("DEVASTATION_LM+", "6 6")]
    [InlineData("BLEEDING_OUT", "4 4, Afflicted")]
    public void Some_want_a_weakness(string ability, string expected)
    {
        // The weapon has the trait Slash, so this weakness alone makes "4 4" of "3 3". The ability
        // comes on top of that: a third hit for PRACTICED_PRECISION, 1 more for each hit with
        // DEVASTATION_LM.
        _stage.MakeWeak(DamageTraits.Slash);
        Assert.Equal(expected, _stage.Describe(Use(ability)));
    }

    [Theory]
    [InlineData("MARK_TARGET", EnemyConditions.Exposed, "3 3, Exposed, 2 more")]
    [InlineData("MARK_TARGET+", EnemyConditions.Exposed, "3 3 3, Exposed, 2 more")]
    [InlineData("ELDER_TOUCHED+", EnemyConditions.Dazed, "3 3 3, Dazed")]
    [InlineData("OVERPOWER", EnemyConditions.Enfeebled, "3 3, Enfeebled")]
    [InlineData("OVERPOWER+", EnemyConditions.Enfeebled, "3 3, Enfeebled, Slowed")]
    [InlineData("UNDERTAKER_HL", EnemyConditions.Doomed | EnemyConditions.Slowed, "5 5, Slowed, Doomed")]
    public void Some_build_on_what_has_befallen_the_enemy(string ability, EnemyConditions before, string expected)
    {
        // These are on the enemy before the attack begins, unlike the conditions argument of Use,
        // which the attack itself brings. That is why MARK_TARGET+ gets a third hit here and not
        // in the next test.
        _stage.Enemy.CurrentConditions = before;
        Assert.Equal(expected, _stage.Describe(Use(ability)));
    }

    /// <summary>
    /// A condition that comes with the attack must not count as one that the enemy had before.
    /// ELDER_TOUCHED+ shows the difference: three hits when the enemy was already Dazed, two when
    /// the card makes it so.
    /// </summary>
    [Theory]
    [InlineData("MARK_TARGET+", EnemyConditions.Exposed, "3 3, Exposed, 2 more")]
    [InlineData("OMEN_TOUCHED_FY+", EnemyConditions.Doomed, "3 3, Doomed")]
    [InlineData("ELDER_TOUCHED+", EnemyConditions.Dazed, "3 3, Dazed")]
    [InlineData("OVERPOWER+", EnemyConditions.Enfeebled, "3 3, Enfeebled")]
    public void What_a_card_adds_to_the_same_attack_was_not_there_before(string ability, EnemyConditions added, string expected) =>
        Assert.Equal(expected, _stage.Describe(Use(ability, conditions: added)));

    /// <summary>
    /// An ability that acts after the damage of a hit is calculated comes too late to raise that
    /// hit through the weapon: MAXIMUM_IMPACT leaves the first at 3 and makes the second 5. VICIOUS
    /// needs a calculated hit, and so does nothing when it acts earlier. Exposed from B_KNIVES_5
    /// after the loop stays on the enemy, but the "2 more" is missing.
    /// </summary>
    [Theory]
    [InlineData("VICIOUS", EffectTiming.HitLoopAfterDamageCalculation, "4 3")]
    [InlineData("VICIOUS+", EffectTiming.HitLoopAfterDamageCalculation, "6 3")]
    [InlineData("VICIOUS", EffectTiming.HitLoopBeforeDamageCalculation, "3 3")]
    [InlineData("MAXIMUM_IMPACT", EffectTiming.HitLoopAfterDamageCalculation, "3 5")]
    [InlineData("B_KNIVES_5", EffectTiming.AfterHitLoop, "3 3, Exposed")]
    public void The_moment_decides_which_hits_change(string ability, EffectTiming timing, string expected) =>
        Assert.Equal(expected, _stage.Describe(Use(ability, timing)));

    /// <summary>Halves go to the even neighbour.</summary>
    [Theory]
    [InlineData(10, 2, 9)]
    [InlineData(14, 4, 13)]
    [InlineData(15, 4, 13)]
    [InlineData(25, 6, 23)]
    public void Shares_of_the_enemys_health_are_rounded(int health, int sunburst, int left)
    {
        (_stage.Enemy.Health, _stage.Enemy.StartingHealth) = (health, health);
        // A quarter of the health: 2.5 of 10 becomes 2, 3.5 of 14 becomes 4, and 6.25 of 25
        // becomes 6.
        Assert.Equal(sunburst, Use("B_SUNBURST").DamageFromWeaponAbilityPartB);
        // The enemy still has its full health, because an attack returns its damage without taking
        // it from the enemy. B_GAUNTLET_5 does take a tenth directly: 1.5 of 15 becomes 2 and
        // leaves 13, 2.5 of 25 becomes 2 and leaves 23.
        Use("B_GAUNTLET_5");
        Assert.Equal((left, left), (_stage.Enemy.Health, _stage.Enemy.StartingHealth));
    }

    [Fact]
    public void A_blow_that_everybody_hears_hurts_the_others()
    {
        SerializedEnemy other = _stage.AddEnemy(1, 9), host = _stage.AddEnemy(9, 9);
        host.IsUnkillableByManualDefeat = true;
        Use("RESOUNDING", EffectTiming.AfterHitLoop);
        // The loss of 2 is taken at once and does not stop at zero, so 1 becomes -1. The attacked
        // enemy keeps its 20, and the one that is marked as unkillable keeps its 9.
        Assert.Equal((20, -1, 9), (_stage.Enemy.Health, other.Health, host.Health));
    }

    [Fact]
    public void Defence_can_be_taken_away_once_or_for_good()
    {
        // The defence is rolled from 0 to this value, so one that counted would hardly let the
        // whole damage of 6 through. A NetDamage of 6 therefore shows that it was off.
        _stage.Enemy.Defense = 1000;
        Assert.Equal(6, Use("PIERCING_SPIRAL", EffectTiming.AfterHitLoop).NetDamage);
        // The plain form leaves no disabled attacks behind, so it worked for this attack only.
        Assert.Equal(0, _stage.Enemy.DefenseDisableCount);
        Assert.Equal(6, Use("PIERCING_SPIRAL+", EffectTiming.AfterHitLoop).NetDamage);
        // With the ability gone, the third attack can do its full 6 only because the better form
        // has changed the enemy for good.
        _stage.PartB.Ability = null;
        Assert.Equal(6, _stage.Attack(2).NetDamage);
    }

    /// <summary>
    /// The enemy stays as the constructor of the stage leaves it, alone and with no weakness,
    /// condition or defence set, so these abilities find nothing to act on.
    /// </summary>
    [Theory]
    [InlineData("RECOMPENSE")]
    [InlineData("B_DRAGONSBANE")]
    [InlineData("PRACTICED_PRECISION")]
    [InlineData("EQUITY")]              // for the wounded
    [InlineData("UNDERTAKER_HL")]       // against enemies with a condition
    [InlineData("B_DUAL_BLADES_5")]     // with others beside the enemy
    [InlineData("RESOUNDING")]
    [InlineData("C_BOW_5")]             // against defence
    public void What_changes_nothing_is_not_announced(string ability) => Assert.Empty(Use(ability).AppliedWeaponAbilities);

    [Theory]
    [InlineData("B_WARHAMMER_4", EffectTiming.None)]
    [InlineData("PIERCING_SPIRAL+", EffectTiming.AfterHitLoop)]
    public void Less_defence_is_announced_for_an_enemy_that_has_some_even_if_it_is_off_now(string ability, EffectTiming timing)
    {
        Assert.Empty(Use(ability, timing).AppliedWeaponAbilities);
        (_stage.Enemy.Defense, _stage.Enemy.DefenseDisableCount) = (1, 2);
        // A disable count of 2 switches the defence off for this attack, but its value of 1 is
        // enough for the ability to be announced.
        Assert.Single(Use(ability, timing).AppliedWeaponAbilities);
    }

    [Fact]
    public void A_weakness_is_announced_while_the_players_do_not_know_it()
    {
        // The weapon does Slash, so an ordinary attack would not reveal a weakness to Crush. The
        // first COMPROMISE does, and is announced for it.
        _stage.MakeWeak(DamageTraits.Crush);
        Assert.Single(Use("COMPROMISE").AppliedWeaponAbilities);
        Assert.Empty(AttackDiscoveries.FindHiddenWeaknesses(_stage.Enemy));
        // The same enemy is attacked again. Its weakness to Crush is known by now, so neither
        // ability has any news.
        foreach (string ability in (string[])["COMPROMISE", "B_WAND_5"]) Assert.Empty(Use(ability).AppliedWeaponAbilities);

        // C_WARHAMMER_4 makes the enemy weak to Slash, which it was not before, so there is
        // something to announce again.
        _stage.PartC.Ability = AttackStage.Ability("C_WARHAMMER_4", EffectTiming.HitLoopBeforeDamageCalculation);
        Assert.Equal(2, Use("RESONATOR_QV").AppliedWeaponAbilities.Count);
    }

    [Fact]
    public void A_resonator_makes_the_other_ability_act_twice()
    {
        // Part C must be filled separately, as Use puts the resonator in part B and leaves C
        // alone. MAXIMUM_IMPACT adds 2 each time it acts: 3 + 2 + 2 = 7.
        _stage.PartC.Ability = AttackStage.Ability("MAXIMUM_IMPACT", EffectTiming.HitLoopBeforeDamageCalculation);
        Assert.Equal("7 7", _stage.Describe(Use("RESONATOR_QV")));

        _stage.PartC.Ability = AttackStage.Ability("GREED", EffectTiming.None);
        // GREED does not show in the numbers of the attack. What can be checked is what the attack
        // writes to the tree variables: both ids, and that part C triggers a second time.
        Use("RESONATOR_QV");
        Assert.Equal(
            ("WEAPON_ABILITY_RESONATOR_QV", "WEAPON_ABILITY_GREED", true),
            (Variable<string>("Secondary Ability B"), Variable<string>("Secondary Ability C"),
                Variable<bool>("Secondary Ability C Second Trigger")));
    }

    [Theory]
    [InlineData(0.5f, EnemyTypes.Wolf, "", 0.5f)]
    [InlineData(0.5f, EnemyTypes.Wolf, "ManaWeave", 0.55f)]
    [InlineData(0.5f, EnemyTypes.Specter, "ManaWeave", 0.275f)]
    public void Chances_depend_on_the_enemy(float chance, EnemyTypes type, string trinket, float expected)
    {
        _stage.EnemyModel.Type = type;
        _stage.Hero.EquippedTrinketId = trinket;
        // ManaWeave multiplies the chance by 1.1 and a Specter halves it, so 0.5 becomes 0.55 and
        // then 0.275.
        _stage.PartB.Ability = AttackStage.Ability("IMPEDE", EffectTiming.AfterDefenseCalculation, chance);
        for (int i = 0; i < 300; i++)
        {
            // Looks at the next draw and puts the generator back, so that the attack draws the
            // same number and must decide alike. The state moves on with every attack, which gives
            // the loop different draws on both sides of the limit.
            RandomState start = RandomGenerator.Rules.State;
            bool isLucky = RandomGenerator.Rules.Float(0, 1) < expected;
            RandomGenerator.Rules.State = start;
            Assert.Equal(isLucky, _stage.Attack(1).AppliedWeaponAbilities.Count == 1);
        }
    }

    [Fact]
    public void Players_can_say_that_an_ability_happens_but_not_without_a_hit()
    {
        _stage.Enemy.DefenseKeyOverride = "ENEMY_DEFEND_SPECTER_RUNEMARKED";
        // This defence key keeps the ability from happening, although its chance is 1.
        Assert.Empty(Use("IMPEDE").AppliedWeaponAbilities);
        var toggle = LayoutRect.Create("toggle").Object.Add<Toggle>();
        toggle.IsOn = true;
        // Attack hands this same dialog to the algorithm, so the toggle that is on overrules the
        // defence key in the next attack.
        UIGame.Instance.HeroAttackDialog.ToggleAbilities = [new UIToggle { ToggleElement = toggle }];
        Assert.Single(Use("IMPEDE").AppliedWeaponAbilities);
        // Part B still has IMPEDE and the toggle is still on, so only the missing hits hold the
        // ability back.
        Assert.Empty(_stage.Attack(0).AppliedWeaponAbilities);
    }

    /// <summary>
    /// An ability is looked up by its exact id, with upper case and plus signs. B_FEAR exists, but
    /// that does not make B_FEAR+ known. The attack goes on and leaves a complaint instead of
    /// throwing.
    /// </summary>
    [Theory]
    [InlineData("B_FEAR+")]
    [InlineData("SNAG++")]
    [InlineData("snag")]
    public void An_ability_that_nobody_knows_is_reported(string ability)
    {
        Use(ability);
        Assert.Contains($"Weapon ability 'WEAPON_ABILITY_{ability}' not found.", _stage.Complaints);
    }

    private HeroAttackData Use(
        string ability, EffectTiming timing = EffectTiming.HitLoopBeforeDamageCalculation, EnemyConditions conditions = 0)
    {
        // RECOMPENSE goes to part C although its name has no prefix; whatever else lacks "C_" goes
        // to part B. The ability stays on its part after the attack, so a later call can meet one
        // from an earlier call on the other part.
        bool isOfPartC = ability.StartsWith("C_") || ability.StartsWith("RECOMPENSE");
        (isOfPartC ? _stage.PartC : _stage.PartB).Ability = AttackStage.Ability(ability, timing);
        return _stage.Attack(2, conditions);
    }

    /// <summary>
    /// The cast holds because the stage creates its variables as a BlackboardSource.
    /// </summary>
    private T? Variable<T>(string name) => ((BlackboardSource)_stage.TreeVariables).GetValue<T>(name);
}
