/*
 * Judges an item by its type and, for weapon parts, by its class, where an empty class list admits
 * them all; unfiltered, even null passes, but filtered, null and other types are refused.
 */
namespace Orvik.Qelm;

/// <summary>Which kinds of item may be drawn.</summary>
internal readonly record struct ItemChoice(bool IsFiltered, RandomLootFilters Types, WeaponClasses[] Classes)
{
    public bool Allows(ItemModel? item) => !IsFiltered || item switch
    {
        WeaponPartsModel part => Types.HasFlag(RandomLootFilters.Weapon) && (Classes.Length == 0 || Classes.Contains(part.Class)),
        ArmorModel => Types.HasFlag(RandomLootFilters.Armor),
        TrinketModel => Types.HasFlag(RandomLootFilters.Trinket),
        _ => false
    };
}
