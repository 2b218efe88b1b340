namespace Orvik.Qelm;

// Making the recipe's item.
public sealed partial class SerializedRecipe
{
    /// <summary>Whether the party may still want to use it. Whoever bought or found the thing may have no need of another.</summary>
    public bool IsOpen => !Crafted && Model != null
        && !(UserCollectionManager.GetItem(Model.CraftedItemId, true) is { } product && GameData.Game.HasEnoughOf(product));

    /// <summary>How often the party could craft the item now. Each entry of a material is a limit of its own.</summary>
    public int CanCraftQty
    {
        get
        {
            if (Crafted || Model == null) return 0;
            int limit = Model.IsUpgrade ? CountBaseItems(Model) : int.MaxValue;
            foreach (RecipeModel.MaterialCost cost in Model.Ingredients)
            {
                List<SerializedCraftingMaterial> held = GameData.Game.CraftingMaterials.FindAll(material => IsFor(cost, material));
                limit = held.Count == 0 ? 0 : Math.Min(limit, held.Min(material => cost.Qty == 0 ? 0 : material.Qty / cost.Qty));
            }
            return limit;
        }
    }

    public int AmountInInventory => Model == null ? 0 : GameData.Game.ItemInventory.Count(item => item.Id == Model.CraftedItemId);

    /// <summary>
    /// Makes the item once. A better form takes the place of the plain one, also in the weapon or on the hero that
    /// carried it.
    /// </summary>
    public void CraftItem()
    {
        if (Crafted)
        {
            OrvikDebug.LogWarningFormat("Item with id '{0}' is already crafted.", Id);
            return;
        }
        if (Model == null) return;
        SerializedItem? consumed = Model.IsUpgrade && Model.BaseItemId != "" ? GameData.Game.GetItem(Model.BaseItemId) : null;
        if (consumed != null) GameData.Game.ItemInventory.Remove(consumed);
        if (UserCollectionManager.GetItem(Model.CraftedItemId, true) is { } product)
        {
            GameData.Game.AddTreasureDuringQuest(new SerializedItem(product), quest: false);
            Replace(consumed?.Model, product);
        }
        foreach (RecipeModel.MaterialCost cost in Model.Ingredients) Pay(cost);
        Crafted = true;
    }

    private static int CountBaseItems(RecipeModel recipe)
    {
        if (recipe.BaseItemId == "")
            OrvikDebug.LogWarning("Item marked as upgrade but has no RequiredItemID filled!   -   " + recipe.Id);
        return recipe.BaseItemId == "" ? 0 : GameData.Game.ItemInventory.Count(item => item.Id == recipe.BaseItemId);
    }

    private static bool IsFor(RecipeModel.MaterialCost cost, SerializedCraftingMaterial held) =>
        cost.Material != null && held.Id == cost.Material.Id;

    private static void Replace(ItemModel? old, ItemModel product)
    {
        if (old is WeaponPartsModel oldPart && product is WeaponPartsModel newPart)
            FindWeaponWith(oldPart)?.SetWeaponPart(newPart);
        else if (old is TrinketModel && Array.Find(GameData.Game.AllPlayers, player => player.EquippedTrinketId == old.Id) is { } wearer)
            wearer.EquippedTrinketId = product.Id;
    }

    /// <summary>Only one weapon gets the new part: the first one, and a carried one before the builds it returns to.</summary>
    private static SerializedWeapon? FindWeaponWith(WeaponPartsModel part) => GameData.Game.AllPlayers
        .SelectMany(player => player.EquippedWeapons.Concat(player.DefaultWeaponsBuild))
        .FirstOrDefault(weapon => part.Id == weapon.PartAId || part.Id == weapon.PartBId || part.Id == weapon.PartCId);

    private static void Pay(RecipeModel.MaterialCost cost)
    {
        List<SerializedCraftingMaterial> held = GameData.Game.CraftingMaterials;
        foreach (SerializedCraftingMaterial material in held.FindAll(material => IsFor(cost, material)))
        {
            material.Qty -= cost.Qty;
            if (material.Qty == 0) held.Remove(material);
        }
    }
}
