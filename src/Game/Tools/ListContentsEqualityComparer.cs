/// <summary>Lists are equal when they are equally long and the second has all that is in the first, in any order.</summary>
public sealed class ListContentsEqualityComparer<T> : IEqualityComparer<IList<T>?>
{
    public bool Equals(IList<T>? a, IList<T>? b)
    {
        if (a == null || b == null) return a == b;
        return a.Count == b.Count && a.All(b.Contains);
    }

    public int GetHashCode(IList<T> list) => list.Aggregate(1, (product, item) => unchecked(product * (item?.GetHashCode() ?? 0)));
}
