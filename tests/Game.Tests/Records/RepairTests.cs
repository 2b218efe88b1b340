/*
 * Tests the DataValidator rules that mend a game after loading. Each test damages or ages the game
 * in one way, runs one or two rules through Repair and checks the mended lists. Repair runs each
 * rule twice and tells its repairs by the complaints they leave. The campaign is built with an
 * extra product, because some rules look for certain ids that the basic test data does not have.
 */
namespace Rendmark.Game.Tests.Records;

/// <summary>Each repair happens once: running it again finds nothing to do.</summary>
public sealed class RepairTests : IDisposable
{
    /// <summary>
    /// The ids are chosen to tempt a rule into mistakes and must be changed with care. HAMMER_B_10
    /// starts like HAMMER_B_1 without being a form of it, and STORM_A does not have the id of its
    /// weapon in its own. Parts with a better form need both entries, so that a rule can get from
    /// one to the other.
    /// </summary>
    private const string Box = """
        <ProductModel id="MORE">
          <Weapons><WeaponModel id="WEAPON_RUNE_ICE_STORM" class="Rune"><StartingWeaponParts>
            <WeaponPartsModel id="STORM_A" class="Rune" keyName="ICE_STORM"/></StartingWeaponParts></WeaponModel></Weapons>
          <WeaponParts>
            <WeaponPartsModel id="STORM_A_UPGRADED" class="Rune" isUpgrade="true" keyName="ICE_STORM_UPGRADED"/>
            <WeaponPartsModel id="WEAPON_PART_B_DUAL_BLADES_3" class="DualBlades" slot="B"/>
            <WeaponPartsModel id="WEAPON_PART_A_CROSSBOW_2" class="Crossbow"/>
            <WeaponPartsModel id="WEAPON_PART_A_CROSSBOW_2_UPGRADED" class="Crossbow" isUpgrade="true"/>
            <WeaponPartsModel id="HAMMER_B_1_UPGRADED" class="Hammer" slot="B"/><WeaponPartsModel id="HAMMER_B_10" class="Hammer" slot="B"/>
          </WeaponParts>
          <Trinkets><TrinketModel id="TRINKET5_ID"/></Trinkets>
          <Recipes><RecipeModel id="RECIPE_WEAPON_PART_B_DUAL_BLADES_3" craftedItemId="WEAPON_PART_B_DUAL_BLADES_3"/></Recipes>
        </ProductModel>
        """;

    private readonly TestCampaign _campaign = new(Box);

    private SerializedGame Game => _campaign.Game;

    public void Dispose() => _campaign.Dispose();

    /// <summary>
    /// Runs a rule twice on the same game and returns the repairs of the first run. Complaints only
    /// pile up, so equal lists after both runs mean that the second repaired nothing.
    /// </summary>
    private string[] Repair(Action<SerializedGame> rule)
    {
        rule(Game);
        // The array is needed: a query left open would be evaluated after the second run and would
        // then agree with itself.
        string[] repairs = _campaign.Complaints.Where(IsRepair).ToArray();
        rule(Game);
        Assert.Equal(repairs, _campaign.Complaints.Where(IsRepair));
        return repairs;

        // The look-ups of ids that this small box lacks are no repairs.
        static bool IsRepair(string text) => text.StartsWith("Detect") || text.StartsWith("Found");
    }

    [Fact]
    public void A_feat_at_its_goal_is_completed()
    {
        // Ostra's feat needs 4 and has them, Pellam's is not yet at its goal with 3, and GONE is
        // no known feat and is passed over.
        Game.FeatProgresses.AddRange([new("FEAT_OSTRA_1", 4), new("FEAT_PELLAM_1", 3), new("GONE", 9)]);
        Repair(DataValidator.ValidateCompletedFeats);
        Assert.Equal(["FEAT_OSTRA_1"], Game.RealCompletedFeats);
    }

    [Fact]
    public void The_shop_gets_what_is_nowhere_but_nothing_that_the_players_do_not_own()
    {
        // Owning the better form counts as owning the part, so the shop must not offer the plain
        // crossbow part again.
        Game.ItemInventory.Add(TestCampaign.Item("WEAPON_PART_A_CROSSBOW_2_UPGRADED"));
        Repair(DataValidator.ValidateAvailableItems_PostRel);
        // A part that has a recipe comes into the shop as the recipe, not as the item; the trinket
        // without one is offered itself.
        Assert.Equal(["RECIPE_WEAPON_PART_B_DUAL_BLADES_3"], Game.AvailableRecipeIds);
        Assert.Equal(["TRINKET5_ID"], Game.AvailableItemIds);
    }

    [Theory]
    [InlineData(null, "", 1)]                   // a board that does not know the quest
    [InlineData("UNPLAYED", "", 1)]
    [InlineData("UNPLAYED", "STORY_QUEST_10", 3)]
    [InlineData("WIN", "", 3)]
    [InlineData("WIN", "STORY_QUEST_14", 4)]
    public void Quests_bring_experience_and_skills(string? quest10, string destination, int experience)
    {
        GlobalBlackboard board = TestCampaign.AddActBoard();
        if (quest10 != null) board.SetValue("Quest_10", quest10);
        // A won Quest_10 and a party on its way to STORY_QUEST_10 both show that the party has
        // come that far, so either raises the experience from 1 to 3. With the win and
        // STORY_QUEST_14 together it is 4.
        Game.ActiveDestinationIds.Add(destination);
        Game.PartyXP = 1;
        Repair(DataValidator.ValidatePartyXP_PostRel);
        // This has to follow the rule for experience, as the skills are expected to go by the
        // mended value: none at 1 and all six above it.
        Repair(DataValidator.ValidateSkills_PostRel);
        Assert.Equal(experience, Game.PartyXP);
        Assert.Equal(experience > 1 ? 6 : 0, Game.UnlockedSkills.Count);
    }

    [Fact]
    public void A_rune_is_in_one_hand_or_there_for_everyone()
    {
        Game.ItemInventory.Add(TestCampaign.Item("STORM_A_UPGRADED"));
        Repair(DataValidator.ValidateSharedWeapons_PostRel);
        // Only the better part is in the bags and no hero carries the rune, so the weapon is put
        // out for everyone.
        Assert.Equal(["WEAPON_RUNE_ICE_STORM"], Game.SharedWeaponIds);

        // A weapon made from its model starts with the plain part. Once it is carried, the rule
        // must take it off the shared list and also fit the better part from the bags.
        var carried = new SerializedWeapon(UserCollectionManager.GetWeapon("WEAPON_RUNE_ICE_STORM", true)!);
        Game.AllPlayers[0].EquippedWeapons.Add(carried);
        Repair(DataValidator.ValidateSharedWeapons_PostRel);
        Assert.Empty(Game.SharedWeaponIds);
        Assert.Equal("STORM_A_UPGRADED", carried.PartAId);
    }

    [Fact]
    public void A_weapon_takes_the_better_form_of_its_part_and_no_other_part()
    {
        Game.ItemInventory.RemoveAll(item => item.Id == "HAMMER_B_1");
        // HAMMER_B_10 is put in first on purpose: a rule that only compared the start of the ids
        // would come upon it before the right part.
        Game.ItemInventory.AddRange([TestCampaign.Item("HAMMER_B_10"), TestCampaign.Item("HAMMER_B_1_UPGRADED")]);
        Repair(DataValidator.ValidateEquippedWeapons_PostRel);
        Assert.Equal("HAMMER_B_1_UPGRADED", Game.AllPlayers[0].EquippedWeapons[0].PartBId);
    }

    [Fact]
    public void The_recipe_of_an_item_in_the_bags_has_been_used()
    {
        Game.ItemInventory.Add(TestCampaign.Item("WEAPON_PART_B_DUAL_BLADES_3"));
        Game.AvailableRecipeIds.AddRange(["RECIPE_WEAPON_PART_B_DUAL_BLADES_3", "R_ROOT"]);
        Repair(DataValidator.ValidateDiscoveredRecipes_PostRel);
        // The item in the bags proves that its recipe was used, so the recipe moves from the shop
        // to the discovered ones, marked as crafted. R_ROOT has no such item and stays.
        Assert.True(Assert.Single(Game.DiscoveredRecipes).Crafted);
        Assert.Equal(["R_ROOT"], Game.AvailableRecipeIds);
    }

    [Fact]
    public void New_meetings_of_the_act_join_those_that_the_party_has_had()
    {
        Game.AvailableTravelEvents.RemoveAll(met => met.TravelEventId == "BRIDGE");
        Game.AvailableTravelEvents[0].IsCompleted = true;
        Repair(DataValidator.AddNewTravelEvents);
        // The missing event is added at the end and as not completed, while the one already met
        // keeps its mark.
        Assert.Equal([("FORD", true), ("BRIDGE", false)], Game.AvailableTravelEvents.Select(met => (met.TravelEventId, met.IsCompleted)));
    }

    [Theory]
    [InlineData("TRUE", "WIN")]
    [InlineData("LOSE", "LOSE")]
    public void A_quest_once_noted_as_played_was_won(string before, string after)
    {
        GlobalBlackboard board = TestCampaign.AddActBoard();
        board.SetValue("Quest_8", before);
        // The ids are out of alphabetical order so that the log is seen to follow the list. It
        // gets one entry for each completed destination, with a dash in place of a date.
        Game.CompletedDestinationIds.AddRange(["b", "a"]);
        Repair(DataValidator.ValidateDataOnLoad);
        // Only the old mark TRUE is rewritten to WIN; a result that is already in the present
        // form, such as LOSE, is left alone.
        Assert.Equal(after, board.GetValue<string>("Quest_8"));
        Assert.Equal([("b", "-"), ("a", "-")], Game.CampaignLogEntries.Select(entry => (entry.EntryId, entry.DateCompleted)));
    }
}
