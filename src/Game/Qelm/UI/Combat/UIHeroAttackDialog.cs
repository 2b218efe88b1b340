namespace Orvik.Qelm;

/// <summary>The screen of a hero's attack, on which the players enter their hits.</summary>
public sealed partial class UIHeroAttackDialog : UIDialogAlpha
{
    /// <summary>Switched on, they make the ability of part B and that of part C happen.</summary>
    public UIToggle[] ToggleAbilities = [];

    public void LoadCombatants(SerializedPlayer? attacker, SerializedEnemy? enemy, SerializedWeapon? weapon, IBlackboard heroAttackBlackboard) { }
}
