using ZorvathNet.AWS;

namespace Orvik.Core;

// What the runs do with the slots and their copies.
public abstract partial class CloudSaveController
{
    private IEnumerator CoroutineSyncLocalAndCloud(CloudTransfers cloud)
    {
        var deleted = new DeletedGUIDsOnCloud();
        yield return cloud.LearnRoutine(_cloudSlotsData, deleted);
        if (!cloud.HasFailed) yield return CoroutineCompareCloudAndLocal(cloud, _cloudSlotsData, deleted);
    }

    /// <summary>Files are matched by their names, since a save is never written twice.</summary>
    private IEnumerator CoroutineSyncCloudSlotImpl(CloudTransfers cloud, int slotIndex, string slotGUID, bool isNew)
    {
        OrvikDebug.Log($"Syncing save slot {slotIndex}");
        string folder = SlotIndexDirectory(slotIndex);
        SlotOwner? owner = SlotOwner.Read(folder);
        // A new campaign goes up with the next full sync, but is this account's already.
        if (owner == null && isNew) cloud.Account.Write(folder);
        else if (owner?.Identity != cloud.Account.Identity) yield break;
        if (_cloudSlotsData.Find(each => each.SlotGUID == slotGUID && each.LocalSlotIndex == slotIndex) is not { } record) yield break;
        record.IsSynced = false;
        List<CloudFileData>? listed = null;
        yield return cloud.CoroutineListFilesOnS3Bucket((slots, _) =>
            listed = slots.Find(each => each.SlotGUID == slotGUID)?.FilesData ?? []);
        // Another computer has played on. A newer save from here would bury its progress, so the next full sync has to ask.
        if (listed == null || !listed.TrueForAll(record.FilesData.Contains)) yield break;
        record.FilesData.RemoveAll(file => !listed.Contains(file));

        // Asked for anew, as that waits for what a save made meanwhile drives out.
        Task<LocalSlot?> reading = Task.Run(() => LocalSlot.Read(SlotIndexDirectory(slotIndex)));
        yield return reading;
        if (reading.Result is not { } slot) yield break;

        yield return cloud.CoroutineUploadFiles(record, [.. slot.AllFiles.Where(file => !record.HasFileNamed(file.Name))]);
        // The old saves stay in the cloud for as long as the new ones aren't there.
        if (!slot.AllFiles.All(file => record.HasFileNamed(file.Name))) yield break;
        yield return cloud.CoroutineDeleteFiles(record, file => !slot.AllFiles.Any(local => local.Name == file.FileName));
        slot.Settle(record);
    }

    /// <param name="lastProblem">After a failure nobody knows what the cloud holds, and a run that asks it nothing settles none.</param>
    private IEnumerator CoroutineManuallyDeleteCloudSlot(CloudTransfers cloud, int slotIndex, SyncProblem lastProblem, Action onDeleted)
    {
        if (FindRecordOf(slotIndex) is not { } record)
        {
            cloud.Note(lastProblem);
            yield break;
        }
        yield return cloud.CoroutineDeleteFiles(record, _ => true);
        if (cloud.HasFailed) yield break;
        _cloudSlotsData.Remove(record);
        yield return cloud.AddToDeletedRoutine(record.SlotGUID);
        if (!cloud.HasFailed) onDeleted();
    }

    /// <summary>Null for a slot that the cloud doesn't know, also when it has only taken the number of one that it knows.</summary>
    private CloudSlotData? FindRecordOf(int slotIndex) =>
        _cloudSlotsData.Find(record => record.LocalSlotIndex == slotIndex && record.SlotGUID == GetSlotGUID(slotIndex));
}
