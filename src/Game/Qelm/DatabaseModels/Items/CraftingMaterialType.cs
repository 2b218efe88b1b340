namespace Orvik.Qelm;

/// <summary>What a crafting material counts as.</summary>
public enum CraftingMaterialType
{
    Base = 0,
    Essence = 1
}
