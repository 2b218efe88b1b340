/*
 * Looks up a hero's equipment from its index or id at each call.
 */
namespace Orvik.Qelm;

// What a hero carries.
public sealed partial class SerializedPlayer
{
    /// <summary>
    /// An index outside the list, such as -1, gives null.
    /// </summary>
    public SerializedWeapon? EquippedWeapon => EquippedWeapons.ElementAtOrDefault(EquippedWeaponIndex);

    public TrinketModel? EquippedTrinket =>
        EquippedTrinketId == "" ? null : UserCollectionManager.GetTrinket(EquippedTrinketId, true);

    public bool HasTrinketEquipped(TrinketModel.TrinketAbilityType ability) => EquippedTrinket?.AbilityType == ability;
}
