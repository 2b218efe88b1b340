/*
 * Walks a party over a small map and checks where it halts, what it is told and what is left
 * afterwards. The constructor builds five points in a row on a fresh stage and puts the party in
 * the city; each test then schedules a TravelProcess on the shared processing stack or runs a
 * dialogue tree that leads to one. Time passes only through the engine's steps and stories move on
 * only when answered, so the tests alternate the two. The stack, the stage and the scene
 * controller are reached through statics, and Dispose ends the campaign after each test.
 */
using Orvik.Qelm.DTNodes;
using Orvik.Qelm.WorldMap;
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Packs;
using Rendmark.Game.Tests.Quests;
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.WorldMap;

/// <summary>The party walks from the city over the ford and the mill to the hill.</summary>
public sealed class TravelTests : IDisposable
{
    /// <summary>
    /// HILL spawns by itself and MILL does not, so a spawning test may find only HILL active. MILL
    /// alone names an arrival tree, whose path must match the asset that the arrival test writes
    /// into its pack.
    /// </summary>
    private readonly TestCampaign _campaign = new("""
        <ProductModel id="MAP">
          <Quests><QuestModel id="HILL" mapCoordinates="3 0" spawnAutomatically="true"/>
            <QuestModel id="MILL" hasArrivalDT="true" dtArrivalAssetPath="Trees/Mill.asset"/></Quests>
          <CityEvents><CityEventModel id="FAIR" spawnAutomatically="true"/><CityEventModel id="FIRE" spawnAutomatically="true"/></CityEvents>
        </ProductModel>
        """);
    private readonly TravelPointController _travel;
    private readonly TravelPoint _city, _ford, _mill, _hill, _island;

    public TravelTests()
    {
        LevelLoader.CurrentScene = Scene.Worldmap;
        Stage.Create("map").Add<WorldMapSceneController>();
        SceneObject ways = Stage.Create("ways");
        (_city, _ford, _mill, _hill, _island) = (AddPoint("city", 0), AddPoint("ford", 1), AddPoint("mill", 2),
            AddPoint("hill", 3), AddPoint("island", 3));
        // A link belongs to the point that lists it. City, ford and mill list one another both
        // ways, but the hill lists nothing, so it can be entered and not left; no point lists the
        // island. The null entry checks that path finding copes with an empty slot.
        _city.ConnectedPoints = [null, _ford];
        _ford.ConnectedPoints = [_city, _mill];
        _mill.ConnectedPoints = [_ford, _hill];
        _travel = ways.Add<TravelPointController>();
        _travel.CurrentPoint = _city;

        TravelPoint AddPoint(string name, float x)
        {
            var place = new SceneObject(name);
            place.SetParent(ways);
            place.Transform.LocalPosition = new Vector3(x, 0, 0);
            return place.Add<TravelPoint>();
        }
    }

    private static ProcessingStack Stack => PersistentGameObject.Instance.ProcessStack;

    public void Dispose() => _campaign.Dispose();

    [Fact]
    public void The_way_leads_over_the_fewest_points_in_the_direction_of_the_signs()
    {
        // With this extra link two ways reach the hill: city, ford, mill, hill and city, mill,
        // hill. The one with fewer points must win.
        _city.ConnectedPoints = [_ford, _mill];
        List<TravelPoint> way = _travel.FindPath(_city, _hill);
        Assert.Equal([_city, _mill, _hill], way);
        // On the way city, mill, hill, asking from the city gives the mill, while asking from the
        // hill, where the way ends, gives the hill itself.
        Assert.Equal((_mill, _hill), (_travel.GetNextPOI(_city, _mill, way), _travel.GetNextPOI(_hill, _mill, way)));
        // A way to the starting point holds just that point. Without a connection or a destination
        // the result is an empty list, not null.
        Assert.Equal([_city], _travel.FindPath(_city, _city));
        Assert.Empty(_travel.FindPath(_hill, _city));
        Assert.Empty(_travel.FindPath(_city, null));
        // Hill and island both stand at x 3 and are equally near, so this also pins down the tie:
        // the hill, created earlier, wins.
        Assert.Same(_hill, _travel.FindClosestPoint(new Vector3(9, 0, 50)));
    }

    [Fact]
    public void A_journey_stops_for_each_story_once_and_goes_on_to_its_end()
    {
        // The two stories come from different sources: the ferryman belongs to the ford itself,
        // the robbers to the event that the journey carries to the mill.
        _ford.DtOnVisit = _campaign.Story.AddTree("ferryman", new MessageNode("FERRY"));
        var robbery = new TravelEventModel { DialogueTree = _campaign.Story.AddTree("robbers", new MessageNode("ROBBERS")) };
        Stack.Schedule(new TravelProcess(_city, _hill, robbery, _mill), null, startRunning: true);
        Assert.True(WorldMapSceneController.IsTraveling);

        // An open story holds the party, so surplus steps cannot carry it past the ford.
        _campaign.Engine.Step(300);
        Assert.Equal(("FERRY", _ford), (_campaign.Story.ReadText(), _travel.CurrentPoint));
        Assert.False(WorldMapSceneController.IsTraveling);
        _campaign.Story.Answer();
        _campaign.Engine.Step(300);
        Assert.Equal(("ROBBERS", _mill), (_campaign.Story.ReadText(), _travel.CurrentPoint));
        _campaign.Story.Answer();
        _campaign.Engine.Step(300);
        Assert.Equal((_hill, false), (_travel.CurrentPoint, Stack.IsProcessing));
        Assert.Equal(["FERRY", "ROBBERS"], _campaign.Story.Shown);
        Assert.Empty(_campaign.Complaints);
    }

    [Fact]
    public void Back_returns_the_party_to_where_it_set_out()
    {
        _mill.DtOnVisit = _campaign.Story.AddTree("miller", new MessageNode("MILL"));
        // Answering GO lets the tree reach its travel event. The party stands in the city then,
        // which is the place Back has to restore along with the text.
        QuestStage.ReadTree("<MessageNode key='GO'/><StartTravelEvent skipEvent='true' dest='HILL'/>").Run();
        _campaign.Story.Answer();
        _campaign.Engine.Step(300);
        Assert.Equal(("MILL", _mill), (_campaign.Story.ReadText(), _travel.CurrentPoint));
        _campaign.Story.Back();
        _campaign.Engine.Step(10);
        Assert.Equal(("GO", _city), (_campaign.Story.ReadText(), _travel.CurrentPoint));
        Assert.DoesNotContain(_travel.TravelPoints, point => point.IsVisible);
    }

    [Fact]
    public void The_city_is_a_destination_like_any_other()
    {
        (_travel.TravelPointCity, _travel.CurrentPoint) = (_city, _mill);
        // The city is no quest of the campaign, so its id has to lead to the controller's
        // TravelPointCity. The way back exists because mill and ford list their neighbours in both
        // directions.
        QuestStage.ReadTree($"<StartTravelEvent skipEvent='true' dest='{DataConstants.CITY_YSKETH}'/>").Run();
        _campaign.Engine.Step(300);
        Assert.Equal((_city, DataConstants.CITY_YSKETH), (_travel.CurrentPoint, _campaign.Game.CurrentDestinationId));
        Assert.Empty(_campaign.Complaints);
    }

    [Fact]
    public void An_event_without_a_tree_does_not_stop_the_party()
    {
        // The event is due at the ford but has nothing to tell. The party must still reach the
        // hill, and exactly one complaint must be logged.
        Stack.Schedule(new TravelProcess(_city, _hill, new TravelEventModel(), _ford), null, startRunning: true);
        _campaign.Engine.Step(300);
        Assert.Equal((_hill, false), (_travel.CurrentPoint, Stack.IsProcessing));
        Assert.Contains("has no dialogue tree", Assert.Single(_campaign.Complaints));
    }

    [Fact]
    public void A_place_that_no_way_leads_to_ends_the_journey_at_once()
    {
        InputController input = WorldMapSceneController.Instance.InputSystem = Stage.Create("input").Add<InputController>();
        _campaign.Engine.Step();
        // Inputs are off beforehand, so finding them on at the end shows that even a journey
        // without a way gives them back.
        input.EnableInputs = false;
        Stack.Schedule(new TravelProcess(_city, _island, null, null), null, startRunning: true);
        _campaign.Engine.Step(2);
        Assert.Equal((_city, false, true), (_travel.CurrentPoint, Stack.IsProcessing, input.EnableInputs));
    }

    /// <summary>
    /// Each row changes at most one event. A completed event, a missing hero, a prequest or a delay
    /// of 3 instead of 2 removes the changed event itself; priority works the other way round and
    /// removes the one without it.
    /// </summary>
    [Theory]
    [InlineData("", "FORD BRIDGE")]
    [InlineData("FORD completed", "BRIDGE")]
    [InlineData("BRIDGE priority", "BRIDGE")]
    [InlineData("FORD delay", "BRIDGE")]
    [InlineData("FORD hero", "BRIDGE")]
    [InlineData("FORD prequest", "BRIDGE")]
    public void Only_what_fits_the_time_and_the_party_can_happen(string change, string expected)
    {
        var events = new[] { "FORD", "BRIDGE" }.Select(id => new SerializedTravelEvent(TestContent.Read<TravelEventModel>(
            $"<TravelEventModel id='{id}' requiredHeroId='{(change == $"{id} hero" ? "HERO_OSTRA" : "")}' isPrequest='{(change == $"{id} prequest" ? "true" : "false")}'/>"))
        {
            IsCompleted = change == $"{id} completed",
            HasPriority = change == $"{id} priority",
            Delay = change == $"{id} delay" ? 3 : 2
        });
        _campaign.Game.AvailableTravelEvents = [.. events];
        _campaign.Game.CompletedDestinationIds = ["STORY_QUEST_1"];
        Assert.Equal(expected, string.Join(' ', TravelEventFilter.ListEligible(_campaign.Game, isToQuest: false)
            .Select(found => found.TravelEventId)));
    }

    /// <summary>
    /// Every required trait must be present, so Water alone fails where Forest and Water are asked
    /// for. One excluded trait is enough to refuse an event that has the required ones, while an
    /// event marked None passes although Forest is required.
    /// </summary>
    [Theory]
    [InlineData(TravelEventTraits.Forest | TravelEventTraits.Water, TravelEventTraits.Forest, TravelEventTraits.Dragon, true)]
    [InlineData(TravelEventTraits.Forest | TravelEventTraits.Water, TravelEventTraits.Forest, TravelEventTraits.Water, false)]
    [InlineData(TravelEventTraits.Water, TravelEventTraits.Forest | TravelEventTraits.Water, (TravelEventTraits)0, false)]
    [InlineData(TravelEventTraits.None, TravelEventTraits.Forest, TravelEventTraits.None, true)]
    public void An_event_needs_its_kind_of_country(TravelEventTraits traits, TravelEventTraits require,
        TravelEventTraits exclude, bool fits) =>
        Assert.Equal(fits, StartTravelEvent.IsValid(require, exclude, new TravelEventModel { Traits = traits }));

    [Fact]
    public void A_new_quest_and_two_stories_are_told_once()
    {
        DialogueTreeController tree = QuestStage.ReadTree("<TrySpawnLocations/>");
        tree.Run();
        Assert.Matches("^NEW_QUEST .*\nNEW_EVENTS .*NEW_IN_CITY · .*NEW_IN_CITY", _campaign.Story.ReadText());
        _campaign.Story.Answer();
        Assert.Equal(["HILL"], _campaign.Game.ActiveDestinationIds);
        Assert.Equal(["FAIR", "FIRE"], _campaign.Game.ActiveCityEvents.Select(story => story.ModelId));
        // The second run finds nothing new, so it must finish without a text and leave the count
        // of shown stories at one.
        tree.Run();
        _campaign.Engine.Step(2);
        Assert.False(Stack.IsProcessing);
        Assert.Single(_campaign.Story.Shown);
    }

    /// <summary>
    /// With an arrival tree, its text comes first and the first branch follows; without one, only
    /// the second branch is told.
    /// </summary>
    [Theory]
    [InlineData("MILL", "The wheel stands still. Go in.")]
    [InlineData("HILL", "Nobody is here.")]
    public void What_awaits_the_party_is_told_before_the_story_goes_on(string destination, string told)
    {
        var content = new ContentFolder();
        content.Write("qelm/act1.pack/Trees/Mill.asset.xml", "<DialogueTree><MessageNode key='The wheel stands still.'/></DialogueTree>");
        AssetBundleLoader packs = PersistentGameObject.Instance.ABLoader;
        content.BuildFor(packs);
        RoutineRunner.Start(packs.LoadBundlesRoutine(["qelm/act1"]));
        // The pack loads over several frames, and the arrival tree can be read only once it is
        // there.
        _campaign.Engine.StepUntil(() => packs.IsLoaded("qelm/act1"));

        // The loop below answers until the stack is idle. It also ends at a third text, so a story
        // told too often fails the comparison.
        QuestStage.ReadTree($"""
            <StartDestinationArrivalDT destId="{destination}">
              <Branch><MessageNode key="Go in."/></Branch>
              <Branch><MessageNode key="Nobody is here."/></Branch>
            </StartDestinationArrivalDT>
            """).Run();
        while (Stack.IsProcessing && _campaign.Story.Shown.Count < 3) _campaign.Story.Answer();
        Assert.Equal(told, string.Join(' ', _campaign.Story.Shown));
    }

    [Theory]
    [InlineData(1.4f, true, 1)]
    [InlineData(-0.2f, true, 0)]
    [InlineData(0.7f, false, 0.5f)]
    public void The_mist_covers_no_more_than_all(float to, bool isChanged, float expected)
    {
        _campaign.Game.WorldSetup.mistland = 0.5f;
        // Invariant formatting writes 1.4 with a point under any system language. The result is
        // held between 0 and 1, and without the modify flag the old 0.5 stays.
        QuestStage.ReadTree(FormattableString.Invariant(
            $"<ModifyWorldMap_Elbrath modifyMistLands='{(isChanged ? "true" : "false")}' mistlands='{to}'/>")).Run();
        Assert.Equal(expected, _campaign.Game.WorldSetup.mistland);
    }
}
