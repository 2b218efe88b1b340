namespace Orvik.Qelm.WorldMap;

/// <summary>The hero whose weapons are being rebuilt in the armory, and the weapons to choose from.</summary>
public sealed class ArmoryController
{
    /// <summary>One for each hand.</summary>
    public ArmoryWeapon[] WeaponsData = [];

    private readonly List<SerializedWeapon> _availableWeapons = [];

    public ArmoryController() => Initialize();

    public SerializedPlayer? SelectedPlayer { get; private set; }

    public void Initialize() => WeaponsData = [new ArmoryWeapon(), new ArmoryWeapon()];

    /// <param name="index">The hero's place among all players; below zero for nobody.</param>
    public void SetSelectedHero(int index)
    {
        _availableWeapons.Clear();
        foreach (ArmoryWeapon hand in WeaponsData) hand.Clear();
        SelectedPlayer = index < 0 ? null : GameData.Game.AllPlayers[index];
        if (SelectedPlayer == null) return;
        AddSharedWeapons();
        SetWeaponData();
    }

    /// <summary>Adds the runes that nobody carries to the choice, but for those that lie on the bench already.</summary>
    public void AddSharedWeapons() => _availableWeapons.AddRange(GameData.Game.GetOwnedRuneWeapons().FindAll(rune =>
        !_availableWeapons.Exists(other => other.Id == rune.Id) && !Array.Exists(WeaponsData, hand => hand.Model?.Id == rune.Id)));

    public List<SerializedWeapon> GetAvailableWeapons() => _availableWeapons;

    public void SwitchWeapon(int weaponIndex, int indexModifier) =>
        WeaponsData[weaponIndex].SwitchWeapon(indexModifier, _availableWeapons);

    public void SwitchWeaponPart(int weaponIndex, WeaponPartSlots slot, int indexModifier) =>
        WeaponsData[weaponIndex].SwitchWeaponPart(slot, indexModifier);

    /// <summary>Gives the hero what the hands hold. A rune that a hero carries is not for the others.</summary>
    public static void SetPlayerWeapons(SerializedPlayer? player, ArmoryWeapon weapon1, ArmoryWeapon weapon2)
    {
        if (player == null) return;
        Equip(player, 0, weapon1);
        Equip(player, 1, weapon2);
    }

    /// <summary>Gives the hero both hands. Runes that were laid down go back to the party; own weapons rest as they were built.</summary>
    public void KeepWeapons()
    {
        if (SelectedPlayer is not { } player) return;
        SetPlayerWeapons(player, WeaponsData[0], WeaponsData[1]);
        foreach (SerializedWeapon resting in _availableWeapons)
        {
            if (resting.Model?.Class == WeaponClasses.Rune) GameData.Game.SharedWeaponIds.AddUniqueItem(resting.Id);
            else if (player.DefaultWeaponsBuild.Exists(own => own.Id == resting.Id)) player.UpdateDefaultWeaponBuild(resting);
        }
    }

    /// <summary>To be called when runes came into a choice that was empty.</summary>
    public void FixWeaponDataIndexOnAddRuneWeapons()
    {
        foreach (ArmoryWeapon hand in WeaponsData) hand.FixWeaponIndex(_availableWeapons.Count);
    }

    /// <summary>Adds the hero's own weapons that rest at present, and puts the others into the hands.</summary>
    private void SetWeaponData()
    {
        if (SelectedPlayer is not { } player) return;
        foreach (SerializedWeapon own in player.DefaultWeaponsBuild)
            if (!player.EquippedWeapons.Exists(carried => carried.Id == own.Id)) _availableWeapons.AddUniqueItem(own);
        foreach ((ArmoryWeapon hand, SerializedWeapon carried) in WeaponsData.Zip(player.EquippedWeapons))
        {
            hand.SetWeaponData(carried);
            hand.InitalizeIndexes(_availableWeapons.Count);
        }
    }

    private static void Equip(SerializedPlayer player, int hand, ArmoryWeapon weapon)
    {
        if (weapon.ToSerialized() is not { } built) return;
        player.EquippedWeapons[hand] = built;
        if (built.Model!.Class == WeaponClasses.Rune) GameData.Game.SharedWeaponIds.Remove(built.Id);
    }
}
