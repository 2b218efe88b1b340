namespace Orvik.Qelm;

/// <summary>What each tier of enemy costs in spawn points.</summary>
public sealed class EnemyTierCostModel : DataAsset
{
    [Saved] private int[] _tierCosts = [];

    public static EnemyTierCostModel? Instance { get; set; }

    /// <summary>Tiers beyond the table cost what its nearest end costs.</summary>
    public int GetTierCost(int tier) =>
        _tierCosts.Length == 0 ? 0 : _tierCosts[Math.Clamp(tier - 1, 0, _tierCosts.Length - 1)];
}
