/// <summary>Compares the values of variables as their history needs it: lists by what they hold, in order.</summary>
public sealed class VariableValueEqualityComparer : IEqualityComparer<object?>
{
    public static readonly VariableValueEqualityComparer DefaultComparer = new();

    public new bool Equals(object? a, object? b)
    {
        if (a is not IList first || b is not IList second) return object.Equals(a, b);
        if (first.Count != second.Count) return false;
        for (int i = 0; i < first.Count; i++)
            if (!object.Equals(first[i], second[i])) return false;
        return true;
    }

    public int GetHashCode(object? value) => value?.GetHashCode() ?? 0;
}
