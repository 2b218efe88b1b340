namespace ZorvathNet.Utils.Extensions;

public static class IEnumerableExtension
{
    /// <summary>The default value when there is none.</summary>
    public static T? First<T>(this IEnumerable<T> sequence) => sequence.FirstOrDefault();
}
