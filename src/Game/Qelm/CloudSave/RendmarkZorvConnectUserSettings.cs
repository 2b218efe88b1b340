namespace Orvik.Qelm;

/// <summary>What the player's account remembers of the game's settings.</summary>
public static class RendmarkZorvConnectUserSettings
{
    public static void SetOwnedProductToAccount(string productID, bool enabled) =>
        OrvikDebug.LogWarning($"The account does not keep products yet: {productID} {enabled}");
}
