/*
 * Runs spawn nodes in a small quest with a box made for it and checks which enemies come, what
 * they cost, which bases and spaces they get, and what Back or an interruption undoes. QuestStage
 * holds the campaign, the game and the quest; Run starts a tree from XML, and QuestPlayer answers
 * its messages or goes back. An enemy is already an entity while its message is shown, and Back or
 * an interruption takes it away again. Points that aren't spent stay in the quest's
 * EnemyPointBank, which the constructor sets to 0.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Spawning;

/// <summary>How enemies come into play by chance, and how they don't after all.</summary>
public sealed class SpawnTests : IDisposable
{
    private readonly QuestStage _stage = new(null, Box());
    private readonly QuestPlayer _players;

    public SpawnTests()
    {
        _stage.Game.EnemyRandSpawnBlockList.Add(EnemyTypes.Reanimate);
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 0);
        _stage.Quest.QuestBB!.SetValue("EnemyPointBank", 0);
        _players = new QuestPlayer(_stage);
    }

    private int Bank => _stage.Quest.QuestBB!.GetValue<int>("EnemyPointBank");

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("difficultyPoints='5' maxTier='3'", "3 1", 0)]     // tier 2 is too dear for what is left
    [InlineData("difficultyPoints='5' maxTier='3' lowTierFirst='true'", "1 2 1 1", 0)]
    [InlineData("difficultyPoints='40'", "1 1 1 1 1", 35)]        // a fight is full
    [InlineData("difficultyPoints='0'", "", 0)]
    [InlineData("difficultyPoints='3' minTier='3' maxTier='3'", "", 3)]
    [InlineData("difficultyPoints='7' maxTier='3' spawnSingle='true'", "3", 3)]
    [InlineData("difficultyPoints='3' maxTier='3' spawnSingle='true'", "2", 1)]
    [InlineData("difficultyPoints='3' minTier='3' maxTier='3' spawnSingle='true' forceSpawn='true'", "3", 0)]
    public void Points_buy_tiers_in_order_and_the_rest_is_kept(string spawn, string tiers, int bank)
    {
        // The rows give the prices: tiers 1, 2 and 3 cost 1, 2 and 4 points. With 5 points the
        // highest tier goes first: 4 for tier 3 leaves 1, which buys a tier 1. With lowTierFirst
        // the tiers take turns from the lowest: 1 and 2 leave 2 points, too few for tier 3, so two
        // more of tier 1 follow. With forceSpawn a tier 3 comes for only 3 points, and the bank
        // ends at 0, not below.
        Run($"<SpawnRandomEnemies key='Here they come.' {spawn}/>");
        _players.AnswerAll();
        Assert.Equal(tiers, string.Join(' ', _stage.Game.Enemies.Select(enemy => enemy.Tier)));
        Assert.Equal(bank, Bank);
    }

    [Theory]
    [InlineData(2, 3, DifficultySetting.Warfare)]
    [InlineData(4, 3, DifficultySetting.Journey)]
    [InlineData(4, 1, DifficultySetting.Warfare)]
    public void Players_are_told_beforehand_how_much_health_points_buy(int points, int maxTier, DifficultySetting difficulty)
    {
        _stage.Game.GameDifficulty = difficulty;
        Run($"<GetHealthForPoints model='Wolf' points='{points}' maxTier='{maxTier}' storeResult='{{Quest_BB/EnemyPointBank}}'/>");
        int told = Bank;
        // The answer was stored in the bank itself, so it is emptied here; otherwise the spawn
        // would spend it as points on top of its own.
        _stage.Quest.QuestBB!.SetValue("EnemyPointBank", 0);
        Run($"<SpawnRandomEnemies key='He.' difficultyPoints='{points}' maxTier='{maxTier}'><Criteria types='Wolf'/></SpawnRandomEnemies>");
        _players.AnswerAll();
        Assert.Equal(_stage.Game.Enemies[0].Health, told);
    }

    [Fact]
    public void Points_of_the_bank_are_spent_the_next_time()
    {
        _stage.Quest.QuestBB!.SetValue("EnemyPointBank", 2);
        Run("<SpawnRandomEnemies key='Here they come.' difficultyPoints='1'/>");
        _players.AnswerAll();
        // The bank's 2 points and the node's own 1 buy three enemies of tier 1.
        Assert.Equal((3, 0), (_stage.Game.Enemies.Count, Bank));
    }

    [Fact]
    public void Figures_of_a_type_have_different_bases_and_end_with_the_box()
    {
        Run("<SpawnRandomEnemies key='Here they come.' difficultyPoints='9' duplicateSpawn='1'><Criteria types='Wolf'/></SpawnRandomEnemies>");
        _players.AnswerAll();
        // The 9 points would pay for more, but the box holds three of each type. Their bases
        // follow the order of the box.
        Assert.Equal([PlasticIds.Orange, PlasticIds.Green, PlasticIds.Yellow], _stage.Game.Enemies.Select(enemy => enemy.PlasticId));
    }

    [Fact]
    public void Those_who_arrive_together_differ_in_colour_while_they_can()
    {
        _stage.Quest.SpreadsBases = true;
        foreach (PlasticIds color in (PlasticIds[])[PlasticIds.Orange, PlasticIds.Green, PlasticIds.Yellow])
            _stage.Campaign.AddWolf($"{color}").PlasticId = color;
        SerializedEnemy wolf = Create("Wolf"), fae = Create("Fae");
        wolf.PlasticId = fae.PlasticId = PlasticIds.Purple;
        // Both newcomers start out Purple. Other wolves hold Orange, Green and Yellow, so the wolf
        // keeps Purple and the fae moves to Orange, which a wolf in play has too: the newcomers
        // are parted from each other, not from everyone on the board.
        FigureBase.TellApart([fae, wolf]);
        Assert.Equal((PlasticIds.Orange, PlasticIds.Purple), (fae.PlasticId, wolf.PlasticId));
    }

    [Fact]
    public void A_fifth_enemy_has_a_colour_of_its_own()
    {
        _stage.Quest.SpreadsBases = true;
        foreach (PlasticIds color in (PlasticIds[])[PlasticIds.Orange, PlasticIds.Green, PlasticIds.Yellow, PlasticIds.Purple])
            _stage.Campaign.AddWolf($"{color}").PlasticId = color;
        Run("<SpawnRandomEnemies key='He.' difficultyPoints='1' spawnSingle='true'><Criteria types='Fae'/></SpawnRandomEnemies>");
        _players.AnswerAll();
        // The box's four other colours are taken, so Blue is the one that nobody has yet.
        Assert.Equal(PlasticIds.Blue, _stage.Game.Enemies[^1].PlasticId);
    }

    [Fact]
    public void Back_leaves_no_trace_and_the_same_enemies_come_again()
    {
        DialogueTreeController tree = Run("<MessageNode key='Listen.'/><SpawnRandomEnemies key='{0}, {1}, {2}' difficultyPoints='3'/>");
        _players.Answer();
        string? told = _players.Question;
        int known = GameEntity.AllEntities.Count;
        _players.Back();
        Assert.Equal(("Listen.", 0, 0), (_players.Question, _stage.Game.Enemies.Count, Bank));
        // The three enemies of the message were entities before it was answered, and Back removes
        // them.
        Assert.Equal(known - 3, GameEntity.AllEntities.Count);
        _players.Answer();
        Assert.Equal(told, _players.Question);
        _players.AnswerAll();
        Assert.Equal(3, _stage.Game.Enemies.Count);
    }

    [Fact]
    public void After_Back_the_same_enemies_come_whatever_the_players_do_first()
    {
        Run("<MessageNode key='Listen.'/><SpawnRandomEnemies key='{0}, {1}, {2}' difficultyPoints='3'/>");
        _players.Answer();
        string? told = _players.Question;
        for (int draws = 1; draws < 5; draws++)
        {
            _players.Back();
            // Moves the shared generator on by one to four draws, to show that the repeated spawn
            // doesn't depend on where it stands.
            for (int i = 0; i < draws; i++) RandomGenerator.Rules.Int(0, 100);
            _players.Answer();
            Assert.Equal(told, _players.Question);
        }
    }

    [Fact]
    public void Each_spawn_of_a_round_draws_anew_and_Back_over_both_brings_the_same_two_groups()
    {
        // The node follows itself, so one node is run twice, and Back has to keep the draws of the
        // two rounds apart.
        Run("<MessageNode key='Listen.'/><SpawnRandomEnemies id='spawn' key='{0}, {1}' difficultyPoints='2' next='#spawn'/>");
        _players.Answer();
        string? first = _players.Question;
        _players.Answer();
        string? second = _players.Question;
        Assert.NotEqual(first, second);
        _players.Back();
        _players.Back();
        RandomGenerator.Rules.Int(0, 100);
        _players.Answer();
        Assert.Equal(first, _players.Question);
        _players.Answer();
        Assert.Equal(second, _players.Question);
    }

    [Fact]
    public void What_comes_between_gives_the_points_back()
    {
        // 3 points with maxTier 2 make two enemies, one of tier 2 and one of tier 1. The
        // interruption removes both, and they come again once it is answered.
        Run("<SpawnRandomEnemies key='Here they come.' difficultyPoints='3' maxTier='2'/>");
        int known = GameEntity.AllEntities.Count;
        QuestStage.ReadTree("<MessageNode key='Wait!'/>").Run();
        Assert.Equal(("Wait!", 0), (_players.Question, Bank));
        Assert.Equal(known - 2, GameEntity.AllEntities.Count);
        _players.AnswerAll();
        Assert.Equal(2, _stage.Game.Enemies.Count);
    }

    [Theory]
    [InlineData(EnemySize.OneByOne, "0 0", 1)]
    [InlineData(EnemySize.TwoByOne, "0 0, 1 1", 0)]           // corner to corner is no room
    [InlineData(EnemySize.TwoByOne, "0 0, 1 1, 5 5, 5 6", 2)]
    [InlineData(EnemySize.TwoByTwo, "0 0, 1 0, 0 1", 0)]
    [InlineData(EnemySize.TwoByTwo, "0 0, 1 0, 0 1, 4 4, 1 1", 4)]
    [InlineData(EnemySize.ThreeByTwo, "0 0, 1 0, 0 1, 1 1, 2 0, 2 1", 0)]
    public void A_figure_needs_room_for_its_size(EnemySize size, string spaces, int count)
    {
        // Distinct counts a space once even if the list should repeat it. In the third row 5 5 and
        // 5 6 share a side and are kept, while 0 0 and 1 1 drop out.
        List<Transform> chosen = SpawnSpaces.GetEligibleSpaces(size, ReadSpaces(spaces));
        Assert.Equal(count, chosen.Distinct().Count());
    }

    [Theory]
    [InlineData(EnemySize.OneByOne, "0 0, 1 0", 1, 0)]
    [InlineData(EnemySize.OneByOne, "0 0", 0, 0)]             // nowhere else to go
    [InlineData(EnemySize.TwoByOne, "0 0, 1 0", 0, 0)]
    public void A_figure_leaves_its_place_to_whoever_came_before_it(EnemySize size, string spaces, int x, int z)
    {
        _stage.Campaign.AddWolf("First").SpawnPositions.Add(Vector3.Zero);
        List<Transform> chosen = SpawnSpaces.GetEligibleSpaces(size, ReadSpaces(spaces));
        // A free space is preferred, but a taken one is given when the figure can't do without it:
        // in the last row it needs both spaces, so 0 0 stays in although the first wolf stands
        // there.
        Assert.Contains(new Vector3(x, 0, z), chosen.Select(space => space.Position));
    }

    [Theory]
    [InlineData(EnemySize.TwoByTwo, 1, 1, "A1–B2")]
    [InlineData(EnemySize.ThreeByTwo, 1, 1, "A1–C2")]
    [InlineData(EnemySize.ThreeByTwo, 4, 2, "C2–E3")]
    [InlineData(EnemySize.ThreeByTwo, 4, 0, "E1")]      // a chest stands on D1, so only the cell that was asked for is left
    public void A_large_figure_covers_free_cells_around_its_place_and_nobody_else_comes_there(EnemySize size, int x, int z, string cells)
    {
        // In the cell names x gives the letter and z + 1 the number, so the board runs from A1 to
        // E3 and the object at 3 0 0 stands on D1. A figure asked for at a corner extends inwards:
        // at 4 2, which is E3, it covers C2 to E3.
        SceneObject board = TestContent.ReadObject("<Object><GameTile size='5 3'/><Object at='3 0 0'><GameInteractable/></Object></Object>");
        GameTile tile = board.Get<GameTile>()!;
        tile.OnSceneLoaded();
        _stage.Quest.CurrentEncounter!.AllTiles = [tile];
        SerializedEnemy wolf = _stage.Campaign.AddWolf("Large");
        wolf.Model!.Size = size;

        wolf.SpawnPositions = FigurePlace.Find(wolf.Model, new Vector3(x, 0, z));
        Assert.Equal(cells, CellNames.Of(wolf.SpawnPositions));
        // Offers the covered cells and a free one at 9 9; the covered ones must be passed over.
        List<Transform> spaces = [.. wolf.SpawnPositions.Select(place => $"{place.X} {place.Z}").Append("9 9").SelectMany(ReadSpaces)];
        Assert.Equal(new Vector3(9, 0, 9), Assert.Single(SpawnSpaces.GetEligibleSpaces(EnemySize.OneByOne, spaces)).Position);
    }

    [Theory]
    [InlineData("<SpawnEnemy key='Here he comes.' model='Wolf' tier='2' nameKeyOverride='Grey' setIsNamed='true'/>", true)]
    [InlineData("<SpawnRandomEnemies key='He.' difficultyPoints='2' maxTier='2' nameKeyOverride='Grey'><Criteria types='Wolf'/></SpawnRandomEnemies>",
        false)]
    public void An_enemy_comes_with_a_name_of_its_own_and_goes_back_with_the_message(string spawn, bool isNamed)
    {
        Run("<MessageNode key='Listen.'/>" + spawn);
        _players.Answer();
        _players.Back();
        Assert.Empty(_stage.Game.Enemies);
        _players.AnswerAll();
        SerializedEnemy wolf = Assert.Single(_stage.Game.Enemies);
        // A name from nameKeyOverride doesn't set IsNamed by itself; the first row needs
        // setIsNamed for that.
        Assert.Equal(("Grey", 2, isNamed), (wolf.KeyName, wolf.Tier, wolf.IsNamed));
    }

    [Fact]
    public void A_tier_that_an_enemy_lacks_gives_the_nearest()
    {
        Run("<SpawnRandomEnemy key='Here he comes.' minTier='3' maxTier='3'/><SpawnEnemy key='And he.' model='Wolf' tier='7'/>");
        _players.AnswerAll();
        // The tiers in the box end at 3, so tier 7 falls back to 3 and leaves a complaint.
        Assert.Equal([3, 3], _stage.Game.Enemies.Select(enemy => enemy.Tier));
        Assert.Contains(_stage.Campaign.Complaints, text => text.Contains("has no tier 7"));
    }

    [Theory]
    [InlineData("<SpawnRandomEnemies key='He.' difficultyPoints='1'><Criteria types='Wolf'/></SpawnRandomEnemies>")]
    [InlineData("<SpawnRandomEnemy key='He.'><Criteria types='Wolf'/></SpawnRandomEnemy>")]
    public void A_limited_enemy_still_comes_after_an_interruption(string spawn)
    {
        // The quest allows one wolf. If the interruption didn't give that one back, none would be
        // left when the message returns; the tracker's 0 at the end shows that it was used up
        // once.
        EnemyModel wolf = UserCollectionManager.GetEnemy("Wolf", true)!;
        (wolf.IsLimitiedSpawn, wolf.SpawnCountPerQuest) = (true, 1);
        Run(spawn);
        QuestStage.ReadTree("<MessageNode key='Wait!'/>").Run();
        _players.AnswerAll();
        Assert.Equal((1, 0), (_stage.Game.Enemies.Count, _stage.Game.GetSpawnTracker(wolf).SpawnCount));
    }

    [Fact]
    public void A_single_enemy_comes_without_a_base_when_none_is_left()
    {
        // The box has 9 bases in each of its five colours. With 13 wolves for a colour they are
        // more than used up, so the fae comes with Unique.
        foreach (PlasticIds color in Enum.GetValues<PlasticIds>().Where(id => id is not (PlasticIds.INVALID or PlasticIds.Unique)))
            for (int i = 0; i < 13; i++) _stage.Campaign.AddWolf($"{color} {i}").PlasticId = color;
        Run("<SpawnRandomEnemies key='He.' difficultyPoints='1' spawnSingle='true'><Criteria types='Fae'/></SpawnRandomEnemies>");
        _players.AnswerAll();
        Assert.Equal(("Fae", PlasticIds.Unique), (_stage.Game.Enemies[^1].ModelId, _stage.Game.Enemies[^1].PlasticId));
    }

    /// <summary>
    /// Takes pairs of x and z, parted by a comma and one space, and puts them at height 0.
    /// </summary>
    private static List<Transform> ReadSpaces(string spaces) => spaces.Split(", ").Select(space => space.Split(' '))
        .Select(place => TestContent.ReadObject($"<Object at='{place[0]} 0 {place[1]}'/>").Transform).ToList();

    /// <summary>
    /// Makes an enemy of tier 1 without a message. The id has to be one of those in Box.
    /// </summary>
    private SerializedEnemy Create(string id)
    {
        EnemyModel model = UserCollectionManager.GetEnemy(id, true)!;
        return _stage.Quest.CreateEnemy(model, model.GetEnemyTierInfo(1)!);
    }

    /// <summary>
    /// The 20 steps give the tree time to show its first message before a test answers it.
    /// </summary>
    private DialogueTreeController Run(string steps)
    {
        DialogueTreeController tree = QuestStage.ReadTree(steps);
        tree.Run(null);
        _stage.Campaign.Engine.Step(20);
        return tree;
    }

    /// <summary>One enemy of each of six types in three tiers.</summary>
    private static string Box()
    {
        string[] types = ["Bandit", "Zealot", "Golem", "Fae", "Wolf", "Specter"];
        string enemies = string.Concat(types.Select(type => $"""
            <EnemyModel id="{type}" type="{type}" keyNameSingular="{type}">
              <Tiers><EnemyTier tier="1" startingHealth="3"/><EnemyTier tier="2" startingHealth="5"/><EnemyTier tier="3" startingHealth="9"/></Tiers>
            </EnemyModel>
            """));
        string limits = string.Concat(types.Select(type => $"<EnemyCounts type='{type}' count='3'/>"));
        // The tests rely on this order, since bases are handed out from Orange on.
        string bases = string.Concat(new[] { "Orange", "Green", "Yellow", "Purple", "Blue" }.Select(color =>
            $"<PlasticIdCounts plasticId='{color}' count='9'/>"));
        return $"""
            <ProductModel id="BOX"><Enemies>{enemies}</Enemies><EnemyLimits>{limits}</EnemyLimits><PlasticIdLimits>{bases}</PlasticIdLimits></ProductModel>
            """;
    }
}
