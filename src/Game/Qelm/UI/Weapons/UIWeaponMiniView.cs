namespace Orvik.Qelm;

/// <summary>A weapon at a glance: its name, the damage of each hit, and what its three parts can do.</summary>
public class UIWeaponMiniView : Component
{
    public Label TextWeaponName = null!;
    public Label TextWeaponDamage = null!;
    public UIWeaponComponent ComponentA = null!;
    public UIWeaponComponent ComponentB = null!;
    public UIWeaponComponent ComponentC = null!;

    /// <param name="weapon">What the view shows.</param>
    /// <param name="weaponIndex">The hand that holds it: 0 or 1.</param>
    public virtual void SyncTo(SerializedWeapon weapon, int weaponIndex)
    {
        TextWeaponName.Text = OrvikLocalization.Get(weapon.Model?.KeyName ?? "");
        TextWeaponDamage.Text = OrvikTools.GetNumeralString(weapon.PartA?.Damage ?? 0);
        ComponentA.SyncTo(weapon.PartA, weaponIndex);
        ComponentB.SyncTo(weapon.PartB, weaponIndex);
        ComponentC.SyncTo(weapon.PartC, weaponIndex);
    }
}
