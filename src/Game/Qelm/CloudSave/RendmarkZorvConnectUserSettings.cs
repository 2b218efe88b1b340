namespace Orvik.Qelm;

/// <summary>What the player's account remembers of the game's settings.</summary>
public static class RendmarkZorvConnectUserSettings
{
    public static void SetOwnedProductToAccount(string productID, bool enabled) =>
        OrvikDebug.LogWarning($"The account does not keep products yet: {productID} {enabled}");

    public static void SetPromoArtToAccount(bool enabled) =>
        OrvikDebug.LogWarning($"The account does not keep promotional art yet: {enabled}");

    /// <summary>Brings the settings here and in the account in line.</summary>
    public static void SyncUserSettings() => OrvikDebug.LogWarning("The account keeps no settings yet.");
}
