namespace Orvik.Qelm;

/// <summary>How an item is crafted. A recipe looks like the item that it makes.</summary>
public sealed class RecipeModel : ItemModel, IFeatReward
{
    public MaterialCost[] Ingredients = [];
    public string CraftedItemId = "";

    /// <summary>The recipe that this one is the better form of.</summary>
    public string BaseRecipeId = "";

    /// <summary>Runs once the item is crafted.</summary>
    public DialogueTreeController? PostCraftingDT;

    /// <summary>So much of one material.</summary>
    public sealed class MaterialCost
    {
        public CraftingMaterialModel? Material;
        public int Qty;
    }
}
