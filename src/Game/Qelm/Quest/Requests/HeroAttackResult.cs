namespace Orvik.Qelm;

/// <summary>What an attack of a hero did, as the trees that follow it need to know.</summary>
public record struct HeroAttackResult
{
    public bool Cancelled;
    public short HitCount;

    /// <summary>Below 0 when the enemy loses health.</summary>
    public short DeltaHealth;

    public short DeltaShield;
    public byte AttackerThreatGenerated;
    public byte GroupThreatGenerated;

    /// <summary>The part of the damage from weaknesses that went beyond the enemy's health.</summary>
    public byte ExcessWeaknessDamage;

    public byte TotalWeaknessDamage;

    /// <summary>The place in the party of whom the enemy turns to.</summary>
    public short NewTargetIndex;

    public bool IsTargetStunned;
    public TargetRanges WeaponRange;

    /// <summary>The fields are narrow, and greater values are cut to fit.</summary>
    /// <param name="hits">As the players entered them.</param>
    public static HeroAttackResult Of(
        SerializedPlayer player, SerializedEnemy enemy, SerializedWeapon weapon, int hits, HeroAttackData attack) => new()
    {
        HitCount = (short)hits,
        DeltaHealth = unchecked((short)-attack.NetDamage),
        DeltaShield = (short)(enemy.Shield > 0 && attack.NetDamage > 0 ? -1 : 0),
        AttackerThreatGenerated = unchecked((byte)attack.ThreatGenerated),
        ExcessWeaknessDamage = unchecked((byte)attack.ExcessDamageFromWeakness),
        TotalWeaknessDamage = unchecked((byte)attack.TotalDamageFromWeakness),
        NewTargetIndex = (short)GetNewTarget(player, enemy, attack.ThreatGenerated),
        WeaponRange = weapon.Model?.RangeApproximation ?? default,
    };

    /// <summary>The enemy turns to the attacker, unless another one has angered it at least as much.</summary>
    private static int GetNewTarget(SerializedPlayer player, SerializedEnemy enemy, int threat)
    {
        int target = enemy.TargetPlayerIndex;
        return target < 0 || threat > enemy.ThreatValues.ElementAtOrDefault(target) ? player.Index : target;
    }
}
