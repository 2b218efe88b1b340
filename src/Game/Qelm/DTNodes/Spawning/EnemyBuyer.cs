namespace Orvik.Qelm;

/// <summary>Chooses new enemies for spawn points. The number and order of its draws are part of the rules.</summary>
internal abstract class EnemyBuyer(SpawnParams order)
{
    /// <summary>Nothing that an author could want costs more.</summary>
    private const int EnoughPoints = 1000;

    /// <summary>Who was bought so far. None of them is in the game yet.</summary>
    public List<SerializedEnemy> Bought { get; } = new(8);

    /// <summary>What is left of the points.</summary>
    public int Points { get; protected set; } = order.Points;

    /// <summary>Whose voice tells of the spawn.</summary>
    public EnemyModel? Speaker { get; protected set; }

    protected SpawnParams Order => order;

    protected List<EnemyModel> Pool { get; } = [];

    /// <summary>The tier that is to be bought next, if tiers come in order.</summary>
    protected int DesiredTier { get; set; } = order.LowTierFirst ? order.MinTier : order.MaxTier;

    protected int Budget => order.ForceSpawn ? EnoughPoints : Points;

    public abstract IEnumerator BuyRoutine();

    protected void FillPool()
    {
        Pool.Clear();
        Pool.AddRange(UserCollectionManager.GetEnemies(true).Where(model => model.IsRandomEligible));
        OrvikTools.Randomize(Pool);
    }

    protected void DropIneligible()
    {
        for (int i = Pool.Count - 1; i >= 0; i--)
            if (!IsEnemyEligible(Pool[i])) Pool.RemoveAt(i);
    }

    protected bool IsEnemyEligible(EnemyModel model) => model.IsRandomEligible && Fits(model);

    /// <summary>The wearer of a tarnished brooch meets the mercenary who wants it back.</summary>
    protected EnemyModel? GetRandomEnemy()
    {
        if (GameData.Game.GetEquippedTrinketOnActive(TrinketModel.TrinketAbilityType.TarnishedBrooch, out bool isUpgraded) && !isUpgraded
            && UserCollectionManager.GetEnemy(EnemyFilter.TarnishedMercenary, true) is { IsRandomSpecial: true } mercenary
            && Fits(mercenary))
            return mercenary;
        return OrvikTools.GetRandomElement(Pool);
    }

    /// <summary>Goes round through the tiers, past those that are too dear; -1 when even the least is.</summary>
    protected int GetNextTier(int tier)
    {
        if (Points < GetCost(order.MinTier)) return -1;
        do tier = order.LowTierFirst
            ? tier < order.MaxTier ? tier + 1 : order.MinTier
            : tier > order.MinTier ? tier - 1 : order.MaxTier;
        while (Points < GetCost(tier));
        return tier;
    }

    protected PlasticIds GetPlasticId(EnemyModel model)
    {
        if (model.NoPlasticID) return PlasticIds.Unique;
        PlasticIds free = FigureBase.FindFree(GameData.Game.Enemies.Concat(Bought), model.Type,
            EnemyModel.GetNumberOfPlasticIdsUsedByType(model.Type));
        if (free == PlasticIds.INVALID) OrvikDebug.LogWarning("Not enough Plastic IDs to spawn random enemy.");
        return free;
    }

    protected void Create(EnemyModel model, EnemyTier tier, PlasticIds plasticId, List<Transform> spaces)
    {
        if (model.IsLimitiedSpawn) GameData.Game.GetSpawnTracker(model).SpawnCount--;
        SerializedEnemy enemy = GameController.Instance.CreateEnemy(model, tier, Bought);
        enemy.SpawnPositions.AddRange(spaces.Select(space => space.Position));
        enemy.PlasticId = plasticId;
        Bought.Add(enemy);
    }

    protected void Warn(string problem) => OrvikDebug.LogWarning($"{order.Buyer}: {problem}");

    /// <summary>No warning: in a long quest all figures of the box may stand on the board.</summary>
    protected void NoteEmptyPool() => OrvikDebug.Log($"{order.Buyer}: No eligible enemies");

    protected static int GetCost(int tier) => EnemyTierCostModel.Instance!.GetTierCost(tier);

    private bool Fits(EnemyModel model) =>
        order.MaxTier >= model.MinTier && model.MaxTier >= order.MinTier && model.GetEnemyTierInfo(DesiredTier) != null
        && Budget >= GetCost(model.MinTier)
        && order.Criteria.IsValid(model)
        && GameData.Game.CanSpawnAtRandom(model, Bought.Count(enemy => enemy.Model!.Type == model.Type));
}
