/*
 * Rotates the stock of the world map's shop; where there's no world map or no shop, it only logs a
 * warning.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Gives the city's shop a new stock.</summary>
public sealed class RefreshShop : ActionTask
{
    protected override void OnExecute()
    {
        if (WorldMapSceneController.IsInitialized && WorldMapSceneController.Instance.ShopController is { } shop) shop.RotateStock();
        else OrvikDebug.LogWarning("Failed to find WorldMapSceneController when trying to refresh shop");
        EndAction();
    }
}
