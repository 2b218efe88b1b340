/*
 * Draws the shop's featured goods and materials at random from what the current game allows.
 * RotateStock calls GenerateFeaturedItems, then GenerateMaterials, and last StockForRecipes, which
 * reads the featured recipes and only raises material amounts. Both generators clear their own
 * stock first, so they must run before that last step. GameData.Game has to be set, even for the
 * constructor.
 */
namespace Orvik.Qelm.WorldMap;

// How the shop chooses what it offers.
public sealed partial class ShopController
{
    private const int FeaturedSlots = 2;
    private const int BaseMaterialQty = 10;
    private const int EssenceCount = 4;
    private const int EssenceQtyMin = 2;
    private const int EssenceQtyMax = 5;

    /// <summary>
    /// What can still be drawn; TryFeature takes its picks out of it.
    /// </summary>
    private readonly List<ItemModel> _availableFeaturedItems = [];

    /// <summary>One recipe, then recipes and items alike.</summary>
    public void GenerateFeaturedItems()
    {
        int slots = CountFeaturedSlots();
        FeaturedItems.Clear();
        _availableFeaturedItems.Clear();

        // The pool holds nothing but recipes for the first draw. Items join the recipes left over
        // only afterwards, so the later slots may get either.
        _availableFeaturedItems.AddRange(FindRecipesToOffer());
        if (!TryFeature()) OrvikDebug.LogWarning("No available recipes to spawn in the shop.");

        _availableFeaturedItems.AddRange(GameData.Game.AvailableItemIds.Select(id => UserCollectionManager.GetItem(id, true))
            .OfType<ItemModel>().Where(CanOffer));
        // Slot 0 belongs to the recipe draw above. With one extra slot there are three, so this
        // loop draws twice.
        for (int slot = 1; slot < slots; slot++)
        {
            if (TryFeature()) continue;
            OrvikDebug.LogWarning("No available recipes or items to spawn in the shop.");
            // The pool is empty, so further draws would fail as well.
            break;
        }
    }

    /// <summary>Plenty of every base material, and a little of a few essences.</summary>
    public void GenerateMaterials()
    {
        Materials.Clear();
        var essences = new List<CraftingMaterialModel>();
        foreach (CraftingMaterialModel material in UserCollectionManager.GetCraftingMaterials(true))
        {
            if (material.MaterialType == CraftingMaterialType.Base) Materials[material] = BaseMaterialQty;
            else essences.Add(material);
        }
        // Each essence leaves the list as it is drawn, so none comes twice, and a list of fewer
        // than four ends the loop early.
        for (int i = 0; i < EssenceCount && OrvikTools.GetRandomElement(essences, remove: true) is { } essence; i++)
            Materials[essence] = RandomGenerator.Rules.Int(EssenceQtyMin, EssenceQtyMax + 1);
    }

    /// <summary>The recipes that the party may come by and has a use for.</summary>
    public static List<RecipeModel> FindRecipesToOffer() =>
        [.. GameData.Game.AvailableRecipeIds.Select(id => UserCollectionManager.GetRecipe(id, true)).OfType<RecipeModel>().Where(CanOffer)];

    private static int CountFeaturedSlots()
    {
        if (GameData.GlobalBB is { } global) return FeaturedSlots + global.GetValue<int>("ShopExtraSlots");
        OrvikDebug.LogError("Unable to find Global_BB blackboard, skipping...");
        return FeaturedSlots;
    }

    private static bool CanOffer(RecipeModel recipe) =>
        GameData.Game.GetDiscoveredRecipe(recipe) == null && (!recipe.IsUpgrade || recipe.UpgradeAvailable)
        && !GameData.Game.IsForHeroAway(recipe);

    /// <summary>
    /// An upgrade is offered only once its base item has been discovered.
    /// </summary>
    private static bool CanOffer(ItemModel item) =>
        GameData.Game.GetDiscoveredItem(item) == null && (!item.IsUpgrade || GameData.Game.GetDiscoveredItem(item.BaseItemId) != null)
        && !GameData.Game.IsForHeroAway(item);

    private bool TryFeature()
    {
        if (OrvikTools.GetRandomElement(_availableFeaturedItems, remove: true) is not { } item) return false;
        // A single piece, which PurchaseSelectedItem sets to 0 when it is bought.
        FeaturedItems[item] = 1;
        return true;
    }
}
