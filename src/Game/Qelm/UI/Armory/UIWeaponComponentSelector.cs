namespace Orvik.Qelm.UI;

/// <summary>A part of a weapon in the armory, with arrows that lead to the party's other parts for its slot.</summary>
public sealed class UIWeaponComponentSelector : UIWeaponComponent
{
    public PipController pipController = null!;
    public Button ButtonArrowLeft = null!;
    public Button ButtonArrowRight = null!;

    public delegate void OnArrowClickedDelegate(UIWeaponComponentSelector selector, int indexModifier);

    public event OnArrowClickedDelegate? ArrowButtonClicked;

    public override void Reset()
    {
        base.Reset();
        ShowArrows(false);
    }

    public override void SyncTo(WeaponPartsModel? part, int weaponIndex)
    {
        base.SyncTo(part, weaponIndex);
        if (Object.FindAbove<UIWeaponArmoryView>(includeInactive: true) is { } view)
        {
            ArrowButtonClicked -= view.ComponentArrowButtonClicked;
            ArrowButtonClicked += view.ComponentArrowButtonClicked;
        }
        ArmoryWeapon hand = WorldMapSceneController.Instance.ArmoryController.WeaponsData[weaponIndex];
        pipController.OnInitializePips(hand.AvailablePartsCount(WeaponPartSlot), hand.GetSelectedPartIndex(WeaponPartSlot));
        ShowArrows(hand.HasAvailableParts(WeaponPartSlot));
    }

    public void OnLeftArrowClicked() => Step(-1);

    public void OnRightArrowClicked() => Step(1);

    private void Step(int indexModifier)
    {
        if (ArrowButtonClicked == null) return;
        AudioController.Post(AudioConstants.WEAPON_PART);
        ArrowButtonClicked(this, indexModifier);
    }

    private void ShowArrows(bool show) => ButtonArrowLeft.Object.IsSwitchedOn = ButtonArrowRight.Object.IsSwitchedOn = show;
}
