/*
 * A short quest tree gives the party a sword part and then goes on to a message, with an offer to
 * fit the part in between. The constructor runs the tree up to the treasure, and AnswerOffer
 * continues from there and answers by keys.
 */
using Rendmark.Game.Tests.Quests;
using static Rendmark.Game.Tests.Goods.GoodsStage;

namespace Rendmark.Game.Tests.Goods;

/// <summary>A weapon part that the party gets between two quests, away from the armory.</summary>
public sealed class FoundPieceTests : IDisposable
{
    private const string Old = "WEAPON_PART_B_SWORD_0", New = "WEAPON_PART_B_SWORD_1";

    private readonly GoodsStage _stage = new();

    public FoundPieceTests()
    {
        // With one id left to draw from, the treasure is certain to be the new part.
        GameData.Game.AvailableItemIds.RemoveAll(id => id != New);
        QuestStage.ReadTree("""
            <GiveTreasure isItemEnabled="true"/>
            <MessageNode key="ROAD_WALK_ON"/>
            """).Run();
        _stage.Settle();
    }

    private static string GoesOn => OrvikLocalization.Get("ROAD_WALK_ON");

    private static string Fitted => GameData.Game.GetPlayer("HERO_TESSALY", activeOnly: false)!.FindWeapon(WeaponClasses.Sword)!.PartBId;

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("Equip", New)]
    [InlineData("Dismiss", Old)]
    public void It_serves_in_the_next_quest_if_the_players_say_so(string answer, string fitted)
    {
        AnswerOffer(answer);
        Assert.Equal((fitted, true), (Fitted, _stage.Player.Sees(GoesOn)));
        Assert.Single(GameData.Game.ItemInventory, item => item.Id == New);
    }

    [Fact]
    public void Back_takes_it_off_again_and_it_is_offered_anew()
    {
        AnswerOffer("Equip");
        // Back must undo the fitting as well as the step, so the old part is in the sword again
        // and the second offer starts from the same state as the first.
        _stage.Click("Back");
        Assert.Equal((Old, false), (Fitted, _stage.Player.Sees(GoesOn)));
        AnswerOffer("Equip");
        Assert.Equal((New, true), (Fitted, _stage.Player.Sees(GoesOn)));
    }

    private void AnswerOffer(string answer)
    {
        _stage.Click("Continue");
        _stage.Player.WaitFor(answer);
        // A Return the moment it appears is not meant for it.
        _stage.Settle();
        _stage.PressByKeys(ScreenWatch.Find(answer)!);
        _stage.Player.WaitUntilGone("PieceFound");
        _stage.Settle();
    }
}
