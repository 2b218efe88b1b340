namespace Orvik.Qelm;

// Which slots there are, and what their saves hold.
public sealed partial class SaveLoadController
{
    /// <summary>The slots with saves, in order. Players never see that of the developers.</summary>
    public static List<int> GetExistingIndexes(bool ignoreDebug) => SlotFolders.ListIndexes()
        .Where(index => (index > DataConstants.DEBUG_SAVE_INDEX || !ignoreDebug) && SaveDataExists(index)).ToList();

    public static bool SaveDataExists(int saveIndex) => SlotFolders.HasSaves(saveIndex);

    /// <summary>Where a new campaign goes.</summary>
    public static int GetFirstFreeIndex() => SlotFolders.FindFreeIndex();

    /// <summary>With everything in it, or nothing: half a slot would be in the way of the next campaign.</summary>
    public static void DeleteSaveSlot(int saveIndex) => SlotSwap.Delete(saveIndex);

    /// <summary>Gives a slot the first free number that has no folder yet.</summary>
    public static void ReassignSaveSlot(int oldIndex) => SlotFolders.Renumber(oldIndex);

    public static void UpgradeAllSaveFiles() => SaveUpgrade.UpgradeAll();

    public static void RenameMisnamedLogFiles() => SaveUpgrade.RenameAllLogs();

    public static SerializedSaveData? GetMostRecentSaveData(int slotIndex) => SaveReader.ReadMostRecent<SerializedSaveData>(slotIndex);

    /// <summary>Without the index and the name of the file.</summary>
    public static SerializedSaveDataInfo? GetMostRecentSaveInfo(int slotIndex) =>
        SaveReader.ReadMostRecent<SerializedSaveDataInfo>(slotIndex);

    /// <summary>One for each save, the newest first; null for a slot that isn't offered.</summary>
    public static List<SerializedSaveDataInfo>? GetSaveIndexInfo(int saveIndex) => SaveReader.ReadAllHeaders(saveIndex);

    /// <summary>By slot. A slot whose newest save can't be read is left out.</summary>
    public static Dictionary<int, SerializedSaveDataInfo> GetAllMostRecentSlotInfos(bool ignoreDebug)
    {
        var infos = new Dictionary<int, SerializedSaveDataInfo>();
        foreach (int index in GetExistingIndexes(ignoreDebug))
            if (GetMostRecentSaveInfo(index) is { } info) infos[index] = info;
        return infos;
    }

    public static SerializedSaveData? GetSaveIndexBackup(int saveIndex) =>
        GetBackupFilePath(saveIndex) is { } path ? SaveReader.Read<SerializedSaveData>(path) : null;

    public static string? GetSaveSlotGUID(int slotIndex) =>
        GetMostRecentSaveFilePath(slotIndex, out string? path) ? GetSaveFileGUID(path) : null;

    public static string? GetSaveFileGUID(string filepath) => IOUtility.ReadJsonFromFile<SerializedSlotGUID>(filepath)?.SlotGUID;

    /// <summary>The headers of all saves, the newest first, read while the game goes on; null for a slot that isn't offered.</summary>
    public static Task<List<SerializedSaveDataInfo>?> GetSaveIndexInfoAsync(int saveIndex) =>
        SaveReader.ReadAllAsync<SerializedSaveDataInfo>(saveIndex);

    /// <summary>The same with the whole games.</summary>
    public static Task<List<SerializedSaveData>?> GetSaveIndexDataAsync(int saveIndex) =>
        SaveReader.ReadAllAsync<SerializedSaveData>(saveIndex);

    public static async Task<SerializedSaveDataInfo?> GetSaveIndexBackupInfoAsync(int saveIndex) =>
        GetBackupFilePath(saveIndex) is { } path && await IOUtility.ReadJsonFromFileAsync<SerializedSaveDataInfo>(path) is { } info
            ? SaveReader.Complete(info, saveIndex, path) : null;

    /// <summary>Of the saves, then of the quest logs, the newest first, and of the backup.</summary>
    public static List<string> GetAllFileChecksumsInSlot(int slotIndex) =>
        SlotFolders.GetAllFiles(slotIndex).Select(file => CloudSaveTools.GetFileChecksum(file.FullName)).ToList();

    /// <summary>Without the folder; null, with a warning, when no file of the slot has the checksum.</summary>
    public static string? GetFileNameWithChecksumInSlot(int slotIndex, string checksum) =>
        SlotFolders.FindFile(slotIndex, checksum)?.Name;
}
