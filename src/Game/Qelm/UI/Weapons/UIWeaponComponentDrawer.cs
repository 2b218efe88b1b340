namespace Orvik.Qelm.UI;

/// <summary>A part of a weapon whose text folds out.</summary>
public sealed class UIWeaponComponentDrawer : UIWeaponComponent
{
    /// <summary>All that a closed drawer tells of the ability.</summary>
    public Label TextAbility = null!;

    public SceneObject Drawer = null!;
    public SceneObject Highlight = null!;

    public bool IsSelected => Drawer.IsSwitchedOn;

    public override void Reset()
    {
        base.Reset();
        TextAbility.Text = "";
        CloseDrawer();
    }

    public override void SyncTo(WeaponPartsModel? part, int weaponIndex)
    {
        base.SyncTo(part, weaponIndex);
        TextAbility.Text = part?.Ability is { } ability
            ? $"{OrvikLocalization.Get(ability.KeyName)} {MathF.Round(ability.Chance * 100)}%"
            : "";
    }

    public void OpenDrawer() => Drawer.IsSwitchedOn = Highlight.IsSwitchedOn = true;

    public void CloseDrawer() => Drawer.IsSwitchedOn = Highlight.IsSwitchedOn = false;
}
