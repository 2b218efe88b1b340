/*
 * Checks how a new campaign begins: naming the party, finding a free slot for it and carrying over
 * what an earlier act has left. The first tests go through the screen by typing and clicking. The
 * last one calls PartyNameController directly, handing it the prior information first and then a
 * game to add it to.
 */
using Rendmark.Game.Tests.UI;

namespace Rendmark.Game.Tests.Titlescene;

public sealed class NewCampaignTests : IDisposable
{
    private readonly TitleStage _stage = new();

    public NewCampaignTests() => ShippedHub.Create();

    public void Dispose() => _stage.Dispose();

    private void OpenPartyName()
    {
        _stage.Open();
        _stage.Player.Click("New Campaign");
        _stage.Wait(90);
    }

    [Fact]
    public void A_party_is_named_and_sent_off_into_the_lowest_free_slot()
    {
        // Leaves a gap at 3, which has to be filled before any slot above 4.
        foreach (int slot in (int[])[1, 2, 4]) TestSaves.Add(slot, "Somebody else");
        OpenPartyName();
        _stage.Player.Type("The Wet Socks");
        _stage.Player.Click("Set Out");
        _stage.Player.WaitFor("How hard shall it be?");
        Assert.Equal(3, GameData.Instance.CurrentSaveIndex);

        // Who thinks again finds the name as it was.
        _stage.Wait(30);
        _stage.Player.Click("Back");
        _stage.Wait(30);
        Assert.Equal("The Wet Socks", TitlesceneController.Instance.PartyName.InputPartyName.Text);
    }

    /// <summary>
    /// An empty name is refused, while a single blank passes, and nine campaigns still leave the
    /// tenth slot free. With ten saved there is no slot left, whatever the name.
    /// </summary>
    [Theory]
    [InlineData("", 0, "The party needs a name")]
    [InlineData(" ", 9, "How hard shall it be?")]
    [InlineData("One Too Many", 10, "No room for another promise")]
    public void What_stands_in_the_way_is_said(string name, int campaigns, string answer)
    {
        for (int i = 0; i < campaigns; i++) TestSaves.Add(i + 1, "Somebody else");
        OpenPartyName();
        _stage.Player.Type(name);
        _stage.Player.Click("Set Out");
        Assert.True(_stage.Player.Sees(answer));
    }

    [Fact]
    public void A_later_act_takes_over_what_an_earlier_one_left_once()
    {
        TitleStage.Own("PRODUCT_ACT_2", true);
        _stage.Open();
        var upgrade = (ItemModel)UserCollectionManager.GetArmors(true).First(armor => armor.IsUpgrade);
        // Offers the base item of the upgrade. Taking over the upgrade must remove it from the
        // available ones, so that only "OTHER" remains.
        var game = new SerializedGame(DataConstants.ACT_2_CAMPAIGN_ID) { AvailableItemIds = [upgrade.BaseItemId, "OTHER"] };
        PartyNameController prior = TitlesceneController.Instance.PartyName;
        prior.ApplyPriorInformationToSerializedGame([new SerializedItem(upgrade)], null, ["FEAT"], null,
            null, null, ["STORY_QUEST_1"], xp: 0);
        // The 7 must become the 0 handed over above: experience is replaced and not added up.
        game.PartyXP = 7;
        prior.AddPriorInformationToSerializedGame(game);
        Assert.Equal((upgrade.Id, "OTHER", "FEAT", "STORY_QUEST_1", 0),
            (game.ItemInventory[^1].Id, game.AvailableItemIds.Single(), game.RealCompletedFeats.Single(),
                game.CompletedDestinationIds.Single(), game.PartyXP));

        // A second game gets nothing, since the first one has used the information up; its
        // experience stays at 7 and its inventory empty.
        var next = new SerializedGame(DataConstants.ACT_2_CAMPAIGN_ID) { PartyXP = 7 };
        prior.AddPriorInformationToSerializedGame(next);
        Assert.Equal((0, 7), (next.ItemInventory.Count, next.PartyXP));
    }
}
