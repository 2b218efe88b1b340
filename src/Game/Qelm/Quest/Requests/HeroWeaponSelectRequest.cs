namespace Orvik.Qelm;

/// <summary>Asks with which weapon a hero attacks.</summary>
public sealed class HeroWeaponSelectRequest
{
    public SerializedPlayer? Player;
    public SerializedEnemy? Enemy;

    /// <summary>Whether the players chose one, and the id of the weapon in hand.</summary>
    public Action<bool, string?>? CallbackFinished;
}
