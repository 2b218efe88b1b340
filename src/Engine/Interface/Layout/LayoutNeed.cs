namespace Rendmark.Engine.Interface;

/// <summary>How much room something wants along one axis; -1 where it doesn't say.</summary>
/// <param name="Min">It never gets less.</param>
/// <param name="Preferred">It gets this when there is room.</param>
/// <param name="Flexible">Its share of room that is left over.</param>
public readonly record struct LayoutNeed(float Min = -1, float Preferred = -1, float Flexible = -1)
{
    public static readonly LayoutNeed None = new(-1);

    /// <summary>True for a part that says nothing: it keeps the size that it has, unless the group around it fills.</summary>
    internal bool IsPresentSize { get; init; }
}
