namespace Orvik.Qelm;

/// <summary>What has changed in the values of an enemy's current activation.</summary>
public record struct SerializedEnemyActivationDelta
{
    public int Speed;

    /// <summary>Once the attack is worked out, its whole damage.</summary>
    public int Damage;

    public int Aim;
    public int Attack;
    public int Range;
    public int Healing;
    public int Shield;

    public void Reset() => this = default;
}
