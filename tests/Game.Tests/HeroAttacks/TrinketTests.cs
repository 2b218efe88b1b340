/*
 * Checks what trinkets do to an attack: extra damage, added traits, curses, a friend's strike,
 * found weaknesses and limited uses. Tests set up one AttackStage, put a trinket on a hero by its
 * id, call Attack with a number of hits and read the HeroAttackData that comes back. State on the
 * stage carries over from one attack to the next within a test, so the order of attacks and of
 * entries in FeatsData matters.
 */
namespace Rendmark.Game.Tests.HeroAttacks;

/// <summary>What the heroes wear.</summary>
public sealed class TrinketTests : IDisposable
{
    private readonly AttackStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Two hits are asked for, and a plain hit does 3 here, as the pendant test shows. "4 4" is
    /// therefore one more on each hit, while "3 3 3" and "3 3 5" mean that the bracers have added a
    /// third hit.
    /// </summary>
    [Theory]
    [InlineData("ManaWeave", "3 3", "")]
    [InlineData("ManaWeave+", "4 4", "Brinel")]
    [InlineData("IronboundRune+", "4 4", "Clodar")]
    [InlineData("WandersStone+", "4 4", "Zephyl")]
    [InlineData("PrescientCharm+", "4 4", "Kairel")]
    [InlineData("CrackedMirror+", "4 4", "Helcor")]
    [InlineData("BoltOfBlood+", "4 4", "Zoelan")]
    [InlineData("WarRune", "4 4", "")]
    [InlineData("WarRune+", "5 5", "")]
    [InlineData("BloodthirstyBracers", "3 3 3", "")]
    [InlineData("BloodthirstyBracers+", "3 3 5", "")]
    public void Trinkets_add_damage(string trinket, string hits, string traits)
    {
        _stage.Hero.EquippedTrinketId = trinket;
        HeroAttackData attack = _stage.Attack(2);
        Assert.Equal((hits, traits), (string.Join(" ", attack.HitsResults), string.Join(" ", attack.TemporaryDamageTraits)));
    }

    /// <summary>
    /// Another enemy with 19 health leaves the rune its bonus, 3 + 1 = 4. At 20 the bonus is gone
    /// and the hit falls back to 3.
    /// </summary>
    [Theory]
    [InlineData(19, 4)]
    [InlineData(20, 3)]
    public void The_war_rune_wants_the_strongest_enemy(int healthOfOther, int hit)
    {
        _stage.AddEnemy(healthOfOther, 99);
        _stage.Hero.EquippedTrinketId = "WarRune";
        Assert.Equal([hit], _stage.Attack(1).HitsResults);
    }

    [Fact]
    public void A_mirror_curses_whom_nobody_has_attacked_this_round()
    {
        _stage.Hero.EquippedTrinketId = "CrackedMirror";
        // Immunity to all but Doomed leaves the mirror one condition to give, so the result can be
        // asserted.
        _stage.EnemyModel.ImmuneTo = ~EnemyConditions.Doomed;
        _stage.Attack(1);
        Assert.True(_stage.Enemy.IsDoomed);
        // The curse is lifted first, so that the last assertion sees only what the second attack
        // does. Another hero's entry in FeatsData is what now keeps the mirror quiet.
        _stage.Enemy.IsDoomed = false;
        _stage.Game.FeatsData.AddEnemyAttackedByHero("HERO_PELLAM", "WAND", _stage.Enemy.GUID);
        _stage.Attack(1);
        Assert.False(_stage.Enemy.IsDoomed);
    }

    [Fact]
    public void A_friends_pendant_strikes_once_a_round_for_each_enemy()
    {
        // The second hero wears the pendant, not the attacker. Its damage varies from 1 to 7, so
        // the range is checked first and the value is then reused to compare the list of hits.
        _stage.Game.ActivePlayers[1].EquippedTrinketId = "StormboundPendant+";
        HeroAttackData attack = _stage.Attack(1);
        Assert.InRange(attack.StormBoundPendantDamage, 1, 7);
        Assert.Equal([3, attack.StormBoundPendantDamage], attack.HitsResults);
        _stage.Game.FeatsData.AddEnemyAttackedByHero("HERO_OSTRA", "HAMMER", _stage.Enemy.GUID);
        Assert.Equal([3], _stage.Attack(1).HitsResults);
    }

    [Fact]
    public void The_nail_finds_a_new_kind_of_damage_and_a_weakness()
    {
        _stage.Hero.EquippedTrinketId = "RustedNail";
        _stage.MakeWeak(DamageTraits.Unknown);
        HeroAttackData attack = _stage.Attack(1);
        Assert.NotEqual(DamageTraits.Slash, attack.DrawnTrait);
        Assert.Equal(attack.DrawnTrait, Assert.Single(attack.TemporaryDamageTraits));
        Assert.Equal(1, _stage.Game.GetEnemyVulnerabilityFlags(_stage.EnemyModel.Id));
        // The second attack runs inside this assertion, after the flags have been read. It reveals
        // nothing, since the first attack has already found the only weakness.
        Assert.Equal((true, false), (attack.HasTrinketRevealed, _stage.Attack(1).HasTrinketRevealed));
    }

    [Fact]
    public void A_weakness_that_an_attack_has_added_needs_no_finding()
    {
        _stage.MakeWeak(DamageTraits.Unknown);
        _stage.Enemy.AddTemporaryWeakness(DamageTraits.Crush);
        // Only index 0, the enemy's own unknown weakness, counts as hidden; the temporary Crush is
        // not listed.
        Assert.Equal([0], AttackDiscoveries.FindHiddenWeaknesses(_stage.Enemy));
    }

    [Fact]
    public void Shadow_bracers_help_three_times_in_each_encounter_and_a_step_back_costs_none()
    {
        _stage.Hero.EquippedTrinketId = "ShadowBracers";
        _stage.BeginNextEncounter();
        int[] bonuses = [Bonus(), Bonus()];
        // The save is taken after two of the three uses. The third is spent, the save is loaded,
        // and the third is there again: 7, 7, then 7 and at last 0.
        string before = _stage.Game.Serialize(prettyPrint: false);
        Assert.Equal(7, Bonus());
        Assert.False(HeroAttackAlgorithm.IsShadowBracerActive(_stage.Hero));
        _stage.Game.Deserialize(before);
        // Later attacks must hit the enemy that is in the restored game, so the stage is pointed
        // at it again.
        _stage.Enemy = _stage.Game.Enemies[0];
        Assert.Equal([7, 7, 7, 0], [.. bonuses, Bonus(), Bonus()]);

        // A reset for resuming doesn't refill the bracers; only the next encounter does.
        HeroAttackAlgorithm.ResetAttackAlgorithm(isResuming: true);
        Assert.Equal(0, Bonus());
        _stage.BeginNextEncounter();
        Assert.True(HeroAttackAlgorithm.IsShadowBracerActive(_stage.Hero));
        Assert.Equal(7, Bonus());

        // No hits, so the total shows the trinket's share alone.
        int Bonus() => _stage.Attack(0).TrinketExtraDamageOnTotal;
    }
}
