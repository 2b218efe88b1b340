namespace Orvik.Qelm.UI;

/// <summary>One weapon of a hero who is about to set out, with arrows to change it and its parts as in the armory.</summary>
public sealed class UIIntroWeaponMiniView : UIWeaponMiniView
{
    public Button WeaponMainArrowLeft = null!;
    public Button WeaponMainArrowRight = null!;

    /// <summary>A workbench of its own, since there is no city yet.</summary>
    private readonly ArmoryController _armory = new();

    public ArmoryWeapon[] WeaponsData => _armory.WeaponsData;

    public void SetUpWeaponIntroMiniView(SerializedPlayer player) =>
        _armory.SetSelectedHero(Array.IndexOf(GameData.Game.AllPlayers, player));

    public override void SyncTo(SerializedWeapon weapon, int weaponIndex)
    {
        foreach (UIWeaponComponent row in (UIWeaponComponent[])[ComponentA, ComponentB, ComponentC])
            ((UIIntroWeaponComponentSelector)row).SetUpIntroWeaponComponent(WeaponsData[weaponIndex], ComponentArrowButtonClicked);
        base.SyncTo(weapon, weaponIndex);
        WeaponMainArrowLeft.Object.IsSwitchedOn = WeaponMainArrowRight.Object.IsSwitchedOn = _armory.GetAvailableWeapons().Count > 0;
    }

    /// <summary>Nothing reaches the hero before this.</summary>
    public void KeepWeapons() => _armory.KeepWeapons();

    public void OnLeftArrowClicked() => OnArrowButtonClicked(-1);

    public void OnRightArrowClicked() => OnArrowButtonClicked(1);

    private void OnArrowButtonClicked(int indexModifier)
    {
        AudioController.Post(AudioConstants.WEAPON_RUNE);
        _armory.SwitchWeapon(_weaponIndex, indexModifier);
        SyncToHand();
    }

    private void ComponentArrowButtonClicked(UIIntroWeaponComponentSelector selector, int indexModifier)
    {
        _armory.SwitchWeaponPart(_weaponIndex, selector.WeaponPartSlot, indexModifier);
        SyncToHand();
    }

    private void SyncToHand() => SyncTo(WeaponsData[_weaponIndex].ToSerialized()!, _weaponIndex);
}
