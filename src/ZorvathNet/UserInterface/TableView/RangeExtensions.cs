namespace ZorvathNet.UserInterface;

internal static class RangeExtensions
{
    /// <summary>0 for an empty range.</summary>
    public static int Last(this Range range) => range.Equals(default) ? 0 : range.End.Value - 1;
}
