/*
 * Turns the preset into the contents of a new game, starting from
 * ApplyShellInformationToSerializedGame. It sets the plain numbers, gets the item ids from
 * AllItemIDsToBeAdded and lets AddItems split them into carried items and known recipes. Both
 * kinds are also taken out of the ids still available, so the shop doesn't offer what the party
 * has. Materials, feats, skills, virtues and the campaign log follow. The id lists are fields of
 * the model and have to be emptied after each run.
 */
namespace Orvik.Qelm;

// What the preset does to a new game.
public sealed partial class SaveGameShellModel
{
    private const string UNDYING_SKULL_VARIABLE = "UndyingSkullTypes";

    /// <summary>Fills a game that has just been created for the campaign.</summary>
    public void ApplyShellInformationToSerializedGame(SerializedGame sg, bool bonusCraftingSupplies, bool bonusWeaponUpgrades)
    {
        // The id lists outlive the call, so they are emptied even when a step throws; leftovers
        // would count as given or ruled out in the next game.
        try
        {
            sg.FeatRerollsRemaining = BaseFeatRerollValue;
            sg.Gold = RequiredGoldAmount;
            sg.PartyXP = BaseXPValue;
            // Has to run before AddItems, which removes ids from the available lists.
            sg.AddAllAvailableItemsBasedOnXP();
            AddItems(sg, AllItemIDsToBeAdded(bonusWeaponUpgrades));
        }
        finally
        {
            ForgetItems();
        }
        // Appends to what the game already holds, as do the feats and skills below.
        sg.CraftingMaterials.AddRange(AllCraftingMaterialsToBeAdded(bonusCraftingSupplies));
        sg.FeatProgresses.AddRange(InProgressFeats.Select(feat => new SerializedFeatProgress(feat.Id, 0)));
        sg.RealCompletedFeats.AddRange(CompletedFeats.Select(feat => feat.Id).Distinct());
        sg.UnlockedSkills.AddRange(RequiredSkills.Select(skill => skill.Id));
        GameData.GlobalBB?.SetValue(UNDYING_SKULL_VARIABLE, UndyingSkullListEnemyTypes.Select(type => type.ToString()).Distinct().ToList());

        ApplyRandomVirtueValues(sg.AllPlayers);
        if (Act > Act.ActI) sg.CompletedDestinationIds.AddRange(DataConstants.QUESTS_COMPLETED_ACT_1);
        DataValidator.FillCampaignLogIfEmpty(sg);
    }

    private IEnumerable<SerializedCraftingMaterial> AllCraftingMaterialsToBeAdded(bool bonusCraftingSupplies)
    {
        foreach (CraftingMaterialModel material in UserCollectionManager.GetCraftingMaterials(true))
        {
            int quantity = material.MaterialType == CraftingMaterialType.Base
                ? BaseCraftingMaterialsAmount
                : EssenceCraftingMaterialsAmount;
            // The cast drops the fraction: 15 percent of 10 is 1.5, which gives 11, while 15
            // percent of 6 adds nothing.
            if (bonusCraftingSupplies) quantity += (int)(BonusCraftingPercentage / 100f * quantity);
            yield return new SerializedCraftingMaterial(material, quantity);
        }
    }

    private static void AddItems(SerializedGame sg, List<string> ids)
    {
        var items = new List<ItemModel>();
        foreach (string id in ids)
        {
            if (UserCollectionManager.GetItem(id, true) is { } item) items.Add(item);
            else OrvikDebug.LogWarningFormat("Item '{0}' to be added to inventory on campaign wizard was null.", id);
        }
        ItemModel[] carried = items.Where(item => item is not RecipeModel).ToArray();
        // Goes in front of what the inventory holds already, in the order of the ids.
        sg.ItemInventory.InsertRange(0, carried.Select(item => new SerializedItem(item)));
        foreach (ItemModel item in carried) MarkAsCrafted(sg, item);
        if (carried.Length > 0) EquipStartingParts(sg.AllPlayers, ids);

        RecipeModel[] recipes = items.OfType<RecipeModel>().ToArray();
        sg.DiscoveredRecipes.AddRange(recipes.Select(recipe => new SerializedRecipe(recipe)));
        foreach (RecipeModel recipe in recipes) TakeFromShop(sg, recipe);
    }

    /// <summary>The party must have made what it carries: its recipe is used, and so is that of the plain form.</summary>
    private static void MarkAsCrafted(SerializedGame sg, ItemModel item)
    {
        // An item without a recipe only leaves the shop. An upgrade also takes its plain item out
        // and marks two recipes as crafted, the plain one and its own.
        if (item.GetAssociatedRecipe() is { } recipe)
        {
            if (item.IsUpgrade)
            {
                sg.AvailableItemIds.Remove(recipe.BaseItemId);
                if (recipe.BaseRecipeId != "") AddCrafted(sg, recipe.BaseRecipeId);
            }
            AddCrafted(sg, recipe.Id);
        }
        sg.AvailableItemIds.Remove(item.Id);
    }

    private static void AddCrafted(SerializedGame sg, string recipeId)
    {
        // The id leaves the shop even if no recipe is found for it.
        sg.AvailableRecipeIds.Remove(recipeId);
        if (UserCollectionManager.GetRecipe(recipeId, true) is { } recipe)
            sg.DiscoveredRecipes.Add(new SerializedRecipe(recipe) { Crafted = true });
    }

    private static void TakeFromShop(SerializedGame sg, RecipeModel recipe)
    {
        // Knowing the better recipe takes the plain one out of the shop as well.
        if (recipe.IsUpgrade) sg.AvailableRecipeIds.Remove(recipe.BaseRecipeId);
        sg.AvailableRecipeIds.Remove(recipe.Id);
        if (recipe.CraftedItemId != "") sg.AvailableItemIds.Remove(recipe.CraftedItemId);
        else OrvikDebug.LogWarningFormat("CraftedItemId is missing on Recipe Data Model with Id: '{0}'.", recipe.Id);
    }

    /// <summary>Builds the better forms of the parts that heroes begin with into their weapons.</summary>
    private static void EquipStartingParts(SerializedPlayer[] players, List<string> ids)
    {
        foreach (SerializedWeapon weapon in players.SelectMany(player => player.EquippedWeapons))
        {
            if (weapon.Model == null) continue;
            // For each slot the first part that is among the ids and improves on, or is, a
            // starting part gets fitted. A slot without a match keeps its part.
            foreach (WeaponPartSlots slot in Enum.GetValues<WeaponPartSlots>())
                if (UserCollectionManager.GetWeaponPartsOfWeaponClass(weapon.Model, slot, true)
                    .Find(part => ids.Contains(part.Id) && IsStartingWeaponPart(part, checkForUpgrade: true)) is { } found)
                    weapon.SetWeaponPart(found);
        }
    }

    private void ApplyRandomVirtueValues(SerializedPlayer[] players)
    {
        // One draw for each player, made after the item draws. With the default values the pair is
        // 10 and 14, 14 and 10, or 12 and 12, so the sum stays 24.
        foreach (SerializedPlayer player in players)
            (player.VirtueOneValue, player.VirtueTwoValue) = RandomGenerator.Rules.Int(0, 3) switch
            {
                0 => (LowVirtueValue, HighVirtueValue),
                1 => (HighVirtueValue, LowVirtueValue),
                _ => (AverageVirtueValue, AverageVirtueValue)
            };
    }
}
