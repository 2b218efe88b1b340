namespace Orvik.Qelm;

/// <summary>A piece of armour.</summary>
public sealed class ArmorModel : ItemModel;
