namespace ZorvathNet.Network.RestApi;

/// <summary>Looks accounts up. Finding none is a success with an empty page.</summary>
/// <param name="offset">Like the limit, it is left to the service unless it is above 0.</param>
public abstract class UserSearchEndpoint(string query, Extras extras, int offset, int limit, string module, OAuthGate? gate)
    : EndpointWithPaginatedResponse<UserSearchResult>(Route.Public("GET", PathOf(query, extras, offset, limit), $".User.Search{module}"),
        gate)
{
    protected override PaginatedResult<UserSearchResult>? ProcessResponse(WebRequest response) =>
        response.ReadRecord<UserSearchSearchDataJson>()?.data is { } page
            ? MakePage(page.total, [.. (page.users ?? []).OfType<UserJson>().Select(user => new UserSearchResult(user.ToUser()))],
                page._links)
            : null;

    private static string PathOf(string query, Extras extras, int offset, int limit) =>
        $"/main/v1/users?{query}&extras={string.Join(',', (extras & ~Extras.Partners).Names().Prepend("avatar"))}"
        + (offset > 0 ? $"&offset={offset}" : "") + (limit > 0 ? $"&limit={limit}" : "");
}
