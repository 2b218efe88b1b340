namespace Orvik.Qelm;

/// <summary>What kinds of item a treasure may hold.</summary>
[Flags]
public enum RandomLootFilters
{
    Weapon = 1,
    Armor = 2,
    Trinket = 4
}
