/*
 * Builds pages whose links are ready-made calls: each sends its address with the token of the
 * moment and reads the answer through the same ProcessResponse.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>A call that answers with one page of a list.</summary>
public abstract class EndpointWithPaginatedResponse<T>(Route route, OAuthGate? oauthGate) : Endpoint<PaginatedResult<T>>(route, oauthGate)
{
    protected PaginatedResult<T> MakePage(int total, T[] elements, Links? links) =>
        new(total, elements, _LinkSetter(links?.next), _LinkSetter(links?.prev), _LinkSetter(links?.first), _LinkSetter(links?.last));

    /// <summary>
    /// A missing address gives a null link, to be checked before calling.
    /// </summary>
    private PaginatedResult<T>.Link? _LinkSetter(string? url) => string.IsNullOrEmpty(url)
        ? null
        : onComplete => Send(url, response => Deliver(response, onComplete), error => onComplete(null, error));
}
