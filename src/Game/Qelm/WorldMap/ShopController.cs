namespace Orvik.Qelm.WorldMap;

/// <summary>The stock of the city's shop. It has one from the start; what was saved takes its place.</summary>
public sealed partial class ShopController
{
    /// <summary>Recipes and items, each with how many are left: one, or none once the party has bought it.</summary>
    public readonly OrderedDictionary<ItemModel, int> FeaturedItems = [];

    public readonly OrderedDictionary<CraftingMaterialModel, int> Materials = [];

    public ShopController() => RotateStock();

    /// <summary>Offers other goods.</summary>
    public void RotateStock()
    {
        ClearAllStock();
        GenerateFeaturedItems();
        GenerateMaterials();
        StockForRecipes();
    }

    public void ClearAllStock()
    {
        Materials.Clear();
        FeaturedItems.Clear();
    }

    /// <summary>Puts the stock into the current game, to be saved with it.</summary>
    public void SaveShopData() => GameData.Game.ShopData =
    [
        .. FeaturedItems.Select(entry => new SerializedShopItem(entry.Key.Id, entry.Value)),
        .. Materials.Select(entry => new SerializedShopItem(entry.Key.Id, entry.Value))
    ];

    /// <summary>Takes the stock from the current game, if that has one.</summary>
    public void LoadShopData()
    {
        if (GameData.Game.ShopData.IsNullOrEmpty()) return;
        ClearAllStock();
        foreach (SerializedShopItem saved in GameData.Game.ShopData)
        {
            // Players may have put away the box that an item came from.
            ItemModel? item = saved.GetItemModel();
            if (item is CraftingMaterialModel material) Materials[material] = saved.qty;
            else if (item != null) FeaturedItems[item] = saved.qty;
        }
    }
}
