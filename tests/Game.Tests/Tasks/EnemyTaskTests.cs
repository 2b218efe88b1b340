/*
 * Runs single actions on one enemy and checks its fields, the returned variable or the complaints.
 * A test sets up _stage.Enemy directly, passes XML to Do, which runs it as an action node with
 * "{EnemyGUID}" naming that enemy, and then looks at the same object. xUnit creates the class anew
 * for each case, so the stage starts fresh, while RandomGenerator.Rules is static and is compared
 * only before and after a single action.
 */
using static Orvik.Qelm.SerializedEnemy;

namespace Rendmark.Game.Tests.Tasks;

/// <summary>What content can do to one enemy.</summary>
public sealed class EnemyTaskTests : IDisposable
{
    private readonly TaskStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Health starts at 5 and the immunities at Exposed, which is bit 16. Halving 5 gives 2, or 3
    /// when rounded up, and dividing by 0 gives 0. Setting 500 ends at the upper limit of 6, and an
    /// unset variable as value leaves 5 alone. For the immunities Multiply is ignored and the bits
    /// are joined: 16 | 2 is 18, where multiplying would give 32.
    /// </summary>
    [Theory]
    [InlineData("""field="Health" operation="Divide" value="2" """, IntFields.Health, 2)]
    [InlineData("""field="Health" operation="Divide" value="2" roundUpValue="true" """, IntFields.Health, 3)]
    [InlineData("""field="Health" operation="Divide" value="0" """, IntFields.Health, 0)]
    [InlineData("""field="Health" value="500" """, IntFields.Health, 6)]
    [InlineData("""field="Defense" operation="Subtract" value="3" """, IntFields.Defense, 0)]
    // A set of conditions takes the bit operation, whatever the other says.
    [InlineData("""field="ConditionImmunities" operation="Multiply" value="2" """, IntFields.ConditionImmunities, 18)]
    [InlineData("""field="ConditionImmunities" binaryOperation="AndNot" value="16" """, IntFields.ConditionImmunities, 0)]
    [InlineData("""field="Health" value="{}" """, IntFields.Health, 5)]
    public void Numbers_change_by_the_chosen_operation(string change, IntFields field, int expected)
    {
        (_stage.Enemy.Health, _stage.Enemy.ConditionImmunities) = (5, EnemyConditions.Exposed);
        _stage.Do($$"""<SetEnemyIntField enemyGUID="{EnemyGUID}" {{change}}/>""");
        Assert.Equal(expected, GetIntField(_stage.Enemy, field));
    }

    [Theory]
    [InlineData("<SetEnemyTargetThreat enemyGUID='{EnemyGUID}' playerIndex='-1' value='3'/>")]
    [InlineData("<SetEnemyTargetRangeApprox enemyGUID='{EnemyGUID}' playerIndex='-1' value='Far'/>")]
    [InlineData("<GetEnemyTargetRangeApprox enemyGUID='{EnemyGUID}' playerIndex='-1' storeResult='{Range}'/>")]
    public void The_missing_hero_of_a_manual_defeat_holds_nothing_up(string task)
    {
        // The second action is the proof that the node went on: Do returns "on" only if the task
        // before it has finished in spite of the index -1.
        Assert.Equal("on", _stage.Do(task + "<SetVariable variable='{Result}' value='on'/>"));
        Assert.StartsWith("No hero at index -1", Assert.Single(_stage.Complaints));
    }

    [Fact]
    public void What_a_quest_has_put_in_place_of_a_text_can_be_taken_away()
    {
        _stage.Enemy.TempTargetOverride = "The piano";
        _stage.Do("""<SetEnemyStringField enemyGUID="{EnemyGUID}" field="TempTargetOverride" value=""/>""");
        Assert.Equal("", _stage.Enemy.TempTargetOverride);
        // This check names no enemy and so asks about the one the tree runs for, which Ask sets to
        // the enemy of the stage.
        Assert.True(_stage.Ask("""<CheckEnemyStringField field="TempTargetOverride" value=""/>"""));
    }

    [Fact]
    public void Somebody_who_is_not_there_is_reported_and_holds_nothing_up()
    {
        object? result =
            _stage.Do("""<SetEnemyIntField enemyGUID="nobody" value="1"/><SetVariable variable="{Result}" value="went on"/>""");
        Assert.Equal("went on", result);
        // The complaint has to name the task as well, so that a writer of content can find the
        // faulty step.
        Assert.Contains(_stage.Complaints, text => text.Contains("Enemy Entity not found in")
            && text.Contains("Task name: SetEnemyIntField"));
    }

    [Theory]
    [InlineData(EnemyConditions.Slowed, 2, 1)]
    [InlineData(EnemyConditions.Slowed | EnemyConditions.Dazed | EnemyConditions.Doomed, 2, 2)]
    public void Random_conditions_are_new_ones_that_the_enemy_can_have(EnemyConditions possible, int wanted, int given)
    {
        // 127 sets the seven lowest bits, so the enemy becomes immune to all of these conditions
        // but the possible ones. With only Slowed left, a wish for two can give just one.
        _stage.Enemy.ConditionImmunities = (EnemyConditions)127 & ~possible;
        _stage.Do($$"""<GiveEnemyRandomStatuses enemyGUID="{EnemyGUID}" numOfCondition="{{wanted}}"/>""");
        Assert.Equal(given, _stage.Enemy.GetConditionCount());
        // Masking with the possible conditions must change nothing, so no condition outside them
        // was given.
        Assert.Equal(_stage.Enemy.CurrentConditions, _stage.Enemy.CurrentConditions & possible);
    }

    [Fact]
    public void Doom_is_lifted_before_everything_else()
    {
        (_stage.Enemy.IsDoomed, _stage.Enemy.IsDazed, _stage.Enemy.HasDefended) = (true, true, true);
        _stage.Do("""<ResetEnemyConditions enemyGUID="{EnemyGUID}"/>""");
        // The first reset takes away Doomed and spares Dazed, yet it already clears HasDefended.
        // Only the second reset removes Dazed.
        Assert.Equal((EnemyConditions.Dazed, false), (_stage.Enemy.CurrentConditions, _stage.Enemy.HasDefended));
        _stage.Do("""<ResetEnemyConditions enemyGUID="{EnemyGUID}"/>""");
        Assert.Equal(0, _stage.Enemy.GetConditionCount());
    }

    /// <summary>
    /// The result is the index of the hero with the greater threat: 3 against 5 gives 1, and 9
    /// against 5 gives 0. Null stands for a tie, where either index will do.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 1, false)]
    [InlineData(9, 5, 0, false)]
    [InlineData(5, 5, null, true)]      // chance decides among equals, and only then
    public void The_greatest_threat_is_the_target(int first, int second, int? expected, bool draws)
    {
        (_stage.Enemy.ThreatValues[0], _stage.Enemy.ThreatValues[1]) = (first, second);
        var before = RandomGenerator.Rules.State;
        object? target = _stage.Do("""<GetEnemyTargetFromThreat enemyGUID="{EnemyGUID}" storeResult="{Result}"/>""");
        if (expected != null) Assert.Equal(expected, target);
        // A changed generator state shows that a random number was drawn. A clear winner must not
        // cost a draw, as that would shift the random results that follow.
        Assert.Equal(draws, !before.Equals(RandomGenerator.Rules.State));
    }

    [Fact]
    public void A_threat_never_falls_below_nothing()
    {
        _stage.Enemy.ThreatValues[1] = 3;
        // 3 minus 4 would be -1, but the threat stops at 0.
        _stage.Do("""<SetEnemyTargetThreat enemyGUID="{EnemyGUID}" playerIndex="1" operation="Subtract" value="4"/>""");
        Assert.Equal(0, _stage.Enemy.ThreatValues[1]);
    }

    [Fact]
    public void An_enemy_gains_every_weakness_once_and_then_no_more()
    {
        int count = Enum.GetValues<DamageTraits>().Length;
        // One round more than there are traits: as long as each draw picks a trait still missing,
        // the first rounds use them all up and only the last one complains.
        for (int i = 0; i < count + 1; i++)
            _stage.Do("""<AddWeaknessOrResistanceToSelectEnemy enemyGUID="{EnemyGUID}" applyTrait="Random" type="Weakness"/>""");
        Assert.Equal(count, _stage.Enemy.AdditionalWeaknessesAndResistances.Distinct().Count());
        Assert.Equal(["Unable to add any 'Weakness' to enemy."], _stage.Complaints);
    }

    [Theory]
    [InlineData("Far")]     // none of its cards is for that
    [InlineData("Unknown")]
    [InlineData("Melee")]
    public void There_is_always_a_card_to_play(string range)
    {
        // The range is a preference and not a condition, so a range without a fitting card still
        // has to yield one of the enemy's two cards.
        object? card =
            _stage.Do($$"""<GetRandomEnemyActivation enemyGUID="{EnemyGUID}" preferredRange="{{range}}" storeResult="{Result}"/>""");
        Assert.Contains(card, new[] { "CARRY", "MIND" });
    }
}
