/*
 * Shows one weapon part and hands arrow presses to a handler, which switches the part and syncs
 * the rows again; set-up has to come before SyncTo.
 */
namespace Orvik.Qelm.UI;

/// <summary>One part of a weapon before the first quest, with arrows where the party owns others that fit.</summary>
public sealed class UIIntroWeaponComponentSelector : UIWeaponPartChoice
{
    private ArmoryWeapon? _weaponData;

    public delegate void OnIntroArrowClickedDelegate(UIIntroWeaponComponentSelector selector, int indexModifier);

    public event OnIntroArrowClickedDelegate? IntroArrowButtonClicked;

    /// <summary>
    /// Assigning the event replaces the earlier handler instead of adding one, so repeating this at
    /// each sync doesn't make one press count twice.
    /// </summary>
    public void SetUpIntroWeaponComponent(ArmoryWeapon hand, OnIntroArrowClickedDelegate handler) =>
        (_weaponData, IntroArrowButtonClicked) = (hand, handler);

    public override void SyncTo(WeaponPartsModel? part, int weaponIndex)
    {
        base.SyncTo(part, weaponIndex);
        if (_weaponData != null) ShowChoiceOf(_weaponData);
    }

    protected override void Step(int indexModifier)
    {
        if (IntroArrowButtonClicked == null) return;
        AudioController.Post(AudioConstants.WEAPON_PART);
        IntroArrowButtonClicked(this, indexModifier);
    }
}
