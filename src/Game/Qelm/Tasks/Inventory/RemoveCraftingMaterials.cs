/*
 * Lowers the held quantity of a material and drops its entry once nothing is left; a material that
 * isn't held changes nothing.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Takes materials from the party, as far as it has any.</summary>
public sealed class RemoveCraftingMaterials : ActionTask
{
    [Saved] private Parameter<CraftingMaterialModel> _craftingMaterialModel = new();
    [Saved] private Parameter<int> _qty = new();

    public override string Info => $"Remove <b>{_qty} {_craftingMaterialModel.Value?.Name ?? "Material"}</b> from Inventory";

    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        if (_craftingMaterialModel.Value is { } material && game.GetCraftingMaterial(material) is { } held)
        {
            held.Qty -= _qty.Value;
            // Taking 5 of 3 gives -2, so the entry goes and no negative quantity stays behind.
            if (held.Qty <= 0) game.CraftingMaterials.Remove(held);
        }
        EndAction();
    }
}
