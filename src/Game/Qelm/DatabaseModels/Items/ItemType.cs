namespace Orvik.Qelm;

/// <summary>The kinds of item that heroes can gain.</summary>
public enum ItemType
{
    Material = 0,
    Consumable = 1,
    Armor = 2,
    Trinket = 3,
    WeaponPart = 4,
    Recipe = 5
}
