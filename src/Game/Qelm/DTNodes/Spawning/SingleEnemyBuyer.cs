namespace Orvik.Qelm;

/// <summary>Buys one enemy, as strong as the points allow.</summary>
internal sealed class SingleEnemyBuyer(SpawnParams order) : EnemyBuyer(order)
{
    public override IEnumerator BuyRoutine()
    {
        FillPool();
        DropIneligible();
        if (Pool.Count == 0)
        {
            NoteEmptyPool();
            yield break;
        }
        List<Transform> spaces = [];
        if (Choose(ref spaces) is not { } model)
        {
            Warn("No eligible spaces");
            yield break;
        }
        if (model.GetEnemyTierInfo(GetHighestTier(model)) is not { } tier) yield break;
        yield return Wait.Frame;
        // It must come, so it comes without a base when none is left.
        PlasticIds plasticId = GetPlasticId(model);
        Create(model, tier, plasticId == PlasticIds.INVALID ? PlasticIds.Unique : plasticId, spaces);
        // An enemy that had to come takes what there is.
        Points = Math.Max(0, Points - GetCost(tier.Tier));
        Speaker = model;
    }

    /// <summary>The strongest enemy that finds room.</summary>
    private EnemyModel? Choose(ref List<Transform> spaces)
    {
        List<Transform>? eligible = Order.Grids?.SelectMany(grid => grid).ToList();
        foreach (EnemyModel model in Pool.OrderByDescending(GetHighestTier))
        {
            if (eligible == null) return model;
            spaces = SpawnSpaces.GetEligibleSpaces(model.Size, eligible);
            if (spaces.Count > 0) return model;
        }
        return null;
    }

    private int GetHighestTier(EnemyModel model) => model.GetHighestTier(Budget, Order.MaxTier);
}
