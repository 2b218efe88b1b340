namespace Rendmark.Engine.Values;

/// <summary>
/// Uniform random numbers whose sequence for a seed never changes, whatever the release, system or processor:
/// saved games and stored texts depend on it.
/// </summary>
public sealed class RandomGenerator
{
    private const ulong Multiplier = 6364136223846793005;
    private const ulong Increment = 1442695040888963407;

    private ulong _bits;

    public RandomGenerator(int seed) => Seed(seed);

    /// <summary>The generator of the game's rules. Effects, ids and layout must draw elsewhere.</summary>
    public static RandomGenerator Rules { get; } = new(Environment.TickCount);

    public RandomState State
    {
        get => new(_bits);
        set => _bits = value.Bits;
    }

    public void Seed(int seed)
    {
        _bits = unchecked((uint)seed + Increment);
        NextBits();
    }

    /// <summary>From min up to, but not including, max. Equal limits give that limit, crossed ones are swapped.</summary>
    public int Int(int min, int max)
    {
        if (min > max) (min, max) = (max, min);
        uint range = (uint)((long)max - min);
        return (int)(min + (long)((ulong)NextBits() * range >> 32));
    }

    /// <summary>From min to max, both possible.</summary>
    public float Float(float min, float max)
    {
        float part = (NextBits() >> 8) / (float)0xFFFFFF;
        return min + (max - min) * part;
    }

    // A permuted congruential generator: one step of the state for each 32 bits.
    private uint NextBits()
    {
        ulong old = _bits;
        _bits = unchecked(old * Multiplier + Increment);
        uint mixed = (uint)((old >> 18 ^ old) >> 27);
        return BitOperations.RotateRight(mixed, (int)(old >> 59));
    }
}
