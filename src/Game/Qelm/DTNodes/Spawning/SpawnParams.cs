namespace Orvik.Qelm;

/// <summary>What one spawn may buy, where, and for how much.</summary>
internal sealed record SpawnParams
{
    /// <summary>The tree and the step, for complaints.</summary>
    public required string Buyer { get; init; }

    public required int Points { get; init; }

    public required int MinTier { get; init; }

    public required int MaxTier { get; init; }

    public required EnemyFilter Criteria { get; init; }

    /// <summary>The spaces of each grid; null for enemies that get no place on the board.</summary>
    public required List<Transform>[]? Grids { get; init; }

    /// <summary>Fills one grid after the other instead of all at once.</summary>
    public bool TakesTurns { get; init; }

    /// <summary>Tiers come in a fixed order instead of at random.</summary>
    public bool SequentialTiers { get; init; }

    public bool LowTierFirst { get; init; }

    /// <summary>How likely the same enemy comes once more.</summary>
    public float DuplicateSpawn { get; init; }

    /// <summary>A single enemy comes whatever it costs.</summary>
    public bool ForceSpawn { get; init; }
}
