namespace Orvik.Qelm;

/// <summary>The screen of a hero's attack, on which the players enter their hits.</summary>
public sealed partial class UIHeroAttackDialog : UIDialogAlpha
{
    public void LoadCombatants(SerializedPlayer? attacker, SerializedEnemy? enemy, SerializedWeapon? weapon, IBlackboard heroAttackBlackboard) { }
}
