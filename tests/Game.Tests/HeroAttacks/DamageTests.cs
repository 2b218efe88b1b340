/*
 * Checks the arithmetic of an attack step by step: traits, the Exposed bonus, the rolled defence
 * and the excess damage, and then what the players learn about the enemy. The tests change part A,
 * the hero or the enemy, call Attack and read the fields of its result. Where chance decides, a
 * test saves the state of the generator and draws again by itself, so the number and order of
 * draws are fixed here as well.
 */
using static Orvik.Qelm.DamageTraits;

namespace Rendmark.Game.Tests.HeroAttacks;

/// <summary>From the hits that players roll to the health that the enemy loses.</summary>
public sealed class DamageTests : IDisposable
{
    private readonly AttackStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(0, "", "", 0, "")]
    [InlineData(2, "", "", 0, "3 3")]
    [InlineData(2, "Slash", "", 0, "4 4")]
    [InlineData(2, "Slash Pierce", "Crush", 0, "4 4")]          // only what the weapon does counts
    [InlineData(1, "Slash", "Slash Slash Slash", 0, "3")]        // a resistance counts once for each trait of the weapon
    [InlineData(2, "", "Slash", 1, "3 3")]
    public void Each_hit_counts_weaknesses_and_resistances(int hits, string weakTo, string resists, int heroBonus, string expected)
    {
        // A weakness adds 1 to each hit and a resistance takes 1 away. Weak to Slash with three
        // resistances to it gives 3 + 1 - 1 = 3, as the weapon has the trait once; a hero bonus of
        // 1 and one resistance also give 3.
        _stage.EnemyModel.WeaknessesAndResistances =
        [
            .. Read(weakTo).Select(trait => new AppliedDamageTrait(EnemyTraitType.Weakness, trait)),
            .. Read(resists).Select(trait => new AppliedDamageTrait(EnemyTraitType.Resistance, trait)),
        ];
        _stage.Hero.DamageBonus = heroBonus;
        HeroAttackData attack = _stage.Attack(hits);
        Assert.Equal(expected, string.Join(" ", attack.HitsResults));
        // There is no defence and no Exposed here, so nothing may come between the sum of the hits
        // and the net damage.
        Assert.Equal(attack.HitsResults.Sum(), attack.NetDamage);
        Assert.Equal((attack.NetDamage, hits), (attack.ThreatGenerated, attack.HitCount));
    }

    [Fact]
    public void A_hit_never_heals()
    {
        // Each hit would be 3 + 1 - 5 = -1 and is held at 0.
        _stage.PartA.Traits = [Slash, Slash, Slash, Slash, Slash, Pierce];
        _stage.EnemyModel.WeaknessesAndResistances = [new(EnemyTraitType.Weakness, Pierce), new(EnemyTraitType.Resistance, Slash)];
        HeroAttackData attack = _stage.Attack(2);
        Assert.Equal([0, 0], attack.HitsResults);
        // The totals are not cut with the hits: two hits give 2 times 1 from the weakness and 2
        // times 5 from the resistance.
        Assert.Equal((2, 10), (attack.TotalDamageFromWeakness, attack.TotalDefenseFromResistance));
    }

    [Theory]
    [InlineData(10, 12)]
    [InlineData(11, 14)]
    [InlineData(0, 0)]
    public void An_exposed_enemy_takes_a_fifth_more_rounded_up(int damage, int total)
    {
        _stage.PartA.Damage = damage;
        // Exposed counts in the very attack that brings it, and stays on the enemy. A fifth of 11
        // is 2.2, which becomes 3 and makes 14.
        Assert.Equal(total, _stage.Attack(1, EnemyConditions.Exposed).TotalDamage);
        Assert.True(_stage.Enemy.IsExposed);
    }

    [Theory]
    [InlineData(3, 0, 0, DifficultySetting.Standard, 3)]
    [InlineData(3, -2, 1, DifficultySetting.Standard, 2)]
    [InlineData(3, 0, 0, DifficultySetting.Warfare, 6)]
    [InlineData(1, -4, 0, DifficultySetting.Warfare, 0)]
    public void Defence_is_rolled_up_to_its_value(int defense, int temporary, int round, DifficultySetting difficulty, int highest)
    {
        (_stage.Enemy.Defense, _stage.Enemy.TemporaryDefense, _stage.Enemy.TemporaryRoundDefense) = (defense, temporary, round);
        _stage.Game.GameDifficulty = difficulty;
        // Both states are kept so that the roll can be repeated below and compared with what the
        // attack did.
        RandomState start = RandomGenerator.Rules.State;
        HeroAttackData attack = _stage.Attack(1);
        RandomState after = RandomGenerator.Rules.State;

        RandomGenerator.Rules.State = start;
        // The upper bound of Int is exclusive, hence the 1 more. The limit is the sum of the three
        // values, doubled for Warfare: 3 - 2 + 1 = 2, or 2 times 3 = 6. A sum below zero counts as
        // 0, and then no number may be drawn at all, which the next line checks.
        Assert.Equal(highest == 0 ? 0 : RandomGenerator.Rules.Int(0, highest + 1), attack.TotalDefense);
        Assert.Equal(RandomGenerator.Rules.State, after);
        Assert.Equal(Math.Max(0, 3 - attack.TotalDefense), attack.NetDamage);
    }

    [Fact]
    public void A_disabled_defence_comes_back_for_the_next_attack()
    {
        (_stage.Enemy.Defense, _stage.Enemy.DefenseDisableCount) = (1000, 1);
        Assert.Equal(0, _stage.Attack(1).TotalDefense);
        // The first attack has used up the count of 1. The seed is fixed, so this roll between 0
        // and 1000 is the same in every run.
        Assert.NotEqual(0, _stage.Attack(1).TotalDefense);
    }

    [Fact]
    public void The_mark_of_the_zealots_turns_blades_away()
    {
        _stage.Enemy.DefenseKeyOverride = "ENEMY_DEFEND_ZEALOT_RUNE";
        HeroAttackData blade = _stage.Attack(2);
        // The hits keep their damage in the total; only the net damage is gone. With Crush instead
        // of Slash the same enemy takes all 6.
        Assert.Equal((6, 0), (blade.TotalDamage, blade.NetDamage));
        _stage.PartA.Traits = [Crush];
        Assert.Equal(6, _stage.Attack(2).NetDamage);
    }

    [Theory]
    [InlineData(5, 3)]
    [InlineData(7, 1)]
    [InlineData(1, 4)]     // no more than weaknesses have added
    [InlineData(9, 0)]
    public void Damage_beyond_the_enemys_end_counts_as_far_as_weaknesses_did_it(int health, int excess)
    {
        _stage.MakeWeak(Slash);
        _stage.PartA.Damage = 1;
        _stage.Enemy.Health = health;
        // Four hits of 1 + 1 make 8, of which 4 come from the weakness. Health 5 leaves 3 too
        // much; health 1 leaves 7, held at 4; health 9 leaves nothing.
        Assert.Equal(excess, _stage.Attack(4).ExcessDamageFromWeakness);
    }

    [Fact]
    public void Players_find_out_what_their_weapon_has_met()
    {
        _stage.MakeWeak(Crush, Slash, Pierce);
        _stage.Enemy.AddTemporaryResistance(Slash);
        // No hit is needed for this; the attempt with the weapon is enough.
        _stage.Attack(0);
        // Counted from zero, Slash is entry 1 of the weaknesses, and as the resistance that
        // follows them it is entry 3. These are the two bits that are set.
        Assert.Equal(0b1010, _stage.Game.GetEnemyVulnerabilityFlags(_stage.EnemyModel.Id));
    }

    [Fact]
    public void What_met_nothing_is_ruled_out_until_the_enemy_gains_it()
    {
        _stage.MakeWeak(Crush, Pierce);
        _stage.PartA.Traits = [Slash, Pierce, Cindra];
        _stage.Attack(1);
        // The second attack must not list the same traits again.
        _stage.Attack(1);
        // Pierce has met its weakness, and Crush was never tried, so neither is ruled out.
        Assert.Equal([Slash, Cindra], AttackDiscoveries.FindRuledOut(_stage.Enemy));
        _stage.Enemy.AddTemporaryWeakness(Slash);
        Assert.Equal([Cindra], AttackDiscoveries.FindRuledOut(_stage.Enemy));
        // Another enemy with its own model starts without such knowledge.
        Assert.Empty(AttackDiscoveries.FindRuledOut(_stage.AddEnemy(1, 1)));
    }

    /// <summary>A step back restores the generator, and the attack that is entered again must find the same numbers.</summary>
    [Fact]
    public void Every_draw_has_its_place()
    {
        _stage.PartB.Ability = AttackStage.Ability("FIRM_GRIP", EffectTiming.HitLoopBeforeDamageCalculation);
        // A chance of 0 keeps GREED from acting, but its number is drawn nevertheless and so
        // belongs to the sequence.
        _stage.PartC.Ability = AttackStage.Ability("GREED", EffectTiming.None, chance: 0);
        _stage.Hero.EquippedTrinketId = "StormboundPendant+";
        (_stage.Enemy.Defense, _stage.Enemy.Health, _stage.Enemy.StartingHealth) = (5, 99, 99);
        (_stage.EnemyModel.IsVillain, _stage.EnemyModel.DefendSound) = (true, new SoundEvent("Never"));

        RandomState start = RandomGenerator.Rules.State;
        HeroAttackData attack = _stage.Attack(1);
        RandomState after = RandomGenerator.Rules.State;

        RandomGenerator rules = RandomGenerator.Rules;
        rules.State = start;
        // One draw for the chance of each of the two abilities, although 1 and 0 leave nothing
        // open.
        rules.Float(0, 1);
        rules.Float(0, 1);
        // The calls run from left to right, and this order is what the test holds: the grip adds 1
        // or 2, the pendant makes a hit of 1 to 9, and the defence is 0 to 5.
        int grip = rules.Int(1, 3), pendant = rules.Int(1, 10), defense = rules.Int(0, 6);
        // The value is not compared, but without this draw the final state would differ.
        rules.Int(0, 5);
        Assert.Equal([3 + grip, pendant], attack.HitsResults);
        Assert.Equal((defense, after), (attack.TotalDefense, rules.State));
    }

    /// <summary>
    /// Without RemoveEmptyEntries an empty text would give one empty entry, which Enum.Parse
    /// rejects.
    /// </summary>
    private static IEnumerable<DamageTraits> Read(string traits) =>
        traits.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<DamageTraits>);
}
