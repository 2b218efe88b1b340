/*
 * Feeds task markup to a TaskStage and checks what the story leaves behind: active destinations,
 * switched map buildings, complaints and the value written to {Result}. Do runs the markup and
 * hands that value back, so a SetVariable placed last shows whether the run got past the tasks
 * before it. xUnit builds a new instance for each case, so no case sees the stage of another.
 */
using Orvik.Qelm.WorldMap;

namespace Rendmark.Game.Tests.Tasks;

/// <summary>What the story changes between quests, and what it gives and takes.</summary>
public sealed class WorldMapTaskTests : IDisposable
{
    private readonly TaskStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_destination_opens_once_and_never_again()
    {
        const string open = """<AddActiveDestination destinationIds="STORY_QUEST_1, nowhere"/>""";
        // The task runs twice in one go, yet one id remains: the repeat adds nothing and the
        // unknown "nowhere" is left out.
        _stage.Do(open + open);
        Assert.Equal(["STORY_QUEST_1"], _stage.Game.ActiveDestinationIds);
        // Moves the destination from active to completed by hand, so that the next run meets the
        // check for completed ones and not the one for duplicates.
        _stage.Game.ActiveDestinationIds.Clear();
        _stage.Game.CompletedDestinationIds.Add("STORY_QUEST_1");
        _stage.Do(open);
        Assert.Empty(_stage.Game.ActiveDestinationIds);
        Assert.Contains("The destination STORY_QUEST_1 was already completed by the party.", _stage.Complaints);
    }

    [Fact]
    public void The_second_building_of_the_city_changes_the_name_of_its_place()
    {
        WorldMapSceneController map = Stage.Create("map").Add<WorldMapSceneController>();
        map.BuildingsVariants = Enumerable.Range(0, 6).Select(i => Stage.Create($"building {i}")).ToArray();
        map.BuildingSlotText = Enumerable.Range(0, 3).Select(i => LayoutRect.Create($"slot {i}").Object.Add<Label>()).ToArray();
        _stage.Do(
            """<SetBuildingVariantVisibility buildingVariant="EmbassyConclave"/><SetBuildingVariantVisibility visible="false" buildingVariant="AlchemyTower"/>""");
        Assert.Equal(["", "UI_BUILDING_SLOT_3_B", ""], map.BuildingSlotText.Select(label => label!.Term));
        Assert.False(map.BuildingsVariants[4]!.IsSwitchedOn);
    }

    [Theory]
    [InlineData("<AddDestination destId='STORY_QUEST_1'/>")]
    [InlineData("<SetWarTornLandVariants warTornLand='Forge'/>")]
    [InlineData("<ShowFactionReputationButton/>")]
    public void Without_a_map_the_story_goes_on(string task)
    {
        // "on" comes back only if the run continues after the task that lacks its map. Exactly one
        // complaint may be left.
        Assert.Equal("on", _stage.Do(task + """<SetVariable variable="{Result}" value="on"/>"""));
        Assert.Contains("needs the world map", Assert.Single(_stage.Complaints));
    }

    [Fact]
    public void The_map_takes_its_time_to_show_something()
    {
        // The task waits for the map by default, so the variable is not yet set when Do returns.
        // With waitActionFinish="false" the same run reaches it at once.
        Assert.Null(_stage.Do("""<SetNodeVisibility/><SetVariable variable="{Result}" value="shown"/>"""));
        Assert.Equal("shown",
            _stage.Do("""<SetNodeVisibility waitActionFinish="false"/><SetVariable variable="{Result}" value="shown"/>"""));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "CARD_WEAPON")]
    [InlineData(3, "CARD_WEAPON CARD_HERO_SHEET")]
    public void The_card_to_fetch_is_one_that_is_in_the_box(int count, string possible)
    {
        GlobalBlackboard board = Stage.Create("@Global").Add<GlobalBlackboard>();
        board.SetValue("CardCount", count);
        DialogueTreeController tree = Quests.QuestStage.ReadTree("""<PerformTaskGetCard outputTargetCard="{Result}"/>""");
        tree.Run(null);
        // For a count of 0, "".Split(' ') gives one empty string, which matches a missing result
        // turned into "". For 3, either name passes, so the test does not depend on which card is
        // picked.
        Assert.Contains(tree.Blackboard!.Source.GetVariable("Result")?.Value as string ?? "", possible.Split(' '));
    }
}
