namespace ZorvathNet.Utils.Extensions;

/// <summary>Shortcuts for lists that may be missing or empty: they give a default in place of an error.</summary>
public static class ListExtension
{
    public static T? First<T>(this List<T>? list) => list is [var first, ..] ? first : default;

    public static T? Last<T>(this List<T>? list) => list is [.., var last] ? last : default;

    public static T? RemoveFirst<T>(this List<T>? list)
    {
        if (list is not [var first, ..]) return default;
        list.RemoveAt(0);
        return first;
    }

    public static T? RemoveLast<T>(this List<T>? list)
    {
        if (list is not [.., var last]) return default;
        list.RemoveAt(list.Count - 1);
        return last;
    }

    /// <summary>Null when no element has a value.</summary>
    public static int? Max(this List<int?>? list) => list == null ? null : Enumerable.Max(list);

    /// <summary>Never less than -1, which also stands for an empty list.</summary>
    public static int Max(this List<int>? list) => (list ?? []).Aggregate(-1, Math.Max);

    /// <summary>Wraps around when the sum is too large.</summary>
    public static int Sum(this List<int>? list) => (list ?? []).Aggregate(0, (sum, number) => unchecked(sum + number));
}
