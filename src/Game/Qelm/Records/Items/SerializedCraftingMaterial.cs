/*
 * Keeps a material's id and quantity with its model, found again from the id after reading;
 * SerializedRecipe lowers the quantity and drops the entry at exactly 0.
 */
namespace Orvik.Qelm;

/// <summary>So much of a crafting material in the party's bags.</summary>
public sealed class SerializedCraftingMaterial : IAfterReading
{
    public string Id = "";
    public int Qty;

    private SerializedCraftingMaterial() { }

    public SerializedCraftingMaterial(CraftingMaterialModel model, int qty) => (Id, Model, Qty) = (model.Id, model, qty);

    public CraftingMaterialModel? Model { get; private set; }

    void IAfterReading.AfterReading() => Model = Id == "" ? null : UserCollectionManager.GetCraftingMaterial(Id, true);
}
