/*
 * Tests the heroes as a party: who is active, what they own and wear, and how their fields are
 * changed by number. A hero stays in AllPlayers throughout; AddActivePlayer gives one a place in
 * the party and ClearActivePlayers sends all home. Tests therefore add the heroes they need first,
 * and the order of adding sets the places that later checks rely on.
 */
namespace Rendmark.Game.Tests.Records;

public sealed class PartyTests : IDisposable
{
    private readonly TestCampaign _campaign = new();

    private SerializedGame Game => _campaign.Game;

    public void Dispose() => _campaign.Dispose();

    [Theory]
    [InlineData(0, -1, new[] { -1 })]
    [InlineData(1, 0, new[] { 0 })]         // nobody else is there
    [InlineData(2, -1, new[] { 0, 1 })]
    [InlineData(2, 0, new[] { 1 })]
    public void Chance_picks_among_the_party(int size, int excluded, int[] possible)
    {
        for (int i = 0; i < size; i++) Game.AddActivePlayer(Game.AllPlayers[i].HeroId, i);
        // Forty draws are gathered so that each possible place turns up; with even odds between
        // two, one stays out with a chance of 2 in 2^40. An empty party gives -1, and a lone hero
        // is picked even when excluded.
        int[] picks = Enumerable.Range(0, 40).Select(_ => Game.GetRandomPlayerIndex(excluded)).Distinct().Order().ToArray();
        Assert.Equal(possible, picks);
    }

    [Fact]
    public void Heroes_go_home_healed_with_what_they_carry()
    {
        Game.AddActivePlayer("HERO_PELLAM", 0);
        SerializedPlayer pellam = Game.GetPlayer("HERO_PELLAM", activeOnly: true)!;
        (pellam.HealthState, pellam.DamageBonus, pellam.EquippedTrinketId) = (HeroHealth.MajorInjury, 2, "ROOT");
        Game.ClearActivePlayers();
        // Injury, damage bonus and place belong to the quest and are reset, with -1 for no place.
        // The trinket belongs to the hero and stays.
        Assert.Equal((HeroHealth.Normal, 0, -1, "ROOT"), (pellam.HealthState, pellam.DamageBonus, pellam.Index, pellam.EquippedTrinketId));
        Assert.Equal(-1, Game.GetPlayerIndex("HERO_PELLAM", activeOnly: true));
        // Among all heroes the number is the position in AllPlayers, where Pellam is second,
        // whether active or not.
        Assert.Equal(1, Game.GetPlayerIndex("HERO_PELLAM", activeOnly: false));
    }

    [Fact]
    public void Only_act_one_puts_the_starting_parts_into_the_bags()
    {
        Assert.Equal(["HAMMER_A_1", "HAMMER_B_1", "HAMMER_C_1", "CROSSBOW_A_1", "WAND_A_1"], Game.ItemInventory.Select(item => item.Id));
        // The bags are shared, so a hero's parts are those that fit the hero's weapons; WAND_A_1
        // is in the bags but not among Ostra's.
        Assert.Equal(["HAMMER_A_1", "HAMMER_B_1", "HAMMER_C_1", "CROSSBOW_A_1"], Game.AllPlayers[0].GetOwnedWeaponPartIds());

        var later = new SerializedGame(DataConstants.ACT_2_CAMPAIGN_ID);
        later.Initialize();
        Assert.Equal(["HAMMER", "CROSSBOW"], later.AllPlayers[0].EquippedWeapons.Select(weapon => weapon.Id));
        // Heroes of a later act still have their weapons, but the parts are not put into the bags.
        Assert.Empty(later.ItemInventory);
    }

    [Fact]
    public void A_trinket_acts_for_its_wearer()
    {
        Game.AddActivePlayer("HERO_OSTRA", 0);
        Game.AddActivePlayer("HERO_PELLAM", 1);
        Game.ActivePlayers[0].EquippedTrinketId = "ROOT";
        Game.ActivePlayers[1].EquippedTrinketId = "ROOT_PLUS";
        Assert.Equal("ROOT", Assert.Single(Game.GetActiveTrinket("HERO_OSTRA")).Id);
        // Pellam wears ROOT_PLUS, yet it is not active for this hero. The search below therefore
        // finds the plain ROOT on Ostra, and isUpgraded is false although the better form is worn
        // in the party.
        Assert.Empty(Game.GetActiveTrinket("HERO_PELLAM"));
        Assert.True(Game.GetEquippedTrinketOnActive(TrinketModel.TrinketAbilityType.HeartThornRoot, out bool isUpgraded));
        Assert.False(isUpgraded);
        // Each hero gives the B and C part of every weapon and then the trinket; A parts are not
        // listed. Ostra's hammer has both and the crossbow neither, which makes two names, two
        // nulls and ROOT. Pellam's one weapon makes two nulls and ROOT_PLUS. Missing parts keep
        // their places as null.
        Assert.Equal(["HAMMER_B_1", "HAMMER_C_1", null, null, "ROOT", null, null, "ROOT_PLUS"],
            Game.GetActiveHeroesWeaponPartsAndTrinkets().Select(item => item?.Id));
    }

    [Theory]
    [InlineData(HeroHealth.Normal, false)]
    [InlineData(HeroHealth.MinorInjury, true)]
    [InlineData(HeroHealth.Defeated, false)]
    public void Trees_change_a_hero_with_a_step_to_go_back_to(HeroHealth health, bool isInjured)
    {
        SerializedPlayer ostra = Game.AllPlayers[0];
        SerializedPlayer.SetIntField(ostra, SerializedPlayer.IntFields.HealthState, (int)ostra.HealthState);
        // Writing the value that is already there is no change and opens no history.
        Assert.Equal(0, GameData.Instance.History.Count);
        SerializedPlayer.SetIntField(ostra, SerializedPlayer.IntFields.VirtueTwo, 12);
        SerializedPlayer.SetIntField(ostra, SerializedPlayer.IntFields.HealthState, (int)health);
        // The virtue is the first real change and opens the one entry; a change of health after it
        // adds none.
        Assert.Equal((1, 12), (GameData.Instance.History.Count, ostra.VirtueTwoValue));
        Assert.Equal(isInjured, SerializedPlayer.GetBoolField(ostra, SerializedPlayer.BoolFields.IsInjured));
        Assert.Equal("HERO_OSTRA", SerializedPlayer.GetStringField(ostra, (SerializedPlayer.StringFields)7));
    }
}
