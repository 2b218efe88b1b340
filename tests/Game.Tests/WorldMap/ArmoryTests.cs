/*
 * Walks through the armory's choice of weapons and parts for one hero. SetSelectedHero loads the
 * hero's two hands into WeaponsData and the spare weapons into a list; SwitchWeapon and
 * SwitchWeaponPart then step through what is available. The game's own record of who holds a
 * shared weapon changes only when SetPlayerWeapons is called.
 */
using Orvik.Qelm.Extension;
using Orvik.Qelm.WorldMap;
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.WorldMap;

public sealed class ArmoryTests : IDisposable
{
    private const string Ostra = "HAMMER CROSSBOW";

    private readonly TestCampaign _campaign = new();
    private readonly ArmoryController _armory = new();

    private SerializedGame Game => _campaign.Game;

    /// <summary>
    /// The spare weapons, without those in the hands.
    /// </summary>
    private string Hands => string.Join(' ', _armory.WeaponsData.Select(hand => hand.Model?.Id));

    private string Choice => string.Join(' ', _armory.GetAvailableWeapons().Select(weapon => weapon.Id));

    public void Dispose() => _campaign.Dispose();

    [Fact]
    public void Forward_brings_the_weapons_in_their_order_and_backward_the_last_one_back()
    {
        _armory.SetSelectedHero(0);
        // The list is the armory's own, so adding to it changes the choice. The indices of the
        // hands have to be put right afterwards by the call below.
        _armory.GetAvailableWeapons()
            .AddRange(new[] { "WAND", "RUNE_ICE" }.Select(id => new SerializedWeapon(UserCollectionManager.GetWeapon(id, true)!)));
        _armory.FixWeaponDataIndexOnAddRuneWeapons();
        Assert.Equal(Ostra, Hands);
        // Hammer, wand and rune form a ring in that order. The weapon put down returns to its own
        // place in it, so two steps forward and one back end at the wand.
        _armory.SwitchWeapon(0, 1);
        Assert.Equal(("WAND CROSSBOW", "HAMMER RUNE_ICE"), (Hands, Choice));
        _armory.SwitchWeapon(0, 1);
        Assert.Equal(("RUNE_ICE CROSSBOW", "HAMMER WAND"), (Hands, Choice));
        _armory.SwitchWeapon(0, -1);
        Assert.Equal(("WAND CROSSBOW", "HAMMER RUNE_ICE"), (Hands, Choice));
    }

    [Fact]
    public void A_hero_without_other_weapons_keeps_those()
    {
        _armory.SetSelectedHero(0);
        _armory.SwitchWeapon(0, 1);
        Assert.Equal((Ostra, ""), (Hands, Choice));
        _armory.SetSelectedHero(-1);
        // Without a hero there are still two hands, both without a model; joined, they give a
        // single space.
        Assert.Equal((" ", null), (Hands, _armory.SelectedPlayer));
    }

    [Fact]
    public void A_rune_that_a_hero_takes_is_not_for_the_others_and_keeps_its_parts()
    {
        // The part ICE_A brings the weapon RUNE_ICE with it, shared by the party.
        Game.AddTreasureDuringQuest(TestCampaign.Item("ICE_A"), quest: true);
        _armory.SetSelectedHero(0);
        _armory.SwitchWeapon(1, 1);
        ArmoryWeapon rune = _armory.WeaponsData[1];
        Assert.Equal(("RUNE_ICE", 0, false),
            (rune.Model!.Id, rune.AvailablePartsCount(WeaponPartSlots.B), rune.HasAvailableParts(WeaponPartSlots.B)));
        // Taken in hand but not yet stored, so the game still lists the rune as shared.
        Assert.Equal(["RUNE_ICE"], Game.SharedWeaponIds);

        ArmoryController.SetPlayerWeapons(_armory.SelectedPlayer, _armory.WeaponsData[0], rune);
        Assert.Empty(Game.SharedWeaponIds);
        Assert.Equal(["HAMMER", "RUNE_ICE"], Game.AllPlayers[0].EquippedWeapons.Select(weapon => weapon.Id));
    }

    [Fact]
    public void Parts_go_round_in_both_directions()
    {
        Game.ItemInventory = [.. new[] { "HAMMER_B_1", "WAND_A_1", "HAMMER_B_2" }.Select(TestCampaign.Item)];
        _armory.SetSelectedHero(0);
        ArmoryWeapon hammer = _armory.WeaponsData[0];
        // The wand's part does not fit, which leaves two parts for slot B.
        Assert.Equal((2, 0), (hammer.AvailablePartsCount(WeaponPartSlots.B), hammer.SelectedPartBIndex));
        // One step back from index 0 wraps round to the last, index 1; the step forward wraps to 0
        // again.
        _armory.SwitchWeaponPart(0, WeaponPartSlots.B, -1);
        Assert.Equal(("HAMMER_B_2", 1), (hammer.ToSerialized()!.PartBId, hammer.SelectedPartBIndex));
        _armory.SwitchWeaponPart(0, WeaponPartSlots.B, 1);
        Assert.Equal("HAMMER_B_1", hammer.PartB!.Id);

        _armory.SwitchWeaponPart(0, WeaponPartSlots.C, 1);
        // The inventory has no part for slot C, so the hammer keeps its own and the index is -1.
        Assert.Equal(("HAMMER_C_1", -1), (hammer.PartC!.Id, hammer.SelectedPartCIndex));
    }

    [Fact]
    public void Every_class_of_weapon_has_a_name_that_players_can_read()
    {
        string table =
            File.ReadAllText(Path.Combine(Repository.Root, "content/loc/en.pack/Qelm/Localization/QXV01/en/MainLocalization.csv"));
        // The line break and the comma enclose the key, so a longer key that merely contains the
        // name does not count.
        Assert.All(Enum.GetValues<WeaponClasses>(), kind => Assert.Contains($"\nWEAPON_{kind.GetStringValue()},", table));
        Assert.Equal("WAR_HAMMER", WeaponClasses.Warhammer.GetStringValue());
        Assert.Null(WeaponPartSlots.A.GetStringValue());
    }
}
