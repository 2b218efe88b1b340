namespace Orvik.Qelm.WorldMap;

/// <summary>A weapon on the workbench: its three parts, and the party's other parts that fit it.</summary>
public sealed class ArmoryWeapon
{
    private const int None = -1;
    private const int SlotCount = 3;

    // By slot.
    private readonly WeaponPartsModel?[] _parts = new WeaponPartsModel?[SlotCount];
    private readonly List<WeaponPartsModel>[] _availableParts = [[], [], []];
    private readonly int[] _selectedPartIndexes = [None, None, None];

    private int _nextWeaponIndex = None;
    private int _prevWeaponIndex = None;

    public WeaponModel? Model { get; private set; }

    public WeaponPartsModel? PartA => _parts[(int)WeaponPartSlots.A];

    public WeaponPartsModel? PartB => _parts[(int)WeaponPartSlots.B];

    public WeaponPartsModel? PartC => _parts[(int)WeaponPartSlots.C];

    public int SelectedPartAIndex => GetSelectedPartIndex(WeaponPartSlots.A);

    public int SelectedPartBIndex => GetSelectedPartIndex(WeaponPartSlots.B);

    public int SelectedPartCIndex => GetSelectedPartIndex(WeaponPartSlots.C);

    public void Clear()
    {
        Model = null;
        Array.Clear(_parts);
        ClearAvailableParts();
    }

    public void ClearAvailableParts()
    {
        foreach (List<WeaponPartsModel> parts in _availableParts) parts.Clear();
        Array.Fill(_selectedPartIndexes, None);
    }

    /// <summary>Takes a weapon in hand. The parts of runes can't be exchanged.</summary>
    public void SetWeaponData(SerializedWeapon weapon)
    {
        Model = weapon.Model;
        (_parts[0], _parts[1], _parts[2]) = (weapon.PartA, weapon.PartB, weapon.PartC);
        ClearAvailableParts();
        if (Model is null or { Class: WeaponClasses.Rune }) return;
        for (int slot = 0; slot < SlotCount; slot++)
        {
            _availableParts[slot].AddRange(GameData.Game.GetOwnedPartsOfWeaponClass(Model.Class, (WeaponPartSlots)slot));
            _selectedPartIndexes[slot] = GetSelectedPartIndex(_availableParts[slot], _parts[slot]);
        }
    }

    /// <summary>Forward begins with the first of so many weapons, backward with the last.</summary>
    public void InitalizeIndexes(int count) => (_nextWeaponIndex, _prevWeaponIndex) = (0, count - 1);

    /// <summary>Whether there is another part to choose.</summary>
    public bool HasAvailableParts(WeaponPartSlots slot) => AvailablePartsCount(slot) > 1;

    public int AvailablePartsCount(WeaponPartSlots slot) => IsSlot(slot) ? _availableParts[(int)slot].Count : None;

    public int GetSelectedPartIndex(WeaponPartSlots slot) => IsSlot(slot) ? _selectedPartIndexes[(int)slot] : None;

    public static int GetSelectedPartIndex(List<WeaponPartsModel> parts, WeaponPartsModel? part) =>
        parts.FindIndex(other => other.IsEqualTo(part));

    public void SwitchWeaponPart(WeaponPartSlots slot, int indexModifier)
    {
        if (!IsSlot(slot) || _availableParts[(int)slot] is not { Count: > 0 } parts) return;
        int index = OrvikTools.GetNextCircularBufferIndex(parts, GetSelectedPartIndex(slot), indexModifier);
        (_selectedPartIndexes[(int)slot], _parts[(int)slot]) = (index, parts[index]);
    }

    /// <summary>Exchanges the weapon for another one of the world map's armory.</summary>
    public void SwitchWeapon(int indexModifier) => SwitchWeapon(indexModifier, ArmoryWeapons);

    /// <summary>Exchanges the weapon for the next one of a list, or the one before; it takes that one's place there.</summary>
    public void SwitchWeapon(int indexModifier, List<SerializedWeapon> weapons)
    {
        if (weapons.Count == 0 || ToSerialized() is not { } outgoing) return;
        int index = Wrap(indexModifier > 0 ? _nextWeaponIndex : _prevWeaponIndex, weapons.Count);
        SerializedWeapon incoming = weapons[index];
        weapons[index] = outgoing;
        _nextWeaponIndex = Wrap(_nextWeaponIndex + indexModifier, weapons.Count);
        _prevWeaponIndex = Wrap(_prevWeaponIndex + indexModifier, weapons.Count);
        SetWeaponData(incoming);
    }

    /// <summary>To be called when runes came into the world map's armory, which may have been empty.</summary>
    public void FixWeaponIndexOnAddAllRuneWeapons() => FixWeaponIndex(ArmoryWeapons.Count);

    /// <summary>The weapon as it is built now; null for an empty hand.</summary>
    public SerializedWeapon? ToSerialized() => Model == null ? null : new SerializedWeapon(Model, PartA, PartB, PartC);

    internal void FixWeaponIndex(int count)
    {
        if (_prevWeaponIndex < 0 && count > 0) _prevWeaponIndex = count - 1;
    }

    private static List<SerializedWeapon> ArmoryWeapons => WorldMapSceneController.Instance.ArmoryController.GetAvailableWeapons();

    private static bool IsSlot(WeaponPartSlots slot) => slot is WeaponPartSlots.A or WeaponPartSlots.B or WeaponPartSlots.C;

    private static int Wrap(int index, int count) => index < 0 ? count - 1 : index >= count ? 0 : index;
}
