namespace ZorvathNet.Utils;

/// <summary>A linear congruential generator: quick, and the same everywhere. Its state is its seed.</summary>
public sealed class LCGRandomGenerator : RandomGenerator
{
    public LCGRandomGenerator() : this((uint)DateTimeOffset.UtcNow.ToUnixTimeSeconds()) { }

    public LCGRandomGenerator(uint seed) => _seed = seed;

    public override uint Rand() => _seed = unchecked(_seed * 1664525 + 1013904223);

    public override uint Range(uint min, uint max) => unchecked(min + Rand() % (max - min));
}
