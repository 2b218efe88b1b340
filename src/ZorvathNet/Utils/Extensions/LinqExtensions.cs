namespace ZorvathNet.Utils.Extensions;

public static class LinqExtensions
{
    /// <summary>What only one of the two holds, each element once: those of the first, then those of the second.</summary>
    public static IEnumerable<T> Diff<T>(this IEnumerable<T> first, IEnumerable<T> second, IEqualityComparer<T>? comparer = null) =>
        first.Except(second, comparer).Concat(second.Except(first, comparer));
}
