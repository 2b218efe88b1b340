namespace Orvik.Qelm.UI;

/// <summary>One part of a weapon before the first quest, with arrows where the party owns others that fit.</summary>
public sealed class UIIntroWeaponComponentSelector : UIWeaponComponent
{
    public PipController pipController = null!;
    public Button ButtonArrowLeft = null!;
    public Button ButtonArrowRight = null!;

    private ArmoryWeapon? _weaponData;

    public delegate void OnIntroArrowClickedDelegate(UIIntroWeaponComponentSelector selector, int indexModifier);

    public event OnIntroArrowClickedDelegate? IntroArrowButtonClicked;

    public override void Reset()
    {
        base.Reset();
        SetArrowsVisibility(false);
    }

    public void SetUpIntroWeaponComponent(ArmoryWeapon hand, OnIntroArrowClickedDelegate handler) =>
        (_weaponData, IntroArrowButtonClicked) = (hand, handler);

    public override void SyncTo(WeaponPartsModel? part, int weaponIndex)
    {
        base.SyncTo(part, weaponIndex);
        ArmoryWeapon? hand = part == null ? null : _weaponData;
        SetArrowsVisibility(hand?.HasAvailableParts(WeaponPartSlot) ?? false);
        pipController.OnInitializePips(hand?.AvailablePartsCount(WeaponPartSlot) ?? 0, hand?.GetSelectedPartIndex(WeaponPartSlot) ?? -1);
    }

    public void OnLeftArrowClicked() => Tell(-1);

    public void OnRightArrowClicked() => Tell(1);

    private void SetArrowsVisibility(bool visible) => ButtonArrowLeft.Object.IsSwitchedOn = ButtonArrowRight.Object.IsSwitchedOn = visible;

    private void Tell(int indexModifier)
    {
        if (IntroArrowButtonClicked == null) return;
        AudioController.Post(AudioConstants.WEAPON_PART);
        IntroArrowButtonClicked(this, indexModifier);
    }
}
