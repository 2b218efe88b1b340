namespace Orvik.Qelm;

/// <summary>How an item is crafted. A recipe looks like the item that it makes.</summary>
public sealed class RecipeModel : ItemModel, IFeatReward
{
    public MaterialCost[] Ingredients = [];
    [DatabaseModelRef(typeof(ItemModel))] public string CraftedItemId = "";

    /// <summary>The recipe that this one is the better form of.</summary>
    [DatabaseModelRef(typeof(RecipeModel))] public string BaseRecipeId = "";

    /// <summary>Runs once the item is crafted.</summary>
    public DialogueTreeController? PostCraftingDT;

    public MaterialCost[] GetMaterialCosts() => Ingredients;

    public override string? GetTextureAssetPath() =>
        string.IsNullOrEmpty(CraftedItemId) ? TextureAssetPath : CraftedItem?.GetTextureAssetPath();

    public override string? GetNameKey() => CraftedItem?.GetNameKey();

    public override string? GetDescriptionKey() =>
        string.IsNullOrEmpty(CraftedItemId) ? KeyDescription : CraftedItem?.GetDescriptionKey();

    public string GetFormattedRecipeName() =>
        $"{OrvikLocalization.Get(GetNameKey() ?? "")} {OrvikLocalization.Get("UI_RECIPE")}";

    /// <summary>The better form of this recipe; none for one that is better already.</summary>
    public RecipeModel? GetRecipeUpgrade() => IsUpgrade
        ? null
        : UserCollectionManager.GetRecipe(Id + UPGRADED_SUFFIX, true) ?? UserCollectionManager.GetRecipe(Id + PLUS_SUFFIX, true);

    /// <summary>What the party would learn from it: the better form where it knows this one, and nothing where it knows both.</summary>
    public RecipeModel? FindNewForm()
    {
        if (GameData.Game.GetDiscoveredRecipe(this) == null) return this;
        return GetRecipeUpgrade() is { } better && GameData.Game.GetDiscoveredRecipe(better) == null ? better : null;
    }

    /// <summary>Whether the party has what this recipe makes better: the item, or at least its recipe.</summary>
    public bool UpgradeAvailable => GameData.Instance.Data is { } game
        && (game.GetItem(BaseItemId) != null || (BaseRecipeId != "" && game.GetDiscoveredRecipe(BaseRecipeId) != null));

    private ItemModel? CraftedItem => UserCollectionManager.GetItem(CraftedItemId, true);

    /// <summary>So much of one material.</summary>
    public sealed class MaterialCost
    {
        public CraftingMaterialModel? Material;
        public int Qty;
    }
}
