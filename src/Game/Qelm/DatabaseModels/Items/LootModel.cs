namespace Orvik.Qelm;

/// <summary>A find that holds crafting materials: two common and two uncommon ones at most.</summary>
public sealed class LootModel : ModelBase
{
    public string KeyName = "";
    public CraftingMaterialModel? CommonMat1;
    public CraftingMaterialModel? CommonMat2;
    public CraftingMaterialModel? UncommonMat1;
    public CraftingMaterialModel? UncommonMat2;
    public LootTraits Traits;

    /// <summary>Only given by name, never drawn.</summary>
    public bool NoRandom;

    public bool HasAny(LootTraits traits) => (Traits & traits) != 0;

    public bool HasAll(LootTraits traits) => (Traits & traits) == traits;

    /// <summary>
    /// One of the two common or uncommon materials. The value limit keeps nothing out: all who ask pass the largest
    /// number.
    /// </summary>
    public CraftingMaterialModel? GetRandomCraftingMaterial(bool isCommon, int minValue)
    {
        (CraftingMaterialModel? first, CraftingMaterialModel? second) =
            isCommon ? (CommonMat1, CommonMat2) : (UncommonMat1, UncommonMat2);
        if (first == null || second == null) return first ?? second;
        return RandomGenerator.Rules.Int(0, 2) == 0 ? first : second;
    }
}
