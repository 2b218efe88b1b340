namespace Orvik.Qelm;

/// <summary>One part of a weapon, and what it can do.</summary>
public class UIWeaponComponent : Component
{
    public Label TextComponentName = null!;
    public RichLabel TextComponentDesc = null!;
    public WeaponPartSlots WeaponPartSlot;

    /// <summary>The hand that holds the weapon. A negative one is never changed.</summary>
    public int WeaponIndex;

    public virtual void Reset() => TextComponentName.Text = TextComponentDesc.Text = "";

    public virtual void SyncTo(WeaponPartsModel? part, int weaponIndex)
    {
        Reset();
        if (part == null) return;
        TextComponentName.Text = OrvikLocalization.Get(part.Id);
        TextComponentDesc.Text = part.Ability?.GetFormattedDescription() ?? OrvikLocalization.Get("UI_NO_ABILITY");
        WeaponPartSlot = part.Slot;
        if (WeaponIndex >= 0) WeaponIndex = weaponIndex;
    }
}
