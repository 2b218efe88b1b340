/*
 * Keeps a hero's equipment and values, with hero and trinket as ids that are looked up on each
 * access, so either may come back null.
 */
namespace Orvik.Qelm;

/// <summary>A hero of the campaign.</summary>
public sealed partial class SerializedPlayer(HeroModel model, int index)
{
    public string HeroId = model.Id;
    public int Index = index;

    /// <summary>Which of the carried weapons is in hand.</summary>
    public int EquippedWeaponIndex;
    public int VirtueOneValue;
    public int VirtueTwoValue;
    public string EquippedTrinketId = "";
    public List<SerializedWeapon> EquippedWeapons = [];

    /// <summary>
    /// The index of -1 keeps such a player out of ActivePlayers, which takes 0 and up.
    /// </summary>
    private SerializedPlayer() : this(new HeroModel(), -1) { }

    public HeroModel? Model => UserCollectionManager.GetHero(HeroId, true);

    /// <summary>
    /// Null when the index lies outside the list, as it does with no weapons.
    /// </summary>
    public SerializedWeapon? EquippedWeapon => EquippedWeapons.ElementAtOrDefault(EquippedWeaponIndex);

    public TrinketModel? EquippedTrinket => UserCollectionManager.GetTrinket(EquippedTrinketId, true);

    public bool HasTrinketEquipped(TrinketModel.TrinketAbilityType ability) => EquippedTrinket?.AbilityType == ability;
}
