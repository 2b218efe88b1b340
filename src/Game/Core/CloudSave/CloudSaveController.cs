namespace Orvik.Core;

/// <summary>Keeps the save slots in the player's cloud storage. There is none until somebody can sign in.</summary>
public abstract class CloudSaveController : SingletonBehaviour<CloudSaveController>
{
    public static bool HasInternetConnection => false;

    /// <summary>True while the network is there and a player is signed in.</summary>
    public static bool HasInternetAndLoggedToZorvConnect => false;

    /// <summary>True while files can be sent, too.</summary>
    public static bool CanSyncFiles => HasInternetAndLoggedToZorvConnect;

    /// <summary>The player's folder in the cloud.</summary>
    public abstract string AWSIdentityId { get; }

    public abstract bool IsSlotSynced(int slotIndex);

    /// <summary>Brings the slots here and in the cloud in line.</summary>
    public abstract void SyncLocalAndCloud();

    /// <summary>Deletes a slot's copy; the slot itself follows.</summary>
    public abstract void ManuallyDeleteCloudSlot(int slotIndex);

    /// <summary>Deletes the slots that have a copy.</summary>
    public abstract void ClearLocalSyncedSlots();

    /// <summary>Forgets what is in the cloud.</summary>
    public abstract void Reset();

    /// <summary>Brings a slot and its copy in the cloud together, and ends when that is done.</summary>
    public IEnumerator CoroutineSyncCloudSlot(int slotIndex, string slotGUID)
    {
        yield break;
    }
}
