/*
 * Drives the developers' launcher by its own lists, fields and buttons, and checks what that
 * leaves in the started game, in the launcher's rows or in the log. DeveloperDesk opens the
 * launcher and makes the choices, while Launcher and Rows reach into the panel for the controls to
 * act on and the models to compare. xUnit builds the class anew for each test, so each has a desk
 * of its own, which Dispose closes. The checks of quest progress skip the panel and ask
 * DebugQuestProgress directly.
 */
using Orvik.Qelm.Developer;

namespace Rendmark.Game.Tests.Play.Developer;

public sealed class LauncherTests : IDisposable
{
    private readonly DeveloperDesk _desk = new();

    /// <summary>
    /// Read anew at each use through DeveloperDesk's static member, so it can be asked only once a
    /// test has opened the launcher.
    /// </summary>
    private static DebugEncounterSelect Launcher => DeveloperDesk.Launcher;

    private static DebugPlayerSelect[] Rows => Launcher.Party.PlayerSetups;

    private TestPlayer Player => _desk.Player;

    public void Dispose() => _desk.Dispose();

    [Fact]
    public void A_quest_starts_with_the_chosen_party_and_past()
    {
        _desk.Draw("title");
        _desk.OpenLauncher("STORY_QUEST_1", "Quillon", "Pellam");
        _desk.Choose(Rows[0].DropdownTrinket, Rows[0].DropdownTrinket.Lines[2]);
        // The index picks the second slot of the first weapon, which the launched game must hold
        // as PartBId. Taking the last line keeps the test free of any part's name.
        _desk.Choose(Rows[0].DropdownFirstWeaponSlots[1], Rows[0].DropdownFirstWeaponSlots[1].Lines[^1]);
        _desk.Choose(Rows[1].DropdownSecondWeapon, Rows[1].DropdownSecondWeapon.Lines[^1]);
        _desk.Choose(Launcher.DebugSelectDifficulty, "Heroic");
        _desk.Draw("players");
        // The variables stand on the page after the party, so the page must be turned before they
        // can be chosen or typed.
        Player.Click("NextPage");
        _desk.Choose(_desk.Variable("ActI Quest_2").VariableDropdownInput, "LOSE");
        _desk.Type(_desk.Variable("ActI Tide").VariableIntInput, "3");
        _desk.Draw("variables");
        // The caption is read before the launch, because the check afterwards compares it with the
        // localized name of the part that the hero really carries.
        string part = Rows[0].DropdownFirstWeaponSlots[1].Caption;
        Player.Click("NextPage");
        _desk.Draw("equipment");
        // Exactly one of the weapon parts the party wears may belong to no hero; none or two would
        // fail here, before the launch.
        Assert.Single(Launcher.Party.ListEquipment().OfType<WeaponPartsModel>(), worn => worn.GetHero() == HeroEnum.NONE);
        _desk.Launch();

        SerializedGame game = GameData.Game;
        Assert.Equal(["HERO_QUILLON", "HERO_PELLAM"], game.ActivePlayers.Select(player => player.HeroId));
        Assert.Equal(("Debug Party", DifficultySetting.Heroic, 0),
            (game.PartyName, game.GameDifficulty, GameData.Instance.CurrentSaveIndex));
        // Wearing a trinket isn't enough: the same id must also lie in the inventory, and only
        // once.
        Assert.Single(game.ItemInventory, item => item.Id == game.ActivePlayers[0].EquippedTrinketId);
        Assert.Equal(part, OrvikLocalization.Get(game.ActivePlayers[0].EquippedWeapons[0].PartBId));
        // Index 1 on both sides: the second hero's second weapon, chosen above as the last line of
        // its list. That line must be a global weapon, and it comes with the first of its model's
        // starting parts.
        SerializedWeapon shared = game.ActivePlayers[1].EquippedWeapons[1];
        Assert.True(shared.Model!.IsGlobal);
        Assert.Equal(shared.Model.StartingWeaponParts[0], shared.PartA);
        // The launcher labels a variable with its act, as in "ActI Tide", but the act's blackboard
        // knows it as "Tide". The typed "3" must arrive there as a number.
        Assert.Equal(("LOSE", 3), (GameData.Act1BB!.GetValue<string>("Quest_2"), GameData.Act1BB.GetValue<int>("Tide")));
        Assert.Empty(_desk.Engine.Errors);
    }

    [Fact]
    public void One_hero_is_no_party_even_when_chosen_twice()
    {
        // Two rows are filled, but with the same hero, who counts once. The start is therefore
        // refused with a single error and no level begins to load.
        _desk.OpenLauncher("STORY_QUEST_1", "Pellam", "Pellam");
        Player.Click("Start");

        Assert.False(LevelLoader.Instance.IsLoading);
        Assert.Contains("at least 2 heroes", Assert.Single(_desk.Engine.Errors));
    }

    [Fact]
    public void A_quest_brings_its_required_hero_and_the_feats_of_its_act_but_keeps_a_feat_picked_by_hand()
    {
        _desk.OpenLauncher("STORY_QUEST_1", "Ostra", "Pellam", "Tessaly", "Dorrin");
        Assert.All(Rows, row => Assert.Null(row.GetFeatModel()));
        // This feat is chosen by hand before the quest changes, and so must outlast the filling in
        // of feats that follows.
        _desk.Choose(Rows[2].DropdownFeat, Rows[2].DropdownFeat.Lines[2]);
        FeatModel picked = Rows[2].GetFeatModel()!;

        // The third quest turns Ostra, Pellam, Tessaly, Dorrin into Dorrin, Pellam, Tessaly and an
        // empty row: the required hero takes the first row and leaves the fourth. Rows one and two
        // receive the feats of act one, while row three keeps its picked one.
        _desk.Choose(Launcher.DebugQuestDropdown, "(STORY_QUEST_3)");
        Assert.Equal(["HERO_DORRIN", "HERO_PELLAM", "HERO_TESSALY", null], Rows.Select(row => row.Hero?.Id));
        Assert.Equal(["FEAT_DORRIN_01", "FEAT_PELLAM_01", picked.Id, null], Rows.Select(row => row.GetFeatModel()?.Id));

        // With a quest of the second act, Pellam's filled-in feat moves from FEAT_PELLAM_01 to
        // FEAT_PELLAM_13.
        _desk.Choose(Launcher.DebugQuestDropdown, "(ACT2_QUEST_2)");
        Assert.Equal("FEAT_PELLAM_13", Rows[1].GetFeatModel()!.Id);
    }

    [Fact]
    public void No_two_lines_of_a_list_read_alike_since_models_are_found_by_their_line()
    {
        _desk.OpenLauncher("STORY_QUEST_1");
        foreach (string hero in Rows[0].DropdownHero.Lines.Skip(1))
        {
            _desk.Choose(Rows[0].DropdownHero, hero);
            // Lines need to differ only within one list, since a line is looked up in the list it
            // was chosen from. The lists depend on the hero, hence the loop.
            Assert.All(Rows[0].EquipmentLists.Append(Rows[0].DropdownTrinket), list => Assert.Distinct(list.Lines));
            Assert.Equal(Rows[0].Hero!.StartingWeapons, [Rows[0].GetWeaponModel(0)!, Rows[0].GetWeaponModel(1)!]);
        }
    }

    [Fact]
    public void The_quests_before_are_marked_as_won_until_another_quest_is_chosen()
    {
        _desk.OpenLauncher("STORY_QUEST_5", "Tessaly");
        Player.Click("NextPage");
        // This is the one change made by hand. It must still be there after the quest is changed
        // below, unlike those the launcher derived from the quest.
        Player.Click(_desk.Variable("ActI Tessaly Princess").VariableBoolInput.Object);
        Player.Click("NextPage");
        Player.Click("Draw items");
        Player.Click("Add all IDs for the quest");
        _desk.Draw("items");
        // The dictionary is fetched once and read again after the next choice, so the editor has
        // to change it in place; a new one would leave this reference stale.
        Dictionary<string, Variable> changes = Launcher.ActBBVariableEditor.UpdatedAct1BBVars;
        // Sorted, so that the order in which the changes were entered doesn't matter. For the
        // fifth quest the first three count as won, and the fourth is still open, as the
        // destination below shows.
        Assert.Equal(["LastQuest=STORY_QUEST_3", "Quest_1=WIN", "Quest_2=WIN", "Quest_3=WIN", "Tessaly Princess=True"],
            changes.Values.Select(variable => $"{variable.Name}={variable.Value}").Order());
        Assert.True(Player.Sees("[Active Destination] STORY_QUEST_4_S"));

        // Nothing comes before the first quest, so the derived entries vanish and Quest_1 reads
        // UNPLAYED again.
        _desk.Choose(Launcher.DebugQuestDropdown, "(STORY_QUEST_1)");
        Assert.Equal(["Tessaly Princess"], changes.Keys);
        Assert.Equal("UNPLAYED", Launcher.ActBBVariableEditor.FindVariable(Act.ActI, "Quest_1")!.Value);
        Player.Click("Add all IDs for the quest");
        Assert.True(Player.Sees("No Required IDs set up on ActI's Quest Models."));
    }

    /// <summary>
    /// Each row gives a quest, how many quests count as completed before it, and the destinations
    /// open beside it, in order. For SIDE_QUEST_1 five are completed and three story quests are
    /// open along with it.
    /// </summary>
    [Theory]
    [InlineData("STORY_QUEST_5", 3, "STORY_QUEST_4_S STORY_QUEST_5")]
    [InlineData("STORY_QUEST_14", 13, "STORY_QUEST_14")]
    [InlineData("SIDE_QUEST_1", 5, "STORY_QUEST_6 STORY_QUEST_7 STORY_QUEST_8 SIDE_QUEST_1")]
    [InlineData("SIDE_QUEST_2", 10, "SIDE_QUEST_1 SIDE_QUEST_2")]
    [InlineData("ACT2_QUEST_11", 10, "ACT2_QUEST_11")]
    public void A_quest_presupposes_those_before_it(string id, int completed, string open)
    {
        var progress = DebugQuestProgress.Before(UserCollectionManager.GetQuest(id, true)!, UserCollectionManager.GetQuests(true));

        Assert.Equal((completed, open), (progress.CompletedQuests.Count, string.Join(' ', progress.ActiveDestinations)));
        Assert.All(progress.CityEvents, cityEvent => Assert.NotNull(UserCollectionManager.GetCityEvent(cityEvent, true)));
    }

    [Fact]
    public void A_full_draw_gives_all_that_the_act_has_to_find_and_no_recipe_for_it()
    {
        _desk.OpenLauncher("STORY_QUEST_1");
        // One page back from the first leads to the items, which the other test reaches by going
        // forward twice.
        Player.Click("PreviousPage");
        // Set before the draw, because the draw uses the percentage it finds: at 100 nothing is
        // left to chance.
        Launcher.Contents.ItemOwnedDropPercSlider.Value = 100;
        Player.Click("Draw items");
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        Launcher.Contents.AddTo(game);

        Assert.Contains(game.ItemInventory, item => item.Model is WeaponPartsModel);
        Assert.All(game.ItemInventory, item => Assert.Equal(Act.ActI, item.Model!.Act));
        Assert.DoesNotContain(game.ItemInventory, item => item.Model is WeaponPartsModel part && DebugParty.IsStartingWeaponPart(part));
        // A recipe is of use only while its item is missing, so no discovered recipe may craft
        // something the game already holds.
        Assert.All(game.DiscoveredRecipes, recipe => Assert.Null(game.GetItem(recipe.Model!.CraftedItemId)));
    }
}
