/*
 * Spends a budget on randomly drawn enemies, spread over several frames. The outer loop in
 * BuyRoutine checks points, count and free spaces before each draw; BuyRoutine(model) then buys
 * the drawn model through TryBuy and repeats it while ComesAgain agrees. The taken spaces, the
 * current grid and the counters carry over from one step to the next and are not reset, so an
 * instance serves for one run.
 */
namespace Orvik.Qelm;

/// <summary>Buys enemies until the points, the spaces or the figures run out, or a fight is full.</summary>
internal sealed class ManyEnemiesBuyer(SpawnParams order) : EnemyBuyer(order)
{
    private const int MostEnemies = 5;

    /// <summary>
    /// Needed beside _spaces, because FindSpaces builds that list anew from the current grid when
    /// grids take turns, and would offer used spaces again.
    /// </summary>
    private readonly HashSet<Transform> _taken = [];
    private List<Transform> _spaces = [];
    private int _grid;
    private int _count;
    private int _countOfPool;

    /// <summary>The dead come in pairs.</summary>
    private bool _comesAgain;

    private bool _isOver;

    public override IEnumerator BuyRoutine()
    {
        FillPool();
        if (!CanBegin()) yield break;
        while (!_isOver && Points >= GetCost(Order.MinTier) && _count < MostEnemies && FindSpaces())
        {
            DropIneligible();
            if (Pool.Count == 0)
            {
                if (_count == 0) NoteEmptyPool();
                // No purchase was begun since the last filling, so another one would only empty
                // itself the same way and the loop would not end.
                if (_countOfPool == 0) break;
                FillPool();
                _countOfPool = 0;
                continue;
            }
            EnemyModel model = GetRandomEnemy()!;
            Speaker = model;
            _comesAgain |= model.Type == EnemyTypes.Reanimate;
            yield return Wait.Frame;
            yield return BuyRoutine(model);
        }
        // Until here Speaker is the last model drawn, which remains if nothing was bought.
        // Otherwise the one of the highest tier speaks.
        Speaker = Bought.MaxBy(enemy => enemy.Tier)?.Model ?? Speaker;
        if (Speaker == null) OrvikDebug.Log("Default enemy not set during SpawnRandomEnemies, no audio spawn sfx will be played.");
    }

    private bool CanBegin()
    {
        if (Order.SequentialTiers && GetCost(DesiredTier) > Points && (DesiredTier = GetNextTier(DesiredTier)) < 0)
        {
            Warn("Insufficient points to spawn any enemies");
            return false;
        }
        if (Order.Grids == null || Order.TakesTurns) return true;
        _spaces = Order.Grids.SelectMany(grid => grid).ToList();
        if (_spaces.Count > 0) return true;
        Warn("No eligible spaces");
        return false;
    }

    private bool FindSpaces()
    {
        if (Order.Grids == null) return true;
        if (Order.TakesTurns) _spaces = Order.Grids[_grid].FindAll(space => !_taken.Contains(space));
        if (_spaces.Count > 0) return true;
        if (_count > 0) OrvikDebug.LogWarning("Insufficient spaces to spawn any more enemies. Terminating early...");
        else Warn("No eligible spaces");
        return false;
    }

    /// <summary>Buys an enemy, perhaps several times. After that it rests until the others have had their turn.</summary>
    private IEnumerator BuyRoutine(EnemyModel model)
    {
        while (TryBuy(model))
        {
            if (Order.SequentialTiers && (DesiredTier = GetNextTier(DesiredTier)) < 0)
            {
                _isOver = true;
                yield break;
            }
            if (!ComesAgain(model))
            {
                // The turn passes only when the model is done, so a repeat stays in the same grid.
                // With three grids the index runs 0, 1, 2, 0.
                if (Order.Grids != null && Order.TakesTurns) _grid = (_grid + 1) % Order.Grids.Length;
                break;
            }
            yield return Wait.Frame;
        }
        Pool.Remove(model);
    }

    private bool TryBuy(EnemyModel model)
    {
        List<Transform> spaces = [];
        if (Order.Grids != null)
        {
            spaces = SpawnSpaces.GetEligibleSpaces(model.Size, _spaces);
            if (spaces.Count == 0) return false;
            _taken.UnionWith(spaces);
            _spaces.RemoveAll(_taken.Contains);
        }
        // Counted, and its spaces taken, before tier and base are settled: a purchase that fails
        // below has still used them up.
        _count++;
        _countOfPool++;
        if (ChooseTier(model) is not { } tier) return false;
        // Points are gone even if no base is left for the figure.
        Points -= GetCost(tier.Tier);
        PlasticIds plasticId = GetPlasticId(model);
        if (plasticId == PlasticIds.INVALID) return false;
        Create(model, tier, plasticId, spaces);
        return true;
    }

    private EnemyTier? ChooseTier(EnemyModel model)
    {
        if (Order.SequentialTiers) return model.GetEnemyTierInfo(DesiredTier);
        // With 5 points and tiers that cost 2, 4 and 6, the draw is between the first two.
        EnemyTier[] affordable = Array.FindAll(model.Tiers, tier => GetCost(tier.Tier) <= Points);
        if (affordable.Length > 0) return OrvikTools.GetRandomElement(affordable);
        OrvikDebug.LogError("Unable to select random enemy tier, falling back to tier 1...");
        return model.GetEnemyTierInfo(1);
    }

    private bool ComesAgain(EnemyModel model)
    {
        bool isDrawn = Order.DuplicateSpawn > 0 && RandomGenerator.Rules.Float(0, 1) < Order.DuplicateSpawn;
        // A repeat needs a lucky draw or a pair still due, and in either case a model that is
        // still eligible. A DuplicateSpawn of 0.25 gives luck about one time in four.
        if (!isDrawn && !_comesAgain || !IsEnemyEligible(model)) return false;
        // Cleared before the second purchase, so that a pair doesn't call for a third.
        _comesAgain = false;
        return true;
    }
}
