/*
 * Draws one hand from the ArmoryController's WeaponsData and passes clicks on the arrows back to
 * that controller. Every click changes the data first and then redraws through SyncToHand, so the
 * picture follows what the armory holds.
 */
namespace Orvik.Qelm.UI;

/// <summary>One hand of a hero in the armory, with arrows that put another weapon into it.</summary>
public sealed class UIWeaponArmoryView : UIWeaponMiniView
{
    public Button ButtonArrowLeft = null!;
    public Button ButtonArrowRight = null!;

    private static ArmoryController Armory => WorldMapSceneController.Instance.ArmoryController;

    public override void Reset()
    {
        base.Reset();
        ShowArrows(false);
    }

    public override void SyncTo(SerializedWeapon weapon, int weaponIndex)
    {
        base.SyncTo(weapon, weaponIndex);
        // A single available weapon is enough for the arrows; with none, both are hidden.
        ShowArrows(Armory.GetAvailableWeapons().Count > 0);
    }

    /// <summary>Shows what the armory has in this hand now.</summary>
    public void SyncToHand(int weaponIndex)
    {
        // A hand that yields no weapon is emptied, which hides its arrows too.
        if (Armory.WeaponsData[weaponIndex].ToSerialized() is { } weapon) SyncTo(weapon, weaponIndex);
        else Reset();
    }

    public void OnLeftArrowClicked() => OnArrowButtonClicked(-1);

    public void OnRightArrowClicked() => OnArrowButtonClicked(1);

    /// <summary>
    /// The modifier is -1 for the left arrow and 1 for the right one.
    /// </summary>
    public void OnArrowButtonClicked(int indexModifier)
    {
        AudioController.Post(AudioConstants.WEAPON_RUNE);
        Armory.SwitchWeapon(_weaponIndex, indexModifier);
        SyncToHand(_weaponIndex);
    }

    /// <summary>
    /// Part selectors below this view subscribe it in their own SyncTo. The selector says which
    /// weapon and slot to change, and the whole hand is redrawn afterwards.
    /// </summary>
    public void ComponentArrowButtonClicked(UIWeaponComponentSelector selector, int indexModifier)
    {
        Armory.SwitchWeaponPart(selector.WeaponIndex, selector.WeaponPartSlot, indexModifier);
        SyncToHand(_weaponIndex);
    }

    private void ShowArrows(bool show) => ButtonArrowLeft.Object.IsSwitchedOn = ButtonArrowRight.Object.IsSwitchedOn = show;
}
