/*
 * Changes the party's XP, gold, materials, recipes and items directly in the current game state.
 * The dialog reads that state only when it is filled, so each handler makes its change first and
 * refreshes the dialog last.
 */
namespace Orvik.Qelm;

/// <summary>Fills and empties the party's bags for developers.</summary>
public sealed class UIInventoryDebugButtons : Component
{
    private const int Gold = 100;
    private const int CommonMaterials = 8;

    public UIInventoryDialog Dialog = null!;
    public TextField DebugPartyXPInput = null!;

    private static SerializedGame Game => GameData.Game;

    public void OnDebugPartyXPConfirmClicked()
    {
        OrvikDebug.Log("Setting the party's current XP value.");
        if (DebugPartyXPInput.Text == "")
        {
            OrvikDebug.LogWarning("No value entered for Party XP.");
            return;
        }
        // Replaces the XP instead of adding to it. Text that is no int, such as "abc" or
        // "3000000000", sets 0; empty text has been turned away above.
        SerializedGame.SetIntField(Game, SerializedGame.IntFields.PartyXP, int.TryParse(DebugPartyXPInput.Text, out int xp) ? xp : 0);
        Dialog.Rebuild();
    }

    public void OnDebugMaterialsClicked()
    {
        OrvikDebug.Log("Giving materials and gold!");
        // A debt deeper than the gift ends at 0: -150 becomes 0, -40 becomes 60.
        Game.Gold = Math.Max(0, Game.Gold + Gold);
        foreach (CraftingMaterialModel material in UserCollectionManager.GetCraftingMaterials(true))
            Game.AddMaterial(material, material.Rarity == ItemRarity.Common ? CommonMaterials : 1);
        Dialog.Rebuild();
    }

    public void OnDebugRecipesClicked()
    {
        OrvikDebug.Log("Giving 1 random available recipe...");
        if (OrvikTools.GetRandomElement(ShopController.FindRecipesToOffer()) is not { } recipe)
        {
            OrvikDebug.LogWarning(
                Game.AvailableRecipeIds.Count == 0 ? "No available recipes." : "All owned recipes are discovered, no recipe to give.");
            return;
        }
        Game.AddTreasureDuringQuest(new SerializedRecipe(recipe), quest: true);
        Dialog.Rebuild();
    }

    public void OnDebugClearInventoryClicked()
    {
        OrvikDebug.Log("Clearing inventory..");
        // Materials, quest consumables and recipes are held in other lists, so they stay and are
        // shown again.
        Game.ItemInventory.Clear();
        Dialog.Reset(resetPosition: true);
        Dialog.SyncTo();
    }
}
