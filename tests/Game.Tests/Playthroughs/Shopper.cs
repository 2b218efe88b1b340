/*
 * Plays a visit to the city by pressing what players would press, and checks the gold after each
 * purchase. GoRound is the way in: it buys the missing materials for one recipe, then one featured
 * item, and goes back before it enters the workshop. Both purchases are chosen so that Savings
 * stays in the purse. Bought counts the featured item only, not the materials.
 */
using Orvik.Qelm.WorldMap;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Spends the party's pay in the city: makes one thing and buys one, as far as the gold goes.</summary>
public sealed class Shopper(ShippedMap game)
{
    /// <summary>What is left for the events that ask a price.</summary>
    public const int Savings = 30;

    public int Bought { get; private set; }

    public int Made { get; private set; }

    private static ShopController Shop => Map.ShopController;

    public void GoRound()
    {
        Enter("Shop");
        if (Campaign.DiscoveredRecipes.Find(CanBeCompleted) is { Model: { } recipe })
        {
            foreach (RecipeModel.MaterialCost cost in recipe.Ingredients.Where(cost => Lack(cost) > 0)) Buy(cost.Material!, Lack(cost));
        }
        // The gold is read anew here, after the materials are paid for: with 100 left, an item may
        // cost up to 70.
        if (Shop.FeaturedItems.Keys.FirstOrDefault(item => item.GetValue(false) <= Campaign.Gold - Savings) is { } wanted)
        {
            Buy(wanted, 1);
            Bought++;
        }
        Press("Back");

        // This searches all known recipes again, so it may make another one than that for which
        // materials were bought.
        if (Campaign.DiscoveredRecipes.Find(known => known.CanCraftQty > 0) is { } ready) Make(ready);
    }

    /// <summary>
    /// With 3 needed and 1 owned this gives 2, and with 5 owned 0.
    /// </summary>
    private static int Lack(RecipeModel.MaterialCost cost) => Math.Max(0, cost.Qty - Campaign.GetCraftingMaterialAmount(cost.Material!));

    /// <summary>
    /// A material that the shop lacks counts as a stock of 0, which is enough only if the party
    /// needs no more of it.
    /// </summary>
    private static bool CanBeCompleted(SerializedRecipe known) => known is { Crafted: false, Model: { } recipe }
        && recipe.Ingredients.All(cost => Lack(cost) <= Shop.Materials.GetValueOrDefault(cost.Material!))
        && recipe.Ingredients.Sum(cost => Lack(cost) * cost.Material!.GetValue(false)) <= Campaign.Gold - Savings;

    private void Buy(ItemModel item, int amount)
    {
        int left = Campaign.Gold - amount * item.GetValue(false);
        Choose(item);
        // Materials take one press for each piece, while other items are bought without setting a
        // number.
        for (int more = 0; more < amount && item is CraftingMaterialModel; more++) Press("More");
        Press("Purchase");
        Assert.Equal(left, Campaign.Gold);
        if (Stage.FindAll<UIShopDialog>().Single().PartBought.PartToEquip != null) Press("Equip");
    }

    private void Make(SerializedRecipe known)
    {
        Enter("Workshop");
        Choose(known.Model!);
        Press("Craft");
        Assert.True(known.Crafted);
        UICraftingDialog workshop = Stage.FindAll<UICraftingDialog>().Single();
        Press(workshop.CraftingFX.PartToEquip == null ? "Dismiss" : "Equip");
        Press("Back");
        Made++;
    }

    /// <summary>The first visit begins with a lesson.</summary>
    private void Enter(string place)
    {
        Press(place);
        game.Engine.Step(60);
        game.Table.SettleUntil(() => !PersistentGameObject.Instance.ProcessStack.IsProcessing);
    }

    private void Choose(ItemModel item)
    {
        game.Engine.Step(60);
        UIItemMiniView tile = Stage.FindAll<UIItemMiniView>().First(view => view.IsModel(item) && view.ViewButton is { IsUsable: true }
            && ScreenWatch.IsVisible(view.Object));
        tile.Object.FindAbove<ScrollView>()?.BringIntoView(tile.RectTransform);
        game.Table.Press(tile.Object);
    }

    private void Press(string what)
    {
        game.Engine.Step(60);
        game.Press(what);
    }
}
