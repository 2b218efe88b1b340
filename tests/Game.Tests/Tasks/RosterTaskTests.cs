/*
 * Runs actions that search, order or remove enemies, and those that keep the lists of reserved and
 * blocked enemy types. The stage begins with one enemy, which is first in Game.Enemies, and
 * AddHand adds more behind it. Tests change these enemies directly between calls of Do. Such
 * changes last through a test, whereas the variables of a tree end with the call that read it.
 */
namespace Rendmark.Game.Tests.Tasks;

/// <summary>What content can ask of all enemies together, and which figures it keeps back.</summary>
public sealed class RosterTaskTests : IDisposable
{
    private readonly TaskStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_filter_adds_to_what_was_found_before()
    {
        _stage.Quest.AddHand().IsDazed = true;
        _stage.Quest.AddHand();
        const string filter = """
            <FilterEnemies fieldType="Boolean" boolField="IsDazed" boolFilterValue="false" matchingEnemies="{Found}" matchingEnemyCount="{Result}"/>
            """;
        Assert.Equal(2, _stage.Do(filter));
        // Running the filter twice in one tree appends the same two enemies to Found again, so the
        // count is 4 and not 2. The call before has no part in this, because its Found belonged to
        // another tree.
        Assert.Equal(4, _stage.Do(filter + filter));
    }

    [Theory]
    [InlineData("Max", 0)]
    [InlineData("Min", 1)]
    public void The_first_of_equals_is_the_strongest_or_weakest(string choice, int expected)
    {
        // Enemies 1 and 3 share the lowest health, while 0 and 2 keep what they started with. The
        // expected index is the first of each pair.
        _stage.Quest.AddHand().Health = 2;
        _stage.Quest.AddHand();
        _stage.Quest.AddHand().Health = 2;
        Assert.Equal(_stage.Game.Enemies[expected].GUID,
            _stage.Do($$"""<GetEnemyWithMinMaxIntField minMax="{{choice}}" resultGUID="{Result}"/>"""));
    }

    [Fact]
    public void Everyone_who_stands_has_one_turn()
    {
        SerializedEnemy fallen = _stage.Quest.AddHand(), last = _stage.Quest.AddHand();
        // The order holds a fallen enemy and a GUID that belongs to nobody. Both have to be passed
        // over without ending the search.
        _stage.Game.SortedEnemyGUIDs = [fallen.GUID, "gone", _stage.Enemy.GUID, last.GUID];
        fallen.Health = 0;
        const string next = """<GetNextEnemyToActivate storeResult="{Result}"/>""";
        Assert.Equal(_stage.Enemy.GUID, _stage.Do(next));
        // The test marks the enemy as done itself, and the next question then moves on along the
        // sorted list.
        _stage.Enemy.HasActivated = true;
        Assert.Equal(last.GUID, _stage.Do(next));
        last.HasActivated = true;
        Assert.Null(_stage.Do(next));
        Assert.Equal(_stage.Enemy.GUID, _stage.Do("<ResetEnemyActivationFlags/>" + next));
    }

    [Fact]
    public void A_random_enemy_is_another_one_if_there_is_any()
    {
        const string another = """<GetRandomEnemyInPlay excludeEnemy="{EnemyGUID}" result="{Result}"/>""";
        // With nobody else in play the excluded enemy is returned after all, together with a
        // complaint.
        Assert.Equal(_stage.Enemy.GUID, _stage.Do(another));
        Assert.Equal(["GetRandomEnemyInPlay - Only enemy is play is the excluded one"], _stage.Complaints);
        SerializedEnemy other = _stage.Quest.AddHand();
        // Repeated because the choice is random: a single right answer could be luck.
        for (int i = 0; i < 8; i++) Assert.Equal(other.GUID, _stage.Do(another));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_board_is_cleared_of_the_fallen_or_of_all(bool onlyDefeated, int left)
    {
        _stage.Quest.AddHand().Health = 0;
        // Health below zero counts as fallen, just like exactly zero.
        _stage.Quest.AddHand().Health = -3;
        _stage.Do($"<RemoveAllEnemies onlyDefeated='{onlyDefeated}'/>");
        Assert.Equal(left, _stage.Game.Enemies.Count);
    }

    [Fact]
    public void Reserved_figures_come_back_as_far_as_there_are_any()
    {
        _stage.Do("""<AddEnemyTypeToReserveList type="Wolf" quantity="2"/><AddEnemyTypeToReserveList type="Fae"/>""");
        Assert.Equal([EnemyTypes.Wolf, EnemyTypes.Wolf, EnemyTypes.Fae], _stage.Game.EnemyReserveList);
        // Asking for three wolves when two are reserved removes both and leaves the Fae alone.
        _stage.Do("""<RemoveEnemyTypeFromReserveList type="Wolf" quantity="3"/>""");
        Assert.Equal([EnemyTypes.Fae], _stage.Game.EnemyReserveList);
    }

    [Fact]
    public void A_type_is_blocked_once_and_a_free_one_is_reported()
    {
        _stage.Do("""<AddEnemyToRandomSpawnBlockList enemyType="Fae"/><AddEnemyToRandomSpawnBlockList enemyType="Fae"/>""");
        Assert.Equal([EnemyTypes.Fae], _stage.Game.EnemyRandSpawnBlockList);
        // The first removal empties the list, and only the second one, which finds nothing, is
        // reported.
        _stage.Do("""<RemoveEnemyFromRandSpawnBlockList enemyType="Fae"/><RemoveEnemyFromRandSpawnBlockList enemyType="Fae"/>""");
        Assert.Empty(_stage.Game.EnemyRandSpawnBlockList);
        Assert.Equal(["Failed to find Fae in EnemyRandSpawnBlockList"], _stage.Complaints);
    }
}
