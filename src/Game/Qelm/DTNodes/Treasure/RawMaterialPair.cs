namespace Orvik.Qelm;

/// <summary>So much of a crafting material.</summary>
public sealed class RawMaterialPair
{
    public bool IsRandom;
    public int Qty;
    public CraftingMaterialModel? Model;
}
