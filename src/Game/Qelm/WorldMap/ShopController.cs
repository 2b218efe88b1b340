namespace Orvik.Qelm.WorldMap;

/// <summary>The stock of the city's shop, and what the party buys and sells there.</summary>
public sealed partial class ShopController
{
    /// <summary>Offers other goods. There are none yet.</summary>
    public void RotateStock() { }

    /// <summary>Puts the stock into the current game, to be saved with it.</summary>
    public void SaveShopData() { }

    /// <summary>Takes the stock from the current game.</summary>
    public void LoadShopData() { }
}
