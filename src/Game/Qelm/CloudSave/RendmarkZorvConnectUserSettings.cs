namespace Orvik.Qelm;

/// <summary>What the player's account remembers of the game's settings: the boxes that they own, and promotional art.</summary>
public sealed class RendmarkZorvConnectUserSettings : ZorvConnectUserSettings
{
    public static void SetOwnedProductToAccount(string productID, bool enabled) => SetUserSettingToAccount(productID, enabled);

    public static void SetPromoArtToAccount(bool enabled) => SetUserSettingToAccount(PlayerPrefConstants.PREF_ENABLE_PROMO, enabled);

    /// <summary>Brings the settings here and in the account in line; the account wins.</summary>
    public static void SyncUserSettings()
    {
        if (!CloudSaveController.HasInternetAndLoggedToZorvConnect) return;
        GetUserSettingFromAccount(PlayerPrefConstants.PREF_ENABLE_PROMO,
            isEnabled =>
                OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ENABLE_PROMO, UserCollectionManager.PromoArtEnabled = isEnabled));
        foreach (ProductModel product in UserCollectionManager.GetProducts(ownedOnly: false)
            .Where(product => product.Type != ProductType.Core))
            GetUserSettingFromAccount(product.Id, isOwned =>
            {
                if (isOwned != UserCollectionManager.GetIsOwned(product)) UserCollectionManager.SetIsOwnedWithContent(product, isOwned);
            });
    }
}
