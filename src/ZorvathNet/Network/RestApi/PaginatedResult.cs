namespace ZorvathNet.Network.RestApi;

/// <summary>One page of a list, with the ways to the other pages that there are.</summary>
/// <param name="TotalElement">How long the whole list is.</param>
public sealed record PaginatedResult<T>(
    int TotalElement, T[] Elements,
    PaginatedResult<T>.Link? Next, PaginatedResult<T>.Link? Prev, PaginatedResult<T>.Link? First, PaginatedResult<T>.Link? Last)
{
    /// <summary>Fetches another page.</summary>
    public delegate void Link(Action<PaginatedResult<T>?, WebError?> onComplete);
}
