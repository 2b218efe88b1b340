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
        TellOfKeptConsumables(summary);
    }

    /// <summary>Most consumables end with the quest and get no tile. Those that the party owns from now on are named.</summary>
    private void TellOfKeptConsumables(SerializedQuestSummary summary)
    {
        string kept = string.Join(", ", summary.ObtainedTreasureIDs.Select(id => GameData.Game.GetItem(id)?.Model)
            .OfType<ConsumableModel>().Select(ItemTexts.NameOf));
        // Only the end of an act leads on to something else than the map.
        string hint = OrvikLocalization.Get(VisualsLost.IsSwitchedOn ? "UI_SUMMARY_HINT_LOST"
            : _continueButtonCallback != null ? "UI_SUMMARY_HINT_ACT" : "UI_SUMMARY_HINT");
        TextHint.Text = kept == "" ? hint : $"{ItemTexts.Format("UI_SUMMARY_KEPT", kept)}\n{hint}";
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
