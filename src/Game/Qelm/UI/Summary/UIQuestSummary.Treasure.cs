namespace Orvik.Qelm;

// What the party brings home.
public sealed partial class UIQuestSummary
{
    private void ShowTreasure(SerializedQuestSummary summary)
    {
        Show(PoolItemsGained, new GoldDetails(summary.ObtainedGold), summary.ObtainedGold);
        for (int i = 0; i < summary.ObtainedTreasureIDs.Count; i++)
        {
            ItemModel? item = UserCollectionManager.GetItem(summary.ObtainedTreasureIDs[i], true);
            if (item is null or ConsumableModel) continue;
            Show(item is RecipeModel ? PoolRecipeGained : PoolItemsGained, item, summary.ObtainedTreasureQty[i]);
        }
    }

    /// <summary>Recipes look different, but stand in one row with the rest.</summary>
    private void Show(PrefabPool pool, IItemDetails details, int quantity)
    {
        if (pool.Spawn<UIItemMiniView>(active: true) is not { } tile) return;
        tile.SyncTo(details, quantity, showCheckmark: false, showSellPrice: false, disableButton: true);
        tile.Object.SetParent(PoolItemsGained.Object, keepWorldPlace: false);
        tile.Object.MoveToLast();
    }

    private void ReturnTreasure()
    {
        PoolItemsGained.ReturnAll();
        PoolRecipeGained.ReturnAll();
    }
}
