/*
 * Puts the ids into one comma-separated parameter, so [3, 7] gives "ids=3,7", and refuses a null
 * or empty array with an ArgumentException.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Finds accounts by their ids.</summary>
public sealed class UserSearchByIdEndpoint(int[] ids, Extras extras = Extras.None, int offset = 0, int limit = 0, OAuthGate? gate = null)
    : UserSearchEndpoint(Query(ids), extras, offset, limit, ".SearchById", gate)
{
    private static string Query(int[] ids)
    {
        Require(ids?.Length > 0, "'ids' parameter cannot be null or empty");
        return $"ids={string.Join(',', ids!)}";
    }
}
