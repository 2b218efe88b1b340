namespace Orvik.Qelm.UI;

/// <summary>A weapon at a glance: its name and picture, the damage of each hit, and what its three parts can do.</summary>
public class UIWeaponMiniView : Component
{
    public Label TextWeaponName = null!;
    public Label TextWeaponDamage = null!;
    public UIWeaponComponent ComponentA = null!;
    public UIWeaponComponent ComponentB = null!;
    public UIWeaponComponent ComponentC = null!;

    /// <summary>Where the weapon's picture goes; a view without room for one leaves it out.</summary>
    public Transform? WeaponDisplayParent;

    /// <summary>A place for the sign of each kind of damage.</summary>
    public Panel[] ImageWeaponTraits = [];

    protected int _weaponIndex = -1;

    private UIWeaponComponentDrawer? _selectedComponent;
    private SceneObject? _weaponDisplay;

    public virtual void Reset()
    {
        SetName("");
        TextWeaponDamage.Text = "";
        ComponentA.Reset();
        ComponentB.Reset();
        ComponentC.Reset();
        _weaponIndex = -1;
        _selectedComponent = null;
        RemoveWeaponVisual();
        SetWeaponTraits([]);
    }

    /// <param name="weapon">What the view shows.</param>
    /// <param name="weaponIndex">The hand that holds it: 0 or 1.</param>
    public virtual void SyncTo(SerializedWeapon weapon, int weaponIndex)
    {
        _weaponIndex = weaponIndex;
        // A weapon is called like its first part.
        SetName(OrvikLocalization.Get(weapon.PartA?.KeyName ?? weapon.Model?.KeyName ?? ""));
        SetDamage(weapon.PartA);
        SyncComponents(weapon);
        SetWeaponVisual(weapon);
        SetWeaponTraits(weapon.PartA?.Traits ?? []);
    }

    public void SyncComponents(SerializedWeapon weapon)
    {
        foreach (WeaponPartSlots slot in Enum.GetValues<WeaponPartSlots>()) SyncComponent(weapon, slot);
    }

    public void SyncComponent(SerializedWeapon weapon, WeaponPartSlots slot)
    {
        UIWeaponComponent? row = slot switch
        {
            WeaponPartSlots.A => ComponentA,
            WeaponPartSlots.B => ComponentB,
            WeaponPartSlots.C => ComponentC,
            _ => null,
        };
        row?.SyncTo(weapon.GetPart(slot), _weaponIndex);
    }

    public void SetWeaponVisual(SerializedWeapon weapon)
    {
        RemoveWeaponVisual();
        if (WeaponDisplayParent != null) _weaponDisplay = UIWeaponArtDisplay.Create(weapon, WeaponDisplayParent.Object);
    }

    public void SetWeaponTraits(DamageTraits[] traits)
    {
        for (int i = 0; i < ImageWeaponTraits.Length; i++) SetTraitTexture(ImageWeaponTraits[i], i < traits.Length ? traits[i] : null);
    }

    public void SetDamage(WeaponPartsModel? partA) => TextWeaponDamage.Text = OrvikTools.GetNumeralString(partA?.Damage ?? 0);

    public void SetName(string text) => TextWeaponName.Text = text;

    public void SetVisibility(bool isVisible) => Object.IsSwitchedOn = isVisible;

    /// <summary>At most one drawer is open.</summary>
    public void OnDrawerClicked(UIWeaponComponentDrawer drawer)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        _selectedComponent?.CloseDrawer();
        _selectedComponent = _selectedComponent == drawer ? null : drawer;
        _selectedComponent?.OpenDrawer();
    }

    private static void SetTraitTexture(Panel image, DamageTraits? trait)
    {
        image.Object.IsSwitchedOn = trait != null;
        image.Detail = (trait ?? DamageTraits.Unknown).ToString();
    }

    private void RemoveWeaponVisual()
    {
        _weaponDisplay.OrNone()?.DestroyNow();
        _weaponDisplay = null;
    }
}
