namespace Orvik.Qelm;

/// <summary>So many of an item gained or lost, for the callout that tells of it.</summary>
public readonly record struct InventoryChange(IItemDetails Item, int Qty);
