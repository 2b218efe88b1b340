namespace Orvik.Qelm.WorldMap;

// What the party buys and sells. The shop's screen offers only what the party can pay for and the shop has.
public sealed partial class ShopController
{
    /// <summary>What the players look at.</summary>
    public ItemModel? SelectedItem;

    /// <summary>The material for sale, and how much of it the party has.</summary>
    public (CraftingMaterialModel? Material, int Qty) MaterialSelling;

    /// <summary>How many of the selected item the shop has.</summary>
    public int GetSelectedItemQty()
    {
        if (SelectedItem is CraftingMaterialModel material) return Materials.GetValueOrDefault(material);
        if (SelectedItem != null) return FeaturedItems.GetValueOrDefault(SelectedItem);
        OrvikDebug.LogWarning("ShopController Warning: Trying to get Selected Item Amount while there is no Selected Item");
        return 0;
    }

    public CraftingMaterialModel? GetSelectedCraftingMaterial() => SelectedItem as CraftingMaterialModel;

    public void PurchaseSelectedItem(int qty)
    {
        if (SelectedItem is not { } item) return;
        GiveToParty(item, qty);
        GameData.Game.Gold -= qty * item.GetValue(sellValue: false);
        if (item is CraftingMaterialModel material) Materials[material] = Materials.GetValueOrDefault(material) - qty;
        else FeaturedItems[item] = 0;
    }

    /// <summary>Since the stock was drawn, the party may have come by one of its recipes, or by what that makes.</summary>
    public void WithdrawOwned()
    {
        foreach (ItemModel item in FeaturedItems.Keys.ToList())
            if (item is RecipeModel recipe ? GameData.Game.GetDiscoveredRecipe(recipe) != null : GameData.Game.HasEnoughOf(item))
                FeaturedItems[item] = 0;
    }

    /// <summary>
    /// Has in stock what each recipe lacks that the party knows or can buy here. So no recipe waits for an essence that isn't
    /// drawn, and there is something new to make after each quest.
    /// </summary>
    public void StockForRecipes()
    {
        IEnumerable<RecipeModel> known = GameData.Game.DiscoveredRecipes.Where(held => held.IsOpen).Select(held => held.Model!);
        IEnumerable<RecipeModel> offered = FeaturedItems.Where(offer => offer.Value > 0).Select(offer => offer.Key).OfType<RecipeModel>();
        foreach (RecipeModel.MaterialCost cost in known.Concat(offered).SelectMany(recipe => recipe.Ingredients))
        {
            if (cost.Material is not { } material) continue;
            int lack = cost.Qty - GameData.Game.GetCraftingMaterialAmount(material);
            if (lack > Materials.GetValueOrDefault(material)) Materials[material] = lack;
        }
    }

    /// <summary>The party can buy back what it has sold, at the full price.</summary>
    public void SellSelectedMaterial(int qty)
    {
        if (GetSelectedCraftingMaterial() is not { } material) return;
        int left = MaterialSelling.Qty - qty;
        MaterialSelling = (material, left);
        if (GameData.Game.GetCraftingMaterial(material) is { } held)
        {
            held.Qty = left;
            if (left < 1) GameData.Game.CraftingMaterials.Remove(held);
        }
        GameData.Game.Gold += qty * material.GetValue(sellValue: true);
        Materials[material] = Materials.GetValueOrDefault(material) + qty;
    }

    private static void GiveToParty(ItemModel item, int qty)
    {
        switch (item)
        {
            case CraftingMaterialModel material:
                GameData.Game.AddMaterial(material, qty);
                break;
            case ConsumableModel consumable:
                GameData.Game.AddConsumable(consumable, qty);
                break;
            case RecipeModel recipe:
                GameData.Game.AddTreasureDuringQuest(new SerializedRecipe(recipe), quest: true);
                GameData.Game.AvailableRecipeIds.Remove(recipe.Id);
                break;
            default:
                GameData.Game.AddTreasureDuringQuest(new SerializedItem(item), quest: true);
                GameData.Game.AvailableItemIds.Remove(item.Id);
                GameData.Game.RetireRecipeOf(item);
                break;
        }
    }
}
