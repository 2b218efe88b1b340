namespace Orvik.Qelm;

/// <summary>What the party holds: gold, things, recipes and weapons.</summary>
public static class PartyInventory
{
    /// <summary>
    /// Changes the purse, which never falls below 0, and what the quest has brought: less than nothing, where it took more.
    /// </summary>
    public static void ChangeGoldDuringQuest(this SerializedGame game, int delta)
    {
        int change = Math.Max(delta, -game.Gold);
        game.Gold += change;
        game.QuestSummary.ObtainedGold += change;
        if (change < 0) game.QuestSummary.PaidGold -= change;
    }

    /// <summary>How likely a find must hold an uncommon material for so many of them to come up in the quest.</summary>
    public static float GetUncommonMaterialPercent(this SerializedGame game, int lootTarget) =>
        game.LootUncommon < lootTarget ? (lootTarget - game.LootUncommon) / (float)game.LootRemaining : 0;

    /// <summary>Puts a saved record where its kind belongs. Whether it comes from a quest makes no difference.</summary>
    public static void AddTreasureDuringQuest(this SerializedGame game, object? treasure, bool quest)
    {
        if (ListOf(game, treasure) is not { } list || treasure is SerializedRecipe && list.Contains(treasure)) return;
        list.Add(treasure);
        if (treasure is SerializedItem { Model: WeaponPartsModel part }) game.UpdateUniqueWeapons(part, adding: true);
    }

    public static void RemoveTreasureDuringQuest(this SerializedGame game, object? treasure, bool quest)
    {
        ListOf(game, treasure)?.Remove(treasure);
        if (treasure is SerializedItem { Model: WeaponPartsModel part }) game.UpdateUniqueWeapons(part, adding: false);
    }

    /// <summary>A rune's first part brings the whole weapon, which any hero may then carry.</summary>
    public static void UpdateUniqueWeapons(this SerializedGame game, WeaponPartsModel part, bool adding)
    {
        if (part is not { Slot: WeaponPartSlots.A, Class: WeaponClasses.Rune }) return;
        foreach (WeaponModel rune in UserCollectionManager.GetWeapons(true))
        {
            if (!part.IsEqualTo(rune.GetStartingPart(WeaponPartSlots.A))) continue;
            if (adding)
            {
                game.SharedWeaponIds.AddUniqueItem(rune.Id);
                game.ItemInventory.AddRange(rune.StartingWeaponParts.Skip(1).Select(other => new SerializedItem(other)));
            }
            else game.SharedWeaponIds.Remove(rune.Id);
        }
    }

    /// <summary>Adds to what the party has of a material, and to what the quest has brought.</summary>
    public static void GainMaterial(this SerializedGame game, CraftingMaterialModel material, int qty)
    {
        game.AddMaterial(material, qty);
        game.QuestSummary.AddToObtainedItems(material.Id, qty);
    }

    public static void AddMaterial(this SerializedGame game, CraftingMaterialModel material, int qty)
    {
        if (game.GetCraftingMaterial(material) is { } held) held.Qty = Math.Max(0, held.Qty + qty);
        else game.AddTreasureDuringQuest(new SerializedCraftingMaterial(material, qty), quest: true);
    }

    /// <summary>Adds to the draughts and the like that the party takes along.</summary>
    public static void AddConsumable(this SerializedGame game, ConsumableModel consumable, int qty)
    {
        if (game.GetConsumableItem(consumable, questOnly: true) is { } held) held.Qty = Math.Max(0, held.Qty + qty);
        else game.AddTreasureDuringQuest(new SerializedConsumableItem(consumable, qty), quest: true);
    }

    public static SerializedCraftingMaterial? GetCraftingMaterial(this SerializedGame game, CraftingMaterialModel material) =>
        game.CraftingMaterials.Find(held => held.Id == material.Id);

    public static int GetCraftingMaterialAmount(this SerializedGame game, CraftingMaterialModel material) =>
        game.GetCraftingMaterial(material)?.Qty ?? 0;

    public static SerializedItem? GetItem(this SerializedGame game, ItemModel item) => game.GetItem(item.Id);

    public static SerializedItem? GetItem(this SerializedGame game, string modelId) =>
        game.ItemInventory.Find(held => held.Id == modelId);

    public static SerializedRecipe? GetDiscoveredRecipe(this SerializedGame game, RecipeModel recipe) =>
        game.GetDiscoveredRecipe(recipe.Id);

    public static SerializedRecipe? GetDiscoveredRecipe(this SerializedGame game, string id) =>
        game.DiscoveredRecipes.Find(held => held.Id == id);

    public static SerializedItem? GetDiscoveredItem(this SerializedGame game, ItemModel item) => game.GetDiscoveredItem(item.Id);

    /// <summary>The item, or the better form that it was made into.</summary>
    public static SerializedItem? GetDiscoveredItem(this SerializedGame game, string id) =>
        game.ItemInventory.Find(held => held.Id == id || held.Model is { IsUpgrade: true } better && better.BaseItemId == id);

    /// <summary>
    /// Whether another one would lie idle: a hero has one weapon of a kind, and only one hero at a time wears a kind of
    /// trinket. Armour and consumables serve as many heroes as there are pieces.
    /// </summary>
    public static bool HasEnoughOf(this SerializedGame game, ItemModel item) =>
        item is WeaponPartsModel or TrinketModel && game.GetDiscoveredItem(item) != null;

    public static List<WeaponPartsModel> GetOwnedPartsOfWeaponClass(this SerializedGame game, WeaponClasses weaponClass,
        WeaponPartSlots slot) =>
        game.ItemInventory.Select(held => held.Model).OfType<WeaponPartsModel>()
            .Where(part => part.Class == weaponClass && part.Slot == slot).Distinct().ToList();

    /// <summary>The weapon that a part can be fitted to; none for a rune, or when its hero has no such weapon.</summary>
    public static SerializedWeapon? FindWeaponFor(this SerializedGame game, WeaponPartsModel part) => part.Class == WeaponClasses.Rune
        ? null
        : game.GetPlayer(UserCollectionManager.GetHeroId(part.GetHero()), activeOnly: false)?.FindWeapon(part.Class);

    /// <summary>The runes as weapons, each with the best first part that the party has for it.</summary>
    public static List<SerializedWeapon> GetOwnedRuneWeapons(this SerializedGame game)
    {
        var runes = new List<SerializedWeapon>();
        foreach (WeaponPartsModel part in game.GetOwnedPartsOfWeaponClass(WeaponClasses.Rune, WeaponPartSlots.A))
            foreach (string id in game.SharedWeaponIds)
                if (UserCollectionManager.GetWeapon(id, true) is { } rune && rune.GetStartingPart(WeaponPartSlots.A) is { } first
                    && ItemModel.IsFormOf(part.Id, first.Id))
                    runes.Add(new SerializedWeapon(rune, part.IsUpgrade ? part : first));
        return runes;
    }

    public static List<SerializedConsumableItem> GetOwnedConsumables(this SerializedGame game) =>
        game.ItemInventory.Select(held => held.Model).OfType<ConsumableModel>()
            .Select(consumable => new SerializedConsumableItem(consumable, 1)).ToList();

    public static SerializedConsumableItem? GetConsumableItem(this SerializedGame game, ConsumableModel consumable, bool questOnly) =>
        (questOnly ? game.QuestConsumables : game.GetOwnedConsumables()).Find(held => held.Id == consumable.Id);

    /// <summary>How many of a kind the party may still have in this quest, as far as the players have said.</summary>
    public static int CountLeft(this SerializedGame game, ConsumableModel consumable) =>
        game.ItemInventory.Count(held => held.Id == consumable.Id)
        + game.QuestConsumables.Where(held => held.Id == consumable.Id).Sum(held => held.Qty)
        - game.CountUsedUp(consumable);

    public static int CountUsedUp(this SerializedGame game, ConsumableModel consumable) =>
        game.SpentConsumableIds.Count(id => id == consumable.Id);

    private static IList? ListOf(SerializedGame game, object? treasure) => treasure switch
    {
        SerializedCraftingMaterial => game.CraftingMaterials,
        SerializedItem => game.ItemInventory,
        SerializedRecipe => game.DiscoveredRecipes,
        SerializedConsumableItem => game.QuestConsumables,
        _ => null
    };
}
