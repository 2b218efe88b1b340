/*
 * Plays the start of a campaign, from picking heroes to the first words of the story.
 * GoToHeroSelection opens the screen; Confirm leads from the picks to what the heroes carry, and
 * Set Out or its button from there to the story, with Back undoing a step. Items and feats are put
 * straight into the game's state where a test needs them. Results are read mostly from the game's
 * players, so a screen that merely looks right does not pass.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>A new campaign begins with the choice of its heroes and of what they carry.</summary>
[Trait("Category", "Slow")]
public sealed class HeroSelectionTests : PartyStage
{
    private static string[] Party => [.. Game.ActivePlayers.Select(player => player.HeroId)];

    [Fact]
    public void The_party_stands_in_the_order_of_picking_and_the_story_goes_on()
    {
        GoToHeroSelection();
        // One hero is too few: Confirm leaves the party empty, though Quillon stays picked.
        Click("Quillon", "Confirm");
        Assert.Empty(Party);

        // The second click on Pellam takes the first one back, which leaves Quillon and Tessaly.
        Click("Pellam", "Tessaly", "Pellam", "Confirm");
        Assert.Equal(["HERO_QUILLON", "HERO_TESSALY"], Party);

        // Going back from the loadout keeps the picks, so Meruvel joins as the third.
        Quest.Table.Press(HeroSelect.ParentWeaponLoadout.Object.FindBelow("Back")!);
        Click("Meruvel", "Confirm", "Set Out");
        Assert.Equal(["HERO_QUILLON", "HERO_TESSALY", "HERO_MERUVEL"], Party);
        Player.WaitFor("Go up to the lock.");
    }

    [Fact]
    public void Back_from_the_story_undoes_the_choice()
    {
        GoToHeroSelection();
        Click("Quillon", "Pellam", "Confirm", "Set Out");
        Player.WaitFor("Go up to the lock.");
        Quest.Engine.StepUntil(() => Hub.StoryMessageDialog.ParentChoices.BlocksPointer);
        Quest.Table.Press(Hub.StoryMessageDialog.ButtonBack.Object);
        Quest.Engine.StepUntil(() => HeroSelect.IsVisible);
        // Unlike the way back from the loadout, this one clears the picks, so the next party holds
        // neither Quillon nor Pellam.
        Assert.DoesNotContain(HeroSelect.HeroMiniViews, view => view.IsHighlighted);

        Click("Tessaly", "Meruvel", "Confirm", "Set Out");
        Assert.Equal(["HERO_TESSALY", "HERO_MERUVEL"], Party);
    }

    [Fact]
    public void A_fifth_hero_cannot_be_picked()
    {
        GoToHeroSelection();
        HeroSelect.SyncTo([.. UserCollectionManager.GetHeroes(true)], chooseHeroLoadout: false, showProvidedInventory: false, null);
        // The first four fill the party and Tessaly is turned away. Clicking Dorrin again frees a
        // place, which Meruvel takes at the end of the order.
        Click("Ostra", "Dorrin", "Pellam", "Quillon", "Tessaly", "Dorrin", "Meruvel", "Confirm");
        Assert.Equal(["HERO_OSTRA", "HERO_PELLAM", "HERO_QUILLON", "HERO_MERUVEL"], Party);
    }

    [Fact]
    public void A_trinket_has_one_bearer_and_a_rune_goes_back_to_the_party()
    {
        GoToHeroSelection();
        Gain("TRINKET5_ID", "WEAPON_PART_B_SWORD_1", "WEAPON_PART_A_ICE_STORM");
        Game.SharedWeaponIds.Add("WEAPON_RUNE_ICE_STORM");
        // The trinket starts with a hero who is not picked, and must still be free for Pellam to
        // take.
        Game.GetPlayer("HERO_OSTRA", false)!.EquippedTrinketId = "TRINKET5_ID";
        Click("Tessaly", "Pellam", "Confirm");
        UIHeroLoadout[] rows = HeroSelect.WeaponLoadouts;

        Quest.Table.Press(rows[1].Object.FindBelow("Trinket")!);
        Click("Blown Egg");
        Quest.Table.Press(rows[0].Object.FindBelow("Trinket")!);
        Rest();
        // Pellam bears the trinket by now, so the other row shows it but does not let it be
        // selected.
        Assert.False(HeroSelect.SecondaryTrinketCallout.Object.FindBelow<UIItemLoadoutMiniView>()!.ButtonSelect.Interactable);
        Click("Take none");
        Assert.Equal("HERO_PELLAM", Game.AllPlayers.Single(player => player.EquippedTrinket != null).HeroId);

        Quest.Table.Press(rows[0].Object.FindBelow("Weapon A")!);
        Click("Next part", "Next weapon", "Done");
        Assert.Equal("WEAPON_RUNE_ICE_STORM", Game.ActivePlayers[0].EquippedWeapons[0].Id);
        Assert.Empty(Game.SharedWeaponIds);

        Quest.Table.Press(rows[0].Object.FindBelow("Weapon A")!);
        Click("Next weapon");
        // Escape keeps the weapon just turned to instead of restoring the rune, which therefore
        // returns to the shared ones.
        Player.Press(Key.Escape);
        Assert.Equal("WEAPON_PART_B_SWORD_1", Game.ActivePlayers[0].EquippedWeapons[0].PartBId);
        Assert.Equal(["WEAPON_RUNE_ICE_STORM"], Game.SharedWeaponIds);
    }

    [Fact]
    public void What_a_hero_carries_names_the_cards_and_leads_to_an_unclaimed_one()
    {
        GoToHeroSelection();
        Click("Tessaly", "Pellam", "Confirm");
        Game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_TESSALY_01", 3));
        Game.RealCompletedFeats.Add("FEAT_TESSALY_01");
        // The row is filled again by hand, because the feat was added behind the screen's back.
        HeroSelect.WeaponLoadouts[0].SyncTo(Game.ActivePlayers[0]);
        Click("Claim your feat’s reward.", "Claim", "Continue");
        Player.Press(Key.Escape);
        Rest();
        Assert.Equal(["Shout Across Water", "None yet. Feats earn them."],
            HeroSelect.WeaponLoadouts[..2].Select(row => row.TextCards.Text));
    }

    [Fact]
    public void Keys_alone_choose_a_party_and_what_it_carries()
    {
        GoToHeroSelection();
        Gain("TRINKET5_ID", "WEAPON_PART_B_DUAL_BLADES_1");
        foreach (UIBasicHeroMiniView hero in HeroSelect.HeroMiniViews[1..3]) Submit(hero.Object);
        Submit(HeroSelect.ConfirmPartyButton.Object);
        foreach (string control in (string[])["Trinket", "Blown Egg", "Weapon A", "Next part", "Done"])
        {
            // A control may appear only after the one before was used, so each is awaited. The
            // name found may belong to a piece inside the button, hence the search upwards.
            Player.WaitFor(control);
            Submit(ScreenWatch.Find(control)!.FindAbove<Button>()!.Object);
        }
        Submit(HeroSelect.ConfirmLoadoutButton.Object);
        Assert.Equal(["HERO_PELLAM", "HERO_MERUVEL"], Party);
        // The controls found by name are those of the second hero's row, so the changes are looked
        // for at index 1.
        Assert.Equal(("TRINKET5_ID", "WEAPON_PART_B_DUAL_BLADES_1"),
            (Game.ActivePlayers[1].EquippedTrinketId, Game.ActivePlayers[1].EquippedWeapons[0].PartBId));
        Player.WaitFor("Go up to the lock.");
    }
}
