namespace Orvik.Qelm;

/// <summary>What recipes are made of.</summary>
public sealed class CraftingMaterialModel : ItemModel
{
    public CraftingMaterialType MaterialType;
}
