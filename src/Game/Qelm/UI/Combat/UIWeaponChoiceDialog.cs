namespace Orvik.Qelm;

/// <summary>Lets the players choose with which weapon a hero attacks.</summary>
public sealed partial class UIWeaponChoiceDialog : UIDialogAlpha
{
    public void SyncTo(SerializedPlayer player, SerializedEnemy? enemy) { }
}
