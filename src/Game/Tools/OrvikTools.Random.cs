// The draws and shuffles of the rules. Undo repeats them, so the number and order of draws never change.
public static partial class OrvikTools
{
    /// <summary>
    /// A list to fill with candidates and draw from, so that a choice among some of many allocates nothing. Its content
    /// lasts until the next caller clears it.
    /// </summary>
    public static readonly List<int> RandomIndexCollection = new(64);

    public static bool GetRandomBool() => RandomGenerator.Rules.Int(0, 2) == 0;

    public static int GetRandomIndex<T>(IReadOnlyList<T>? list) =>
        list == null ? -1 : RandomGenerator.Rules.Int(0, list.Count);

    /// <summary>One element; the only one of a short list costs no draw.</summary>
    public static T? GetRandomElement<T>(List<T>? list, bool remove = false)
    {
        if (list is not { Count: > 0 }) return default;
        int index = list.Count == 1 ? 0 : GetRandomIndex(list);
        T element = list[index];
        if (remove) list.RemoveAt(index);
        return element;
    }

    public static T? GetRandomElement<T>(T[]? array)
    {
        if (array is not { Length: > 0 }) return default;
        return array[array.Length == 1 ? 0 : GetRandomIndex(array)];
    }

    public static void Randomize<T>(IList<T>? collection) => Randomize(collection, RandomGenerator.Rules);

    public static void Randomize<T>(IList<T>? collection, RandomGenerator rng)
    {
        if (collection == null) return;
        for (int i = collection.Count - 1; i > 0; i--)
        {
            int j = rng.Int(0, i + 1);
            (collection[i], collection[j]) = (collection[j], collection[i]);
        }
    }

    /// <summary>The same order for the same seed, without touching the draws of the rules.</summary>
    public static void Randomize<T>(IList<T>? collection, int seed) => Randomize(collection, new RandomGenerator(seed));
}
