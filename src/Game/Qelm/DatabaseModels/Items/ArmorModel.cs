namespace Orvik.Qelm;

/// <summary>A piece of armour. The players agree at the table who wears it.</summary>
public sealed class ArmorModel : ItemModel
{
    /// <summary>How many its wearer rolls against an attack.</summary>
    public int GuardDice = 3;
}
