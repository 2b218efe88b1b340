namespace ZorvathNet.Utils;

/// <summary>Random numbers that a seed repeats, apart from all the others in the program.</summary>
public abstract class RandomGenerator
{
    protected uint _seed;

    public uint Seed
    {
        get => _seed;
        set
        {
            _seed = value;
            SeedUpdated();
        }
    }

    public abstract uint Rand();

    /// <summary>From min up to, but not including, max, which must be larger.</summary>
    public abstract uint Range(uint min, uint max);

    public int RandomIndex<T>(IReadOnlyList<T> list)
    {
        if (list.Count == 0) throw new ArgumentOutOfRangeException(nameof(list), "Empty list");
        return (int)(Rand() % (uint)list.Count);
    }

    /// <summary>The default value when the list is empty.</summary>
    public T? ObjectAtRandomIndex<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[RandomIndex(list)];

    public void Shuffle<T>(IList<T> list)
    {
        for (int count = list.Count; count > 1; count--)
        {
            int other = (int)(Rand() % (uint)count);
            (list[count - 1], list[other]) = (list[other], list[count - 1]);
        }
    }

    protected virtual void SeedUpdated() { }
}
