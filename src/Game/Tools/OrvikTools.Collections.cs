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
}
