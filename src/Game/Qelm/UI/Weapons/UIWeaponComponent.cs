namespace Orvik.Qelm.UI;

/// <summary>One part of a weapon, and what it can do.</summary>
public class UIWeaponComponent : Component
{
    public Label TextComponentName = null!;
    public RichLabel TextComponentDesc = null!;
    public RawImage? ImageComponent;
    public WeaponPartSlots WeaponPartSlot;

    /// <summary>The hand that holds the weapon. A negative one is never changed.</summary>
    public int WeaponIndex;

    public virtual void Reset() => TextComponentName.Text = TextComponentDesc.Text = "";

    public virtual void SyncTo(WeaponPartsModel? part, int weaponIndex)
    {
        TextComponentName.Text = part == null ? "" : OrvikLocalization.Get(part.Id);
        TextComponentDesc.Text = part == null ? "" : ItemTexts.DescribePart(part);
        ImageComponent?.ShowOrHide(ItemLooks.PictureOf(part));
        if (part == null) return;
        WeaponPartSlot = part.Slot;
        if (WeaponIndex >= 0) WeaponIndex = weaponIndex;
    }
}
