namespace Orvik.Core;

/// <summary>A save slot as the cloud knows it.</summary>
public sealed class CloudSlotData(string slotGUID)
{
    public readonly string SlotGUID = slotGUID;
    public readonly List<CloudFileData> FilesData = [];

    /// <summary>The slot on the disk and this one were the same when they were last compared.</summary>
    public bool IsSynced;

    /// <summary>
    /// The newest save here while the copy on the disk disagrees and the players decide later. Until then neither side gets
    /// anything of the other.
    /// </summary>
    public SerializedSaveDataInfo? DisputedSave;

    /// <summary>-1 when the slot is on no disk here.</summary>
    public int LocalSlotIndex = -1;

    /// <summary>Null when there are only quest logs or a backup.</summary>
    public CloudFileData? MostRecentSave =>
        FilesData.Where(file => file.FileName.EndsWith(DataConstants.SAVE_FILE_EXT, StringComparison.Ordinal))
            .MaxBy(file => file.LastTimeSaved);

    public void AddFileData(string fileName, string checksum, DateTime lastTimeSaved)
    {
        FilesData.Add(new CloudFileData(fileName, checksum, lastTimeSaved));
        IsSynced = false;
    }

    public void RemoveFileData(string fileName) => FilesData.RemoveAll(file => file.FileName == fileName);

    public bool HasFileNamed(string fileName) => FilesData.Exists(file => file.FileName == fileName);

    /// <summary>Under the same name, with the same content.</summary>
    public bool Holds(LocalFile local) => FilesData.Exists(file => file.FileName == local.Name && file.CheckSum == local.CheckSum);
}
