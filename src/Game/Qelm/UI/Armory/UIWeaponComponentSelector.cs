namespace Orvik.Qelm.UI;

/// <summary>A part of a weapon in the armory, with arrows that lead to the party's other parts for its slot.</summary>
public sealed class UIWeaponComponentSelector : UIWeaponPartChoice
{
    public delegate void OnArrowClickedDelegate(UIWeaponComponentSelector selector, int indexModifier);

    public event OnArrowClickedDelegate? ArrowButtonClicked;

    public override void SyncTo(WeaponPartsModel? part, int weaponIndex)
    {
        base.SyncTo(part, weaponIndex);
        if (Object.FindAbove<UIWeaponArmoryView>(includeInactive: true) is { } view)
        {
            ArrowButtonClicked -= view.ComponentArrowButtonClicked;
            ArrowButtonClicked += view.ComponentArrowButtonClicked;
        }
        ShowChoiceOf(WorldMapSceneController.Instance.ArmoryController.WeaponsData[weaponIndex]);
    }

    protected override void Step(int indexModifier)
    {
        if (ArrowButtonClicked == null) return;
        AudioController.Post(AudioConstants.WEAPON_PART);
        ArrowButtonClicked(this, indexModifier);
    }
}
