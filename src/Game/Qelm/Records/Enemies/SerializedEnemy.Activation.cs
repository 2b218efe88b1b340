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

    /// <summary>The cards that it may draw in the present quest.</summary>
    public EnemyActivationModel[] Cards
    {
        get
        {
            EnemyActivationModel[] all = Model?.Activations ?? [];
            string[] withheld = UserCollectionManager.GetQuest(GameData.Game.QuestId, true)?.WithheldCards ?? [];
            return withheld.Length == 0 ? all : Array.FindAll(all, card => !withheld.Contains(card.Id));
        }
    }

    /// <summary>Those cards that the fewest other enemies have drawn for the same turn.</summary>
    /// <param name="arriving">Who comes into play together with this one, and isn't in the game yet.</param>
    public EnemyActivationModel[] FindRarest(EnemyActivationModel[] cards, IReadOnlyCollection<SerializedEnemy> arriving) =>
        FindRarest(cards, card => FindOthers(arriving).Count(other => other.ActivationId == card.Id));

    /// <summary>
    /// Those heroes for whom the fewest others go in the same turn; among equals rather not its last target again, then those with the
    /// fewest wounds.
    /// </summary>
    public int[] FindLeastSought(IEnumerable<int> heroes, IReadOnlyCollection<SerializedEnemy> arriving) => FindRarest(heroes,
        hero => (FindOthers(arriving).Count(other => other.TargetPlayerIndex == hero), hero == TargetPlayerIndex,
            GameData.Game.ActivePlayers[hero].HealthState));

    private static T[] FindRarest<T, TCount>(IEnumerable<T> choices, Func<T, TCount> count) =>
        choices.GroupBy(count).MinBy(group => group.Key)?.ToArray() ?? [];

    /// <summary>Whoever has acted has drawn for the next turn, so only those that are equally far count.</summary>
    private IEnumerable<SerializedEnemy> FindOthers(IReadOnlyCollection<SerializedEnemy> arriving) =>
        GameData.Game.Enemies.Concat(arriving).Where(other => other.GUID != GUID && other.HasActivated == HasActivated);

    public int CalculateActivationSpeed()
    {
        int speed = (Activation?.Speed ?? 0) + ActivationDeltas.Speed;
        // A card on which it stands still doesn't make it walk.
        return IsSlowed ? Math.Min(speed, SpeedOfSlowed) : speed;
    }

    public int CalculateActivationRange() => (Activation?.Range ?? 0) + ActivationDeltas.Range;

    public int GetActivationDamage() => ActivationDeltas.Damage;

    /// <summary>Works out the whole damage, and keeps it as that of the activation.</summary>
    public void CalculateDamageBasedOnEnfeeblment() => ActivationDeltas.Damage = ActivationData.CalculateDamage(IsEnfeebled);

    public static void ResetActivationDeltas(SerializedEnemy? enemy) => enemy?.ActivationDeltas.Reset();
}
