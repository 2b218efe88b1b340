/*
 * Restores shop items and recipe records that a loaded game should have.
 * ValidateAvailableItems_PostRel runs AddIfMissing over ItemGroups and puts the first item of a
 * row on sale when no form of it is present. ValidateDiscoveredRecipes_PostRel works the other way
 * round: it starts from items in the bags and notes their recipes as discovered and used. Both
 * change the game passed in and log what they added.
 */
namespace Orvik.Qelm;

// Items and recipes that the shop or the party should have.
public static partial class DataValidator
{
    /// <summary>Of each row the party or the shop must have one; if not, the shop gets the first.</summary>
    private static readonly string[][] ItemGroups =
    [
        ["RECIPE_WEAPON_PART_B_DUAL_BLADES_3", "WEAPON_PART_B_DUAL_BLADES_3", "WEAPON_PART_B_DUAL_BLADES_3_UPGRADED"],
        ["WEAPON_PART_A_CROSSBOW_2", "WEAPON_PART_A_CROSSBOW_2_UPGRADED"],
        ["WEAPON_PART_A_WARBELL_3", "WEAPON_PART_A_WARBELL_3_UPGRADED"],
        ["TRINKET5_ID", "TRINKET5_ID_PLUS"],
        ["TRINKET6_ID", "TRINKET6_ID_PLUS"],
    ];

    /// <summary>
    /// Checked whether or not the shop offers them; the recipes in AvailableRecipeIds are checked
    /// in a second pass.
    /// </summary>
    private static readonly string[] OftenMissingRecipes =
    [
        "RECIPE_WEAPON_PART_B_SWORD_1", "RECIPE_WEAPON_PART_C_WARHAMMER_1", "RECIPE_WEAPON_PART_C_WAND_2",
        "RECIPE_WEAPON_PART_C_STAFF_1", "RECIPE_WEAPON_PART_B_BOW_2", "RECIPE_WEAPON_PART_B_DUAL_BLADES_1",
        "RECIPE_WEAPON_PART_B_WARBELL_1", "RECIPE_WEAPON_PART_B_SPEAR_3", "RECIPE_WEAPON_PART_B_KNIVES_1",
        "RECIPE_WEAPON_PART_B_GAUNTLET_2", "RECIPE_WEAPON_PART_C_HAMMER_1", "RECIPE_WEAPON_PART_C_CROSSBOW_1",
    ];

    public static void ValidateAvailableItems_PostRel(SerializedGame data)
    {
        OrvikDebug.Log("Validating Available Items...");
        // The count also does the work: AddIfMissing changes the shop's lists and returns true for
        // each row that needed it.
        int added = ItemGroups.Count(group => AddIfMissing(data, group));
        OrvikDebug.Log("Available Item Validation Completed.");
        OrvikDebug.LogFormat(" {0} missing items added.", added);
    }

    public static void ValidateDiscoveredRecipes_PostRel(SerializedGame data)
    {
        OrvikDebug.Log("Validating Discovered Recipes...");
        // The left call runs first and takes its finds out of AvailableRecipeIds, so the second
        // call no longer meets them there.
        int added = ValidateListAgainstDiscoveredRecipes(data, OftenMissingRecipes)
            + ValidateListAgainstDiscoveredRecipes(data, data.AvailableRecipeIds);
        OrvikDebug.Log("Discovered Recipe Validation Complete.");
        OrvikDebug.LogFormat("{0} discovered recipes added.", added);
    }

    /// <summary>Whoever holds the item has used its recipe. Returns how many recipes were added.</summary>
    public static int ValidateListAgainstDiscoveredRecipes(SerializedGame data, IEnumerable<string> allUndiscoveredRecipes)
    {
        // Collects the ids for removal after the loop, because the caller may pass
        // data.AvailableRecipeIds itself, and removing from a list while it is enumerated throws.
        var found = new List<string>();
        foreach (string id in allUndiscoveredRecipes)
        {
            // Skips ids without a recipe model, recipes already discovered and those whose product
            // is not in the bags.
            if (UserCollectionManager.GetRecipe(id, true) is not { } recipe || data.GetDiscoveredRecipe(id) != null
                || !IsItemInInventory(data.ItemInventory, recipe.CraftedItemId)) continue;
            OrvikDebug.LogWarningFormat("Found recipe for already crafted item, adding to DiscoveredRecipes: {0}", id);
            // Marked as crafted, so CanCraftQty gives 0 and CraftItem refuses to make the item a
            // second time.
            data.DiscoveredRecipes.Add(new SerializedRecipe(recipe) { Crafted = true });
            found.Add(id);
        }
        // The shop must stop offering a recipe that is now discovered. For an id that was not on
        // offer, Remove does nothing.
        foreach (string id in found) data.AvailableRecipeIds.Remove(id);
        return found.Count;
    }

    public static bool IsItemInInventory(List<SerializedItem> inventory, string Id) => inventory.Exists(item => item.Id == Id);

    private static bool AddIfMissing(SerializedGame data, string[] group)
    {
        // Unknown ids become null but keep their place, so models[0] still belongs to the first id
        // of the row.
        ItemModel?[] models = Array.ConvertAll(group, id => UserCollectionManager.GetItem(id, true));
        // Any one form is enough: a party that holds only TRINKET5_ID_PLUS is not offered
        // TRINKET5_ID.
        if (Array.Exists(models, model => model != null && IsPresent(data, model)))
        {
            OrvikDebug.Log("Missing item was found, skipping to next item.");
            return false;
        }
        // Ids that this edition doesn't have must not reach the shop.
        if (models[0] is not { } missing) return false;
        // Recipes and other items are sold from separate lists, and IsPresent looks in the same
        // one that is filled here.
        bool isRecipe = missing is RecipeModel;
        (isRecipe ? data.AvailableRecipeIds : data.AvailableItemIds).Add(missing.Id);
        OrvikDebug.LogWarningFormat(isRecipe
            ? "Detected a missing recipe:{0}, adding to AvailableRecipeIds"
            : "Detected a missing item:{0}, adding to AvailableItemsIds", missing.Id);
        return true;
    }

    /// <summary>
    /// A recipe counts when it is on sale or discovered, used or not; any other item when it is on
    /// sale or in the bags.
    /// </summary>
    private static bool IsPresent(SerializedGame data, ItemModel model) => model is RecipeModel
        ? data.AvailableRecipeIds.Contains(model.Id) || data.GetDiscoveredRecipe(model.Id) != null
        : data.AvailableItemIds.Contains(model.Id) || IsItemInInventory(data.ItemInventory, model.Id);
}
