namespace Orvik.Qelm;

// What the party holds.
public sealed partial class SerializedGame
{
    /// <summary>Puts a saved record where its kind belongs. Whether it comes from a quest makes no difference.</summary>
    public void AddTreasureDuringQuest(object? treasure, bool quest)
    {
        if (ListOf(treasure) is not { } list || treasure is SerializedRecipe && list.Contains(treasure)) return;
        list.Add(treasure);
        if (treasure is SerializedItem { Model: WeaponPartsModel part }) UpdateUniqueWeapons(part, adding: true);
    }

    public void RemoveTreasureDuringQuest(object? treasure, bool quest)
    {
        ListOf(treasure)?.Remove(treasure);
        if (treasure is SerializedItem { Model: WeaponPartsModel part }) UpdateUniqueWeapons(part, adding: false);
    }

    /// <summary>A rune's first part brings the whole weapon, which any hero may then carry.</summary>
    public void UpdateUniqueWeapons(WeaponPartsModel part, bool adding)
    {
        if (part is not { Slot: WeaponPartSlots.A, Class: WeaponClasses.Rune }) return;
        foreach (WeaponModel rune in UserCollectionManager.GetWeapons(true))
        {
            if (!part.IsEqualTo(rune.GetStartingPart(WeaponPartSlots.A))) continue;
            if (adding)
            {
                SharedWeaponIds.AddUniqueItem(rune.Id);
                ItemInventory.AddRange(rune.StartingWeaponParts.Skip(1).Select(other => new SerializedItem(other)));
            }
            else SharedWeaponIds.Remove(rune.Id);
        }
    }

    /// <summary>Adds to what the party has of a material, and to what the quest has brought.</summary>
    public void GainMaterial(CraftingMaterialModel material, int qty)
    {
        AddMaterial(material, qty);
        QuestSummary.AddToObtainedItems(material.Id, qty);
    }

    public void AddMaterial(CraftingMaterialModel material, int qty)
    {
        if (GetCraftingMaterial(material) is { } held) held.Qty = Math.Max(0, held.Qty + qty);
        else AddTreasureDuringQuest(new SerializedCraftingMaterial(material, qty), quest: true);
    }

    /// <summary>Adds to the draughts and the like that the party takes along.</summary>
    public void AddConsumable(ConsumableModel consumable, int qty)
    {
        if (GetConsumableItem(consumable, questOnly: true) is { } held) held.Qty = Math.Max(0, held.Qty + qty);
        else AddTreasureDuringQuest(new SerializedConsumableItem(consumable, qty), quest: true);
    }

    public SerializedCraftingMaterial? GetCraftingMaterial(CraftingMaterialModel material) =>
        CraftingMaterials.Find(held => held.Id == material.Id);

    public int GetCraftingMaterialAmount(CraftingMaterialModel material) => GetCraftingMaterial(material)?.Qty ?? 0;

    public SerializedItem? GetItem(ItemModel item) => GetItem(item.Id);

    public SerializedItem? GetItem(string modelId) => ItemInventory.Find(held => held.Id == modelId);

    public SerializedRecipe? GetDiscoveredRecipe(RecipeModel recipe) => GetDiscoveredRecipe(recipe.Id);

    public SerializedRecipe? GetDiscoveredRecipe(string id) => DiscoveredRecipes.Find(held => held.Id == id);

    public SerializedItem? GetDiscoveredItem(ItemModel item) => GetDiscoveredItem(item.Id);

    /// <summary>The item, or the better form that it was made into.</summary>
    public SerializedItem? GetDiscoveredItem(string id) =>
        ItemInventory.Find(held => held.Id == id || held.Model is { IsUpgrade: true } better && better.BaseItemId == id);

    public List<WeaponPartsModel> GetOwnedPartsOfWeaponClass(WeaponClasses weaponClass, WeaponPartSlots slot) =>
        ItemInventory.Select(held => held.Model).OfType<WeaponPartsModel>()
            .Where(part => part.Class == weaponClass && part.Slot == slot).Distinct().ToList();

    /// <summary>The weapon that a part can be fitted to; none for a rune, or when its hero has no such weapon.</summary>
    public SerializedWeapon? FindWeaponFor(WeaponPartsModel part) => part.Class == WeaponClasses.Rune
        ? null
        : GetPlayer(UserCollectionManager.GetHeroId(part.GetHero()), activeOnly: false)?.FindWeapon(part.Class);

    /// <summary>The runes as weapons, each with the best first part that the party has for it.</summary>
    public List<SerializedWeapon> GetOwnedRuneWeapons()
    {
        var runes = new List<SerializedWeapon>();
        foreach (WeaponPartsModel part in GetOwnedPartsOfWeaponClass(WeaponClasses.Rune, WeaponPartSlots.A))
            foreach (string id in SharedWeaponIds)
                if (UserCollectionManager.GetWeapon(id, true) is { } rune && rune.GetStartingPart(WeaponPartSlots.A) is { } first
                    && ItemModel.IsFormOf(part.Id, first.Id))
                    runes.Add(new SerializedWeapon(rune, part.IsUpgrade ? part : first));
        return runes;
    }

    public List<SerializedConsumableItem> GetOwnedConsumables() => ItemInventory.Select(held => held.Model)
        .OfType<ConsumableModel>().Select(consumable => new SerializedConsumableItem(consumable, 1)).ToList();

    public SerializedConsumableItem? GetConsumableItem(ConsumableModel consumable, bool questOnly) =>
        (questOnly ? QuestConsumables : GetOwnedConsumables()).Find(held => held.Id == consumable.Id);

    private IList? ListOf(object? treasure) => treasure switch
    {
        SerializedCraftingMaterial => CraftingMaterials,
        SerializedItem => ItemInventory,
        SerializedRecipe => DiscoveredRecipes,
        SerializedConsumableItem => QuestConsumables,
        _ => null
    };
}
