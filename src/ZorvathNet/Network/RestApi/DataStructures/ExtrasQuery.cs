/*
 * Turns a flag set into lower-case names in a fixed order, so Features | Boardgames gives
 * "boardgames", then "features".
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>The extras as queries name them.</summary>
internal static class ExtrasQuery
{
    private static readonly Extras[] InOrder = [Extras.Partners, Extras.Boardgames, Extras.Onlinegames, Extras.Features];

    public static IEnumerable<string> Names(this Extras extras) =>
        InOrder.Where(extra => extras.HasFlag(extra)).Select(extra => extra.ToString().ToLowerInvariant());
}
