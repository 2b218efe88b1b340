// What lists and tables lack.
public static partial class OrvikTools
{
    /// <summary>Adds an item that isn't there yet; tells whether it was added.</summary>
    public static bool AddUniqueItem<T>(this ICollection<T> us, T item)
    {
        if (us.Contains(item)) return false;
        us.Add(item);
        return true;
    }

    /// <summary>Adds a pair whose key isn't there yet; a known key keeps its value.</summary>
    public static bool AddUniqueItem<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key, TValue value) =>
        dictionary.TryAdd(key, value);

    public static bool Contains<T>(T[]? collection, T item) => IndexOf(collection, item) >= 0;

    public static int IndexOf<T>(T[]? collection, T item) => collection == null ? -1 : Array.IndexOf(collection, item);

    public static bool IsNullOrEmpty<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] this ICollection<T>? collection) =>
        collection is not { Count: > 0 };

    /// <summary>
    /// The index so many steps on, round and round. More steps back than the list is long give a negative index.
    /// </summary>
    public static int GetNextCircularBufferIndex<T>(ICollection<T> list, int index, int delta)
    {
        if (list.Count == 0) return 0;
        return (delta >= 0 ? index + delta : index + delta + list.Count) % list.Count;
    }

    public static bool UnsafeCompare(byte[]? a1, byte[]? a2) =>
        a1 == a2 || (a1 != null && a2 != null && a1.AsSpan().SequenceEqual(a2));
}
