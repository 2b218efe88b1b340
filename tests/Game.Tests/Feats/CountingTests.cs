/*
 * Checks the conditions a feat can have, a few at a time. A test sets Feat.Timing, which picks the
 * event that may count, and switches on the conditions it is about. It then plays attacks,
 * defeats, uses and round ends through FeatStage and compares the count. The expected numbers stay
 * at or below the goal of 4, where counting stops.
 */
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.Feats;

/// <summary>Ostra at a feat with the goal 4, whose rule each test makes.</summary>
public sealed class CountingTests : IDisposable
{
    private readonly FeatStage _stage = new(new TestCampaign(), "FEAT_OSTRA_1");

    private FeatModel Feat => _stage.Feat;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_feat_stops_at_its_goal_and_is_completed_once_when_everything_has_ended()
    {
        (Feat.Timing, Feat.GoalIsTotalDamage.Enable) = (FeatTiming.PostHeroAttack, true);
        // Damage of 3, 9 and 9 makes 21, but the count is held at the goal of 4. Reaching the goal
        // doesn't complete the feat yet.
        _stage.Attack(damage: 3);
        _stage.Game.Initialize();
        _stage.Attack(damage: 9);
        _stage.Attack(damage: 9);
        Assert.Equal((4, false), (_stage.Count, _stage.Feats.IsComplete(Feat)));

        // Completion waits for the process stack to run empty. Raising the event twice shows that
        // the feat is listed once.
        for (int i = 0; i < 2; i++) PersistentGameObject.Instance.ProcessStack.ProcessStackEmpty!.Invoke();
        Assert.Equal(["FEAT_OSTRA_1"], _stage.Game.RealCompletedFeats);
        Assert.True(_stage.Feats.TryGetProgress("FEAT_OSTRA_1", out _));
    }

    [Fact]
    public void A_streak_counts_from_its_last_round_on_and_breaks_with_an_idle_one()
    {
        (Feat.Timing, Feat.ForAmountOfRounds) = (FeatTiming.EnemyDefeat, new FeatModel.IntParam(true, 3));
        // With a streak of 3, rounds one and two give nothing, round three gives 1 and round four
        // gives 2. Two defeats in one round count as one.
        foreach (int expected in new[] { 0, 0, 1, 2 })
        {
            _stage.Defeat(0).Defeat(1);
            Assert.Equal(expected, _stage.Count);
            _stage.EndRound();
        }
        // This ends a round without a defeat, which breaks the streak. The next defeat is the
        // first of a new streak, so it adds nothing, while the 2 already earned stay.
        _stage.EndRound().Defeat(0);
        Assert.Equal(2, _stage.Count);
    }

    [Fact]
    public void A_round_can_ask_for_a_certain_number()
    {
        (Feat.Timing, Feat.AmountOfTimeDuringRound) = (FeatTiming.AfterAttackOrInteract, new FeatModel.IntParam(true, 2));
        _stage.Attack();
        Assert.Equal(0, _stage.Count);
        // Attack and use share one number: the use is the second action and gives the point, and
        // the third action gives no other.
        _stage.Use(InteractableType.Chest).Attack();
        Assert.Equal(1, _stage.Count);
        // The end of the round sets the number back to 0, so a single attack falls short of 2
        // again.
        _stage.EndRound().Attack();
        Assert.Equal(1, _stage.Count);
    }

    [Theory]
    [InlineData(true, 2)]      // the second blow with this weapon on the same enemy
    [InlineData(false, 3)]     // the second enemy that this weapon hits
    public void The_rounds_own_records_count_with_the_attack(bool same, int attacks)
    {
        (Feat.Timing, Feat.AmountOfTimeDuringRound) = (FeatTiming.PostHeroAttackPostRegister, new FeatModel.IntParam(true, 2));
        // The chosen timing comes after FeatStage.Attack has recorded the blow, so the current
        // attack is among those compared.
        Feat.SameEnemy = new FeatModel.SwitchParam(true, same);
        int needed = 0;
        foreach (int enemy in new[] { 0, 0, 1 })
        {
            // Stops at the first point, so needed holds the number of attacks it took: 2 for blows
            // on enemies 0 and 0, 3 when enemy 1 must follow.
            if (_stage.Count > 0) break;
            _stage.Attack(enemy);
            needed++;
        }
        Assert.Equal((attacks, 1), (needed, _stage.Count));
    }

    [Theory]
    [InlineData(true, false, false, 1)]
    [InlineData(true, true, false, 0)]
    [InlineData(true, false, true, 1)]
    [InlineData(false, false, false, 0)]
    public void A_fire_that_was_put_out_counts_as_removed(bool wasOnFire, bool isOnFire, bool isGone, int count)
    {
        Feat.Timing = FeatTiming.TokenInteraction;
        (Feat.InteractableType, Feat.RequireObjectRemove.Enable) = (new FeatModel.InteractableParam(true, InteractableType.Fire), true);
        // A chest is used although the rule names Fire, since the flame on it is what has to go.
        // The chest may stay, as in the first case, or vanish, as in the third; it must have
        // burned before and not burn now.
        _stage.Use(InteractableType.Chest, wasOnFire: wasOnFire, isOnFire: isOnFire, isGone: isGone);
        Assert.Equal(count, _stage.Count);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void Things_can_be_new_or_known(bool isNew, int count)
    {
        (Feat.Timing, Feat.FirstTimeInteracted) = (FeatTiming.TokenInteraction, new FeatModel.SwitchParam(true, isNew));
        // The three uses share one guid and are recorded after they are counted, so the first is
        // new and the other two are known.
        for (int i = 0; i < 3; i++) _stage.Use(InteractableType.Chest);
        Assert.Equal(count, _stage.Count);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_wound_is_at_least_or_exactly_as_bad(bool exactly, int count)
    {
        (Feat.Timing, Feat.HeroInjured) = (FeatTiming.EndOfRound, new FeatModel.HeroInjuryParam(true, HeroHealth.MinorInjury, exactly));
        // The first round ends before the wound and adds nothing. A major injury then meets "at
        // least minor" but not "exactly minor".
        _stage.EndRound();
        _stage.Hero.HealthState = HeroHealth.MajorInjury;
        _stage.EndRound();
        Assert.Equal(count, _stage.Count);
    }

    [Fact]
    public void A_death_by_affliction_has_no_hero()
    {
        (Feat.Timing, Feat.DiedFromAffliction) = (FeatTiming.EnemyDefeat, new FeatModel.SwitchParam(true, true));
        _stage.Defeat(0);
        // The defeat by the hero before this one doesn't count; the one by affliction does, with
        // null as its hero.
        _stage.Defeat(0, null, byAffliction: true);
        Assert.Equal(1, _stage.Count);
        Feat.DamagedEnemy = new FeatModel.SwitchParam(true, true);
        _stage.Defeat(0, null, byAffliction: true);
        Feat.DamagedEnemy.Reset();
        // Even a condition that asks for a hero who did not attack fails when there is no hero.
        // DamagedEnemy was reset first, so that this condition is tested alone.
        Feat.HeroAttackedThisRound = new FeatModel.SwitchParam(true, false);
        _stage.Defeat(0, null, byAffliction: true);
        Assert.Equal(1, _stage.Count);
    }

    [Theory]
    [InlineData(false, true, 1)]
    [InlineData(false, false, 0)]
    [InlineData(true, false, 2)]
    public void Treasure_counts_for_who_receives_it(bool anyHero, bool isReceiver, int count)
    {
        (Feat.Timing, Feat.AnyHero) = (FeatTiming.ItemGain, new FeatModel.SwitchParam(anyHero, true));
        // The first gain names no receiver. It counts when any hero will do, which makes 2 in the
        // last case, and otherwise just the gain of the feat's own hero counts.
        _stage.Gain(ItemType.Material).Gain(ItemType.Material, isReceiver ? _stage.Hero : _stage.Friend);
        Assert.Equal(count, _stage.Count);
    }

    [Fact]
    public void Heroes_who_stay_at_home_make_no_progress()
    {
        Feat.Timing = FeatTiming.EndOfRound;
        // From here on Hero means the friend, because it reads place 0 of the active players.
        _stage.Game.ActivePlayers.Remove(_stage.Hero);
        _stage.EndRound();
        Assert.Equal(0, _stage.Count);
    }
}
