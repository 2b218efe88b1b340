/*
 * Sends the features to add and to remove in one PATCH, under the public token when a user id is
 * given and under the player's own otherwise.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Gives and takes the features of an account; without an id, the player's.</summary>
public sealed class UserOnlineFeatureAddRemoveFeaturesEndpoint : Endpoint
{
    private const string Module = ".User.OnlineFeatures.PatchOnlineFeature";

    public UserOnlineFeatureAddRemoveFeaturesEndpoint(int userId, string[]? featuresToAdd,
        string[]? featuresToRemove, OAuthGate? gate = null)
        : base(Route.Public(KHttpVervPatch, $"/main/v1/user/{userId}/features", Module), gate) =>
            Parameters = Changes(featuresToAdd, featuresToRemove);

    public UserOnlineFeatureAddRemoveFeaturesEndpoint(string[]? featuresToAdd, string[]? featuresToRemove, OAuthGate? gate = null)
        : base(Route.Private(KHttpVervPatch, "/main/v1/user/me/features", Module), gate) =>
            Parameters = Changes(featuresToAdd, featuresToRemove);

    private static JsonObject Changes(string[]? add, string[]? remove)
    {
        // Null and empty arrays both become null, which ObjectOf leaves out: (["a"], []) gives
        // {"add":["a"]}.
        JsonObject changes = ObjectOf(("add", add?.Length > 0 ? ArrayOf(add) : null),
            ("remove", remove?.Length > 0 ? ArrayOf(remove) : null));
        // Relies on the empty lists being gone already, so a count of 0 means that nothing would
        // change.
        Require(changes.Count > 0, "'featuresToAdd' and 'featuresToRemove' arguments are both optional, but both cannot be omitted");
        return changes;
    }
}
