namespace Orvik.Core;

/// <summary>Keeps the save slots in the player's cloud storage.</summary>
public abstract class CloudSaveController : SingletonBehaviour<CloudSaveController>
{
    /// <summary>True while the network is there and a player is signed in.</summary>
    public static bool HasInternetAndLoggedToZorvConnect => false;

    /// <summary>True while files can be sent, too.</summary>
    public static bool CanSyncFiles => HasInternetAndLoggedToZorvConnect;

    /// <summary>Brings a slot and its copy in the cloud together, and ends when that is done.</summary>
    public IEnumerator CoroutineSyncCloudSlot(int slotIndex, string slotGUID)
    {
        yield break;
    }
}
