namespace Orvik.Qelm;

/// <summary>An attack for the players to roll and enter, and who hears what it came to.</summary>
public sealed class HeroAttackRequest
{
    public SerializedPlayer? Player;
    public SerializedEnemy? Enemy;
    public SerializedWeapon? Weapon;

    /// <summary>Whether the attack took place, and its result.</summary>
    public Action<bool, HeroAttackResult>? CallbackFinished;
}
