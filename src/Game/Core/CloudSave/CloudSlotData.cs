namespace Orvik.Core;

/// <summary>A save slot as the cloud knows it.</summary>
public sealed class CloudSlotData(string slotGUID)
{
    public readonly string SlotGUID = slotGUID;
    public readonly List<CloudFileData> FilesData = [];
    public bool IsSynced;

    /// <summary>-1 when the slot is on no disk here.</summary>
    public int LocalSlotIndex = -1;

    public void AddFileData(string fileName, string checksum, DateTime lastTimeSaved)
    {
        FilesData.Add(new CloudFileData(fileName, checksum, lastTimeSaved));
        IsSynced = false;
    }
}
