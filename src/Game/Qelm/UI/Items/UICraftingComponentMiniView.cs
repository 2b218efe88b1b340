namespace Orvik.Qelm;

/// <summary>One ingredient of a recipe: how much of it the party has, against how much it takes.</summary>
public sealed class UICraftingComponentMiniView : Component
{
    public UIItemMiniView? ItemMiniView;
    public Label TextQtyRequired = null!;
    public Label TextName = null!;

    /// <summary>A check mark or a cross, so that colour doesn't speak alone.</summary>
    public Panel? Verdict;

    /// <summary>Fills its parent as far as the party has the ingredient.</summary>
    public Panel? BarFill;

    public Panel? BarSteps;

    /// <summary>What a recipe takes. A better form takes the plain one first.</summary>
    public static IEnumerable<(ItemModel Item, int Required)> IngredientsOf(RecipeModel recipe)
    {
        if (recipe.IsUpgrade && UserCollectionManager.GetItem(recipe.BaseItemId, true) is { } plain) yield return (plain, 1);
        foreach (RecipeModel.MaterialCost cost in recipe.Ingredients)
            if (cost.Material != null) yield return (cost.Material, cost.Qty);
    }

    public static int CountOwned(IItemDetails details) => details switch
    {
        CraftingMaterialModel material => GameData.Game.GetCraftingMaterialAmount(material),
        ItemModel item when GameData.Game.GetItem(item) != null => 1,
        _ => 0,
    };

    public void SyncTo(IItemDetails details, int required)
    {
        if (ItemMiniView == null) OrvikDebug.LogWarning("No ItemMiniView to sync, skipping step.");
        else ItemMiniView.SyncTo(details, 0, showCheckmark: false, showSellPrice: false, disableButton: false);
        SetName(details.GetNameKey() ?? "");
        SetRequiredQty(CountOwned(details), required);
    }

    public void SetName(string key) => TextName.Text = OrvikLocalization.Get(key);

    public void SetRequiredQty(int owned, int required)
    {
        bool isShort = owned < required;
        TextQtyRequired.Text = $"<color={(isShort ? "red" : "green")}>{owned}</color>/{required}";
        if (Verdict != null) Verdict.Detail = isShort ? "Cross FF9A86" : "check-mark 74C7AC";
        if (BarSteps != null) BarSteps.Detail = OrvikTools.GetNumeralString(required);
        if (BarFill == null) return;
        BarFill.Detail = isShort ? "blood" : "patina";
        BarFill.Rect.AnchorMax = new Vector2(isShort ? (float)owned / required : 1, 1);
    }
}
