using static Orvik.Qelm.Developer.DebugLists;

namespace Orvik.Qelm.Developer;

/// <summary>One place in a developer's party. Its owner fills the lists; it tells of their changes and of what they name.</summary>
public sealed class DebugPlayerSelect : Component
{
    public const int WeaponCount = 2;

    public DropDown DropdownHero = null!;

    /// <summary>All other lists. They show once there is a hero to equip.</summary>
    public SceneObject Equipment = null!;
    public DropDown DropdownTrinket = null!;
    public DropDown DropdownFeat = null!;
    public DropDown DropdownFirstWeapon = null!;
    public DropDown DropdownSecondWeapon = null!;
    public DropDown[] DropdownFirstWeaponSlots = [];
    public DropDown[] DropdownSecondWeaponSlots = [];

    /// <summary>With the hero's place among the owned heroes; -1 for nobody.</summary>
    public event Action<DebugPlayerSelect, int>? HeroChanged;

    /// <summary>With the weapon's index and the chosen line.</summary>
    public event Action<DebugPlayerSelect, int, int>? WeaponChanged;

    /// <inheritdoc cref="WeaponChanged"/>
    public event Action<DebugPlayerSelect, int, int>? WeaponPartAChanged;

    /// <summary>Nobody has picked a feat by hand.</summary>
    public bool IsFeatSetToDefault { get; set; } = true;

    public bool IsInteractable
    {
        get => DropdownHero.Interactable;
        set
        {
            foreach (DropDown list in EquipmentLists.Append(DropdownHero).Append(DropdownTrinket)) list.Interactable = value;
        }
    }

    public HeroModel? Hero => UserCollectionManager.GetHeroes(ownedOnly: true).ElementAtOrDefault(DropdownHero.Index - 1);

    /// <summary>The lists whose lines depend on the hero.</summary>
    public IEnumerable<DropDown> EquipmentLists =>
        [DropdownFeat, DropdownFirstWeapon, DropdownSecondWeapon, .. DropdownFirstWeaponSlots, .. DropdownSecondWeaponSlots];

    public DropDown WeaponList(int weaponIndex) => weaponIndex == 0 ? DropdownFirstWeapon : DropdownSecondWeapon;

    public DropDown[] PartLists(int weaponIndex) => weaponIndex == 0 ? DropdownFirstWeaponSlots : DropdownSecondWeaponSlots;

    public void FillHeroes() =>
        DropdownHero.Fill([None, .. UserCollectionManager.GetHeroes(ownedOnly: true).Select(hero => Localize(hero.KeyName))]);

    public void OnHeroChanged(int entry) => HeroChanged?.Invoke(this, entry - 1);

    public void OnFirstWeaponChanged(int entry) => WeaponChanged?.Invoke(this, 0, entry);

    public void OnSecondWeaponChanged(int entry) => WeaponChanged?.Invoke(this, 1, entry);

    public void OnFirstWeaponSlotAChanged(int entry) => WeaponPartAChanged?.Invoke(this, 0, entry);

    public void OnSecondWeaponSlotAChanged(int entry) => WeaponPartAChanged?.Invoke(this, 1, entry);

    public void OnFeatChanged() => IsFeatSetToDefault = false;

    /// <summary>A weapon that all heroes share is listed under the name of its first part.</summary>
    public WeaponModel? GetWeaponModel(int weaponIndex) => UserCollectionManager.GetWeapons(ownedOnly: true).FirstOrDefault(weapon =>
        Shows(WeaponList(weaponIndex), weapon.KeyName)
            || Shows(WeaponList(weaponIndex), weapon.GetStartingPart(WeaponPartSlots.A)?.KeyName));

    public WeaponPartsModel? GetWeaponPartsModel(int weaponIndex, WeaponModel weapon, int slotIndex) =>
        UserCollectionManager.GetWeaponPartsOfWeaponClass(weapon, (WeaponPartSlots)slotIndex, ownedOnly: true)
            .Find(part => Shows(PartLists(weaponIndex)[slotIndex], part.Id));

    /// <summary>The parts that the lists of a weapon name, in the order of their slots.</summary>
    public IEnumerable<WeaponPartsModel> GetWeaponParts(int weaponIndex) => GetWeaponModel(weaponIndex) is { } weapon
        ? PartLists(weaponIndex).Select((_, slot) => GetWeaponPartsModel(weaponIndex, weapon, slot)).OfType<WeaponPartsModel>()
        : [];

    public TrinketModel? GetTrinketModel() =>
        UserCollectionManager.GetTrinkets(ownedOnly: true).FirstOrDefault(trinket => Shows(DropdownTrinket, trinket.KeyName));

    public FeatModel? GetFeatModel() => DropdownFeat.Index > 0
        ? UserCollectionManager.GetFeats(ownedOnly: true).FirstOrDefault(feat => feat.GetLocalizedFeatName() == DropdownFeat.Caption)
        : null;

    private static bool Shows(DropDown list, string? key) => !string.IsNullOrEmpty(key) && list.Caption == Localize(key);
}
