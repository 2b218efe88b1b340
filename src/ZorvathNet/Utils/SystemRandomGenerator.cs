namespace ZorvathNet.Utils;

/// <summary>The runtime's own generator. Its seed reads as the last number drawn.</summary>
public sealed class SystemRandomGenerator : RandomGenerator
{
    private Random _random = new();

    public SystemRandomGenerator() { }

    public SystemRandomGenerator(uint seed) => Seed = seed;

    public override uint Rand() => _seed = (uint)_random.Next();

    public override uint Range(uint min, uint max) => _seed = unchecked((uint)_random.Next((int)min, (int)max));

    protected override void SeedUpdated() => _random = new Random(unchecked((int)_seed));
}
