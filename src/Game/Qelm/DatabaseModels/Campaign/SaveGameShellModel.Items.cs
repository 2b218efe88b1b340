/*
 * Works out the ids of the items and recipes that a new game begins with. AllItemIDsToBeAdded
 * first notes what is required, awarded and ruled out, then draws weapon parts, armors,
 * consumables and trinkets, and last the recipes. Each step reads and extends the private lists,
 * because validity depends on what is listed so far, so the steps can't be reordered. Plain forms
 * are dropped once their better forms are known, and a recipe is added only for something the
 * party doesn't carry. ForgetItems must empty the lists before the next run.
 */
namespace Orvik.Qelm;

// Which items the party has. Draws are repeated by undo, so neither their number nor their order may change.
public sealed partial class SaveGameShellModel
{
    // Only filled while a game is being prepared.
    private readonly List<string> _requiredItemIDs = [];
    private readonly List<string> _blacklistedItemIDs = [];
    /// <summary>
    /// The result: items first, then the ids of recipes, with better or plain forms of starting
    /// weapon parts put at the front.
    /// </summary>
    private readonly List<string> _allItemsToBeAddedIDs = [];
    private readonly List<ItemModel> _allUpgradedItemsToBeAdded = [];
    /// <summary>
    /// Holds upgrade recipes too, despite its name, since its count decides when DrawRecipes stops.
    /// </summary>
    private readonly List<RecipeModel> _allBaseRecipesToCheck = [];
    private readonly List<RecipeModel> _allUpgradeRecipesToCheck = [];

    private List<string> AllItemIDsToBeAdded(bool bonusWeaponUpgrades)
    {
        SetUpPreliminaryItemIDs();
        AddWeaponParts(bonusWeaponUpgrades);
        AddRandomRequiredAndUpgradedItemIDs(CheckForAllItemsValid(UserCollectionManager.GetArmors(true)),
            RequiredArmors, RandomHeroArmorAddedTotal, RandomHeroArmorUpgradeTotal);
        AddRandomRequiredAndUpgradedItemIDs(CheckForAllItemsValid(UserCollectionManager.GetConsumables(true)),
            RequiredConsumables, RandomHeroConsumablesAddedTotal, RandomHeroConsumablesUpgradeTotal);
        AddRandomRequiredAndUpgradedItemIDs(CheckForAllItemsValid(UserCollectionManager.GetTrinkets(true)),
            RequiredTrinkets, RandomHeroTrinketsAddedTotal, RandomHeroTrinketsUpgradeTotal);
        // Comes after the items, as an upgrade recipe is valid only when its plain item is listed
        // or required.
        DrawRecipes();
        DropPlainFormsOfUpgrades();
        AddRecipesOfWhatIsMissing();
        // This is the field itself, not a copy, so the caller has to finish with it before
        // ForgetItems runs.
        return _allItemsToBeAddedIDs;
    }

    private void SetUpPreliminaryItemIDs()
    {
        foreach (RecipeModel recipe in FeatBlacklistedRecipes.Concat(UndyingSkullBlacklistedRecipes))
        {
            // Both the recipe and what it makes are ruled out, so the item can't be drawn by
            // itself either.
            _blacklistedItemIDs.AddUniqueItem(recipe.Id);
            _blacklistedItemIDs.AddUniqueItem(recipe.CraftedItemId);
        }
        foreach (WeaponPartsModel rune in BlacklistedRunes) _blacklistedItemIDs.AddUniqueItem(rune.Id);

        IEnumerable<ItemModel> required = [.. RequiredWeaponParts, .. RequiredArmors, .. RequiredTrinkets, .. RequiredConsumables];
        // Noting the ids here keeps required items out of the draws; the items themselves join the
        // picks later.
        foreach (ItemModel item in required) _requiredItemIDs.AddUniqueItem(item.Id);
        // These enter the recipe lists before the draw and so count towards its target.
        foreach (RecipeModel recipe in FeatAwardedRecipes.Concat(UndyingSkullAwardedRecipes)) CheckForRecipeToBeAdded(recipe);
    }

    private void AddWeaponParts(bool bonusWeaponUpgrades)
    {
        // One list serves both calls, because slot A and the other slots never share a part.
        List<WeaponPartsModel> valid = CheckForAllItemsValid(UserCollectionManager.GetWeaponParts(true));
        AddWeaponParts(valid, true, RandomHeroWeaponAddedTotal_PartA,
            bonusWeaponUpgrades ? RandomHeroWeaponUpgradeMax_PartA : RandomHeroWeaponUpgradeMin_PartA);
        AddWeaponParts(valid, false, RandomHeroWeaponAddedTotal_PartBAndC,
            bonusWeaponUpgrades ? RandomHeroWeaponUpgradeMax_PartBAndC : RandomHeroWeaponUpgradeMin_PartBAndC);
    }

    /// <summary>A hero for whom nothing can be drawn gets no required parts either.</summary>
    private void AddWeaponParts(List<WeaponPartsModel> valid, bool choosePartA, int addedTotal, int upgradeTotal)
    {
        ILookup<HeroEnum, WeaponPartsModel> required = WeaponPartsByHeroes(CheckWeaponsPartsForSlots(RequiredWeaponParts, choosePartA));
        // Each hero gets a separate draw from a fresh list, which the draw may empty. Parts
        // without a hero share the key NONE and are drawn as one more group.
        foreach (IGrouping<HeroEnum, WeaponPartsModel> hero in WeaponPartsByHeroes(CheckWeaponsPartsForSlots(valid, choosePartA)))
            AddRandomRequiredAndUpgradedItemIDs([.. hero], required[hero.Key], addedTotal, upgradeTotal);
    }

    /// <summary>
    /// Reads as (Slot is A) == choosePartA, so false selects the parts of every other slot.
    /// </summary>
    private static IEnumerable<WeaponPartsModel> CheckWeaponsPartsForSlots(List<WeaponPartsModel> parts, bool choosePartA) =>
        parts.Where(part => part.Slot == WeaponPartSlots.A == choosePartA);

    /// <summary>The heroes come in the order in which their first parts do.</summary>
    private static ILookup<HeroEnum, WeaponPartsModel> WeaponPartsByHeroes(IEnumerable<WeaponPartsModel> parts) =>
        parts.ToLookup(part => part.GetHero());

    private void AddRandomRequiredAndUpgradedItemIDs<T>(
        List<T> validModelsToCheck, IEnumerable<T> requiredModelsToAdd, int randomAddedTotal, int upgradeAddedTotal) where T : ItemModel
    {
        var picks = new List<ItemModel>();
        // Ends early when the valid items run out, so fewer than the total may be drawn.
        while (picks.Count < randomAddedTotal && validModelsToCheck.Count > 0)
            picks.Add(OrvikTools.GetRandomElement(validModelsToCheck, remove: true)!);
        // Required items come on top of the drawn total and can be upgraded like the others.
        picks.AddRange(requiredModelsToAdd);

        // Shared by all passes, so no pick is tried twice. With 10 armors drawn and 2 required, 7
        // passes choose among 12 positions.
        List<int> positions = Enumerable.Range(0, picks.Count).ToList();
        for (int pass = 0; pass < upgradeAddedTotal; pass++) UpgradeOne(picks, positions);

        foreach (ItemModel item in picks)
            CheckForItemIDToBeAdded(item, addToFront: item is WeaponPartsModel part && IsStartingWeaponPart(part, checkForUpgrade: true));
    }

    private void UpgradeOne(List<ItemModel> picks, List<int> positions)
    {
        // A refused position is gone for good, and another is drawn until one is accepted or none
        // is left.
        while (positions.Count > 0)
            if (TryUpgrade(picks, OrvikTools.GetRandomElement(positions, remove: true))) return;
    }

    /// <summary>False when the better form is ruled out and another item should get the upgrade instead.</summary>
    private bool TryUpgrade(List<ItemModel> picks, int index)
    {
        ItemModel item = picks[index];
        // An item that is already better uses up the pass without any change, and so does one
        // without a better form below.
        if (item.IsUpgrade) return true;
        // Not by GetItem, which warns of every thing that has no better form.
        List<ItemModel> owned = UserCollectionManager.GetAllItemModels(true);
        ItemModel? upgrade = owned.Find(other => other.Id == item.Id + ItemModel.UPGRADED_SUFFIX)
            ?? owned.Find(other => other.Id == item.Id + ItemModel.PLUS_SUFFIX);
        if (upgrade == null) return true;
        if (_blacklistedItemIDs.Contains(upgrade.Id)) return false;
        // Replaces the plain form, whose id is then not added for this pick.
        picks[index] = upgrade;
        return true;
    }

    private void CheckForItemIDToBeAdded(ItemModel item, bool addToFront)
    {
        if (item.IsUpgrade) _allUpgradedItemsToBeAdded.AddUniqueItem(item);
        // Each insertion goes before the last, so these parts end up in reverse order of the
        // picks.
        if (addToFront) _allItemsToBeAddedIDs.Insert(0, item.Id);
        else _allItemsToBeAddedIDs.AddUniqueItem(item.Id);
    }

    private void DrawRecipes()
    {
        List<RecipeModel> valid = CheckForAllItemsValid(UserCollectionManager.GetRecipes(true));
        // With 40 valid recipes and 60 percent the target is 24; 5 awarded recipes leave 19 to
        // draw.
        int target = (int)(BonusRecipesPercentage / 100f * valid.Count);
        // Checks the list's count instead of counting draws, as drawing an awarded recipe again
        // adds nothing.
        while (_allBaseRecipesToCheck.Count < target && valid.Count > 0)
            CheckForRecipeToBeAdded(OrvikTools.GetRandomElement(valid, remove: true)!);
    }

    private void CheckForRecipeToBeAdded(RecipeModel recipe)
    {
        _allBaseRecipesToCheck.AddUniqueItem(recipe);
        if (recipe.IsUpgrade) _allUpgradeRecipesToCheck.AddUniqueItem(recipe);
    }

    private void DropPlainFormsOfUpgrades()
    {
        // Needed when a plain form was listed separately, for example as another pick; removing an
        // absent id does nothing.
        foreach (ItemModel upgrade in _allUpgradedItemsToBeAdded) _allItemsToBeAddedIDs.Remove(ItemModel.GetBaseId(upgrade.Id));
        foreach (RecipeModel upgrade in _allUpgradeRecipesToCheck)
            if (upgrade.BaseRecipeId != "" && UserCollectionManager.GetRecipe(upgrade.BaseRecipeId, true) is { } plain)
                _allBaseRecipesToCheck.Remove(plain);
    }

    private void AddRecipesOfWhatIsMissing()
    {
        // Upgrade recipes are in both lists and come up twice, but AddUniqueItem lists them once.
        foreach (RecipeModel recipe in _allBaseRecipesToCheck.Concat(_allUpgradeRecipesToCheck))
        {
            string crafted = recipe.CraftedItemId;
            // A plain recipe is left out if the party carries the better item, because
            // MarkAsCrafted adds the recipes of carried items.
            bool hasBetter = !recipe.IsUpgrade && (_allItemsToBeAddedIDs.Contains(crafted + ItemModel.PLUS_SUFFIX)
                || _allItemsToBeAddedIDs.Contains(crafted + ItemModel.UPGRADED_SUFFIX));
            if (!hasBetter && !_allItemsToBeAddedIDs.Contains(crafted)) _allItemsToBeAddedIDs.AddUniqueItem(recipe.Id);
        }
    }

    private List<T> CheckForAllItemsValid<T>(IEnumerable<T> items) where T : ItemModel => items.Where(IsItemToBeAddedValid).ToList();

    /// <summary>Only plain things of earlier acts are drawn, and nothing that is given or ruled out anyway.</summary>
    private bool IsItemToBeAddedValid(ItemModel item)
    {
        if (item.Act >= Act || IsListed(item.Id)) return false;
        // Recipes are the only kind that may be upgrades here. Starting parts are left out because
        // the heroes hold them already.
        return item switch
        {
            WeaponPartsModel part => !part.IsUnique && !part.IsUpgrade && !IsStartingWeaponPart(part, checkForUpgrade: false),
            ConsumableModel consumable => !consumable.IsUnique && !consumable.IsUpgrade,
            RecipeModel recipe => IsRecipeValid(recipe),
            _ => !item.IsUpgrade
        };
    }

    private bool IsRecipeValid(RecipeModel recipe)
    {
        if (IsListed(recipe.CraftedItemId)) return false;
        if (recipe.IsUpgrade && !_allItemsToBeAddedIDs.Contains(recipe.BaseItemId) && !_requiredItemIDs.Contains(recipe.BaseItemId))
            return false;
        // A recipe whose item can't be found passes, since null matches neither pattern.
        return UserCollectionManager.GetItem(recipe.CraftedItemId,
            true) is not (WeaponPartsModel { IsUnique: true } or ConsumableModel { IsUnique: true });
    }

    private bool IsListed(string id) =>
        _allItemsToBeAddedIDs.Contains(id) || _requiredItemIDs.Contains(id) || _blacklistedItemIDs.Contains(id);

    /// <summary>Whether a hero begins with the part, or with its plain form. Runes belong to no hero.</summary>
    private static bool IsStartingWeaponPart(WeaponPartsModel weaponPart, bool checkForUpgrade)
    {
        HeroEnum hero = weaponPart.GetHero();
        if (hero == HeroEnum.NONE || UserCollectionManager.GetHeroModel(hero) is not { } model) return false;
        // Comparing by the base id lets the better form of a starting part match as well.
        string id = checkForUpgrade ? ItemModel.GetBaseId(weaponPart.Id) : weaponPart.Id;
        return model.StartingWeapons.Any(weapon => weapon.StartingWeaponParts.Any(part => part.Id == id));
    }

    private void ForgetItems()
    {
        _requiredItemIDs.Clear();
        _blacklistedItemIDs.Clear();
        _allItemsToBeAddedIDs.Clear();
        _allUpgradedItemsToBeAdded.Clear();
        _allBaseRecipesToCheck.Clear();
        _allUpgradeRecipesToCheck.Clear();
    }
}
