/*
 * Picks an enemy model and a tier by chance, stores both in inherited fields and leaves the rest
 * to the base class. The two tier bounds are bound to global variables on creation, and the draws
 * begin before execution. If no model passes the filter, the node logs a warning and ends with
 * success.
 */
namespace Orvik.Qelm;

/// <summary>Brings one enemy into play by chance, whatever it would cost.</summary>
public sealed class SpawnRandomEnemy : SpawnEnemy
{
    [Saved] private EnemyFilter _criteria = new();
    [Saved] private Parameter<int> _minTier = 1;
    [Saved] private Parameter<int> _maxTier = 1;

    protected override void OnCreated() => TierBounds.Bind(_minTier, _maxTier);

    protected override void OnBeforeExecute()
    {
        BeginDraws();
        GameData.Instance.SetDirty();
        base.OnBeforeExecute();
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        List<EnemyModel> eligible = UserCollectionManager.GetEnemies(true).Reverse().Where(IsEnemyEligible).ToList();
        if (eligible.Count == 0)
        {
            OrvikDebug.LogWarning($"{agent.Object.Name} - {GetType().Name}: No eligible enemy, skipping...");
            Continue();
            return NodeStatus.Success;
        }
        _model = OrvikTools.GetRandomElement(eligible);
        _tier.Value = RandomGenerator.Rules.Int(_minTier.Value, _maxTier.Value + 1);
        return base.OnExecute(agent, blackboard);
    }

    /// <summary>
    /// The model's tiers need only overlap the bounds: with bounds 2 to 3, a model for 3 to 5
    /// passes (3 &gt;= 3 and 5 &gt;= 2), while one for 4 to 5 fails (3 &gt;= 4).
    /// </summary>
    private bool IsEnemyEligible(EnemyModel model) =>
        model.IsRandomEligible && _criteria.IsValid(model) && _maxTier.Value >= model.MinTier && model.MaxTier >= _minTier.Value
        && GameData.Game.CanSpawnAtRandom(model, pending: 0);
}
