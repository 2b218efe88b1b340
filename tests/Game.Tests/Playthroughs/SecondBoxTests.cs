using System.Text.Json.Nodes;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The second box is taken off the shelf in the middle of a campaign, and put back.</summary>
[Trait("Category", "Slow")]
public sealed class SecondBoxTests
{
    private const string Box = "The Long Supper", Add = "I own this", TakeOut = "Take out", Missing = "Something is missing";

    [Theory]
    [InlineData(Act.ActI)]
    [InlineData(Act.ActII)]
    public void A_campaign_that_was_played_with_the_second_box_waits_for_it_unharmed(Act act)
    {
        using var game = new ShippedMap(ShippedQuest.FromTitle(act));
        game.Table.Settle();
        game.EndQuest(isWon: true);
        game.GoHome();
        if (act == Act.ActI)
        {
            game.Save();
            OpenTitle(game);
            game.PressOnTitle("Collection", Box, Add);
            Leave(game);
            game.PressOnTitle("Continue");
            WaitForParty(game);
            game.PressOnTitle("Add and Play");
            game.FinishLoading();
            game.GoHome();
        }
        Campaign.DiscoveredRecipes.Add(new SerializedRecipe(UserCollectionManager.GetProduct("PRODUCT_ACT_2", true)!.Recipes[0]));
        game.Save();
        string[] before = Describe();

        OpenTitle(game);
        game.PressOnTitle("Collection", Box, TakeOut);
        // The campaign plays with the box, so the players are asked whether they mean it.
        new TestPlayer(game.Engine).Click(TitlesceneController.Instance.CollectionManager.ActProductDetails.InUseWarning
            .FindAllBelow<Button>(includeInactive: false).Single(button => !button.AnswersEscape).Object);
        Leave(game);
        Assert.Empty(UserCollectionManager.GetQuestsByAct(true, Act.ActII));
        game.PressOnTitle("Continue");
        game.Engine.StepUntil(() => ScreenWatch.Find(Missing) != null);
        Assert.NotNull(ScreenWatch.Find(Box));

        game.PressOnTitle("Add and Play");
        game.FinishLoading();
        game.GoHome();
        Assert.Equal(before, Describe());
        Assert.Empty(game.Complaints);
    }

    /// <summary>The page of a box needs its picture, whose pack opens meanwhile.</summary>
    private static void OpenTitle(ShippedMap game)
    {
        game.OpenTitle();
        game.Engine.StepUntil(() => PersistentGameObject.Instance.ABLoader.GetBundle("qelm/productbox") != null);
    }

    /// <summary>From the page of the box to the menu.</summary>
    private static void Leave(ShippedMap game)
    {
        for (int page = 0; page < 2; page++)
        {
            game.Engine.Step(60);
            new TestPlayer(game.Engine).Press(Key.Escape);
        }
        WaitForParty(game);
        game.Engine.Step(90);
    }

    /// <summary>The menu and the list of campaigns name it as soon as they have read the saves.</summary>
    private static void WaitForParty(ShippedMap game) => game.Engine.StepUntil(() => ScreenWatch.Find("The Late Ones") != null);

    private static string[] Describe() =>
        [.. JsonNode.Parse(Json.ToText(Campaign))!.AsObject().Select(field => $"{field.Key}: {field.Value?.ToJsonString()}")];
}
