namespace Orvik.Qelm;

/// <summary>Knows whose weapons have better pieces lying unused in the party's bags.</summary>
public static class SpareParts
{
    private static IEnumerable<WeaponPartsModel> InBags => GameData.Game.ItemInventory.Select(item => item.Model)
        .OfType<WeaponPartsModel>().Where(part => part.Class != WeaponClasses.Rune);

    public static bool ExistFor(SerializedPlayer player) => InBags.Any(part => IsBetter(player, part, player.FindWeapon(part.Class)));

    public static bool ExistFor(SerializedPlayer player, SerializedWeapon weapon) =>
        InBags.Any(part => part.Class == weapon.Model?.Class && IsBetter(player, part, weapon));

    /// <summary>Unused pieces that are neither better nor worse than what the hero has fitted in their place.</summary>
    public static IEnumerable<WeaponPartsModel> FindAlternatives(SerializedPlayer player) =>
        from part in InBags
        let fitted = player.FindWeapon(part.Class)?.GetPart(part.Slot)
        where fitted != null && !part.IsEqualTo(fitted) && part.Id != fitted.BaseItemId && part.Damage == fitted.Damage
        where !CameWith(player, part) && !CameWith(player, fitted) && part.BaseItemId != fitted.Id
        select part;

    /// <summary>Than one that the hero came with, or its own plain form, or a weaker one. Between two others the players choose.</summary>
    private static bool IsBetter(SerializedPlayer player, WeaponPartsModel part, SerializedWeapon? weapon) =>
        weapon?.GetPart(part.Slot) is { } fitted && !CameWith(player, part)
        && (CameWith(player, fitted) || part.BaseItemId == fitted.Id || part.Damage > fitted.Damage);

    private static bool CameWith(SerializedPlayer player, WeaponPartsModel part) =>
        player.Model?.StartingWeapons.Any(weapon => weapon.StartingWeaponParts.Contains(part)) == true;
}
