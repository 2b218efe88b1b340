/*
 * Brings weapons into line with what the party owns. For runes, the first pass takes those in a
 * hero's hands out of SharedWeaponIds and corrects their part A, then the second shares those
 * whose part is owned but which nobody carries. For all equipped weapons, each fitted part is
 * looked up in the bags and replaced by another form of it when the part itself is not there. Both
 * rest on the item inventory and the heroes' equipped weapons, and log what they change.
 */
namespace Orvik.Qelm;

// Runes in the wrong hands, and weapons with parts that the party has made better.
public static partial class DataValidator
{
    /// <summary>
    /// The first three names are searched for in a part's KeyName; the three ending in _ID are the
    /// weapon ids that hands and SharedWeaponIds hold.
    /// </summary>
    public const string ICE_STORM = "ICE_STORM";
    public const string LIGHTNING_STRIKE = "LIGHTNING_STRIKE";
    public const string RUNE_OF_BLADES = "RUNE_OF_BLADES";
    public const string ICE_STORM_ID = "WEAPON_RUNE_ICE_STORM";
    public const string LIGHTNING_STRIKE_ID = "WEAPON_RUNE_LIGHTNING_STRIKE";
    public const string RUNE_OF_BLADES_ID = "WEAPON_RUNE_OF_BLADES";

    /// <summary>A rune is either in a hero's hands or there for everyone.</summary>
    public static void ValidateSharedWeapons_PostRel(SerializedGame data)
    {
        OrvikDebug.Log("Validating Shared Weapons (Runes)...");
        foreach (SerializedWeapon rune in data.GetOwnedRuneWeapons())
            if (FindInHands(data, rune.Id) is { } carried) TakeFromShared(data, rune, carried);
        // Runs after the loop above, and asks again whether a hero carries the rune, so it does
        // not put back what was just taken out.
        foreach (WeaponPartsModel part in data.GetOwnedPartsOfWeaponClass(WeaponClasses.Rune, WeaponPartSlots.A))
            AddMissingRuneByWeaponPart(data, part);
        OrvikDebug.Log("Shared Weapons Validation Completed");
    }

    /// <summary>Shares the rune that the part makes, unless a hero carries it.</summary>
    public static void AddMissingRuneByWeaponPart(SerializedGame data, WeaponPartsModel rune)
    {
        // The first name found in KeyName decides. A part that contains none of the three gives
        // null and is passed over.
        string? id = rune.KeyName.Contains(ICE_STORM) ? ICE_STORM_ID
            : rune.KeyName.Contains(LIGHTNING_STRIKE) ? LIGHTNING_STRIKE_ID
            : rune.KeyName.Contains(RUNE_OF_BLADES) ? RUNE_OF_BLADES_ID
            : null;
        // AddUniqueItem also reports whether it added the id, so a rune that is already shared
        // causes no warning.
        if (id == null || FindInHands(data, id) != null || !data.SharedWeaponIds.AddUniqueItem(id)) return;
        OrvikDebug.LogWarningFormat("Detecting missing weapon from SharedWeaponIds. Adding {0} to SharedWeaponIds.", id);
    }

    public static void ValidateEquippedWeapons_PostRel(SerializedGame data)
    {
        OrvikDebug.Log("Validate Equipped Weapons...");
        // The three parts are put in an array before any is checked, so a replacement made by the
        // check does not disturb the loop. Empty slots are skipped.
        foreach (SerializedWeapon weapon in data.AllPlayers.SelectMany(player => player.EquippedWeapons))
            foreach (WeaponPartsModel? part in new[] { weapon.PartA, weapon.PartB, weapon.PartC })
                if (part != null) IsEquippedWeaponPartInInventory(data, weapon, part);
        OrvikDebug.Log("Equipped Weapon Validation Complete.");
    }

    /// <summary>Puts the better form into the weapon when the party has only that.</summary>
    public static bool IsEquippedWeaponPartInInventory(SerializedGame data, SerializedWeapon weapon, WeaponPartsModel weaponPart)
    {
        // The result tells whether the part was in the bags on arrival: it is false even when a
        // better form has been fitted.
        if (IsItemInInventory(data.ItemInventory, weaponPart.Id)) return true;
        // A match whose model is missing or is not a weapon part counts as not found, and the
        // weapon then stays as it is.
        if (data.ItemInventory.Find(item => ItemModel.IsFormOf(item.Id, weaponPart.Id))?.Model is WeaponPartsModel better)
        {
            weapon.SetWeaponPart(better);
            OrvikDebug.LogWarningFormat("Detecting invalid weapon {0}. Updating weapon part to {1}", weaponPart.Slot, better.KeyName);
        }
        else OrvikDebug.LogWarningFormat("Could not find upgraded weapon {0} for {1} in inventory.", weaponPart.Slot, weapon.PartAId);
        return false;
    }

    /// <summary>
    /// Looks through AllPlayers, not just the active ones, and only at equipped weapons, so a rune
    /// in a default build does not count as carried.
    /// </summary>
    private static SerializedWeapon? FindInHands(SerializedGame data, string runeId) =>
        data.AllPlayers.SelectMany(player => player.EquippedWeapons).FirstOrDefault(weapon => weapon.Id == runeId);

    /// <summary>
    /// Here carried was found by the id of rune, so both are the same weapon and can differ only in
    /// their parts.
    /// </summary>
    private static void TakeFromShared(SerializedGame data, SerializedWeapon rune, SerializedWeapon carried)
    {
        if (data.SharedWeaponIds.Remove(carried.Id))
            OrvikDebug.LogWarningFormat("Detected extra rune weapon, removing {0} from SharedWeaponIds", carried.Id);
        // The owned rune's part A wins over the carried one. Without a part, or with equal ids,
        // there is nothing to change.
        if (rune.PartA == null || rune.PartAId == carried.PartAId) return;
        carried.SetWeaponPart(rune.PartA);
        OrvikDebug.LogWarningFormat("Detected invalid rune weapon. Updating Part A to {0}", rune.Id);
    }
}
