namespace Orvik.Qelm;

// What an enemy does on its turn.
public sealed partial class SerializedEnemy
{
    private const int SpeedOfSlowed = 1;

    /// <summary>The parts of the damage that the present activation deals. Never saved, but a step back restores them.</summary>
    public EnemyActivationData ActivationData { get; set; } = new();

    /// <summary>The card that <see cref="ActivationId"/> names.</summary>
    public EnemyActivationModel? Activation =>
        string.IsNullOrEmpty(ActivationId) ? null : UserCollectionManager.GetEnemyActivation(ActivationId, true);

    /// <summary>
    /// Those cards that the fewest other enemies have drawn for the same turn. Whoever has acted has drawn for the next one.
    /// </summary>
    public EnemyActivationModel[] FindRarest(EnemyActivationModel[] cards)
    {
        int[] counts = Array.ConvertAll(cards, card => GameData.Game.Enemies.Count(
            other => other.GUID != GUID && other.HasActivated == HasActivated && other.ActivationId == card.Id));
        int fewest = counts.DefaultIfEmpty().Min();
        return [.. cards.Where((_, i) => counts[i] == fewest)];
    }

    public int CalculateActivationSpeed() => IsSlowed ? SpeedOfSlowed : (Activation?.Speed ?? 0) + ActivationDeltas.Speed;

    public int CalculateActivationRange() => (Activation?.Range ?? 0) + ActivationDeltas.Range;

    public int GetActivationDamage() => ActivationDeltas.Damage;

    /// <summary>Works out the whole damage, and keeps it as that of the activation.</summary>
    public void CalculateDamageBasedOnEnfeeblment() => ActivationDeltas.Damage = ActivationData.CalculateDamage(IsEnfeebled);

    public static void ResetActivationDeltas(SerializedEnemy? enemy) => enemy?.ActivationDeltas.Reset();
}
