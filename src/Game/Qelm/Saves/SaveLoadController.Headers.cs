namespace Orvik.Qelm;

// What the saves of a slot hold.
public sealed partial class SaveLoadController
{
    public static SerializedSaveData? GetMostRecentSaveData(int slotIndex) => ReadMostRecent<SerializedSaveData>(slotIndex);

    /// <summary>Without the index and the name of the file.</summary>
    public static SerializedSaveDataInfo? GetMostRecentSaveInfo(int slotIndex) => ReadMostRecent<SerializedSaveDataInfo>(slotIndex);

    /// <summary>One for each save, the newest first; null for a slot that isn't offered.</summary>
    public static List<SerializedSaveDataInfo>? GetSaveIndexInfo(int saveIndex)
    {
        if (!SaveDataExists(saveIndex)) return null;
        var infos = new List<SerializedSaveDataInfo>();
        foreach (string path in GetAllSaveFilePaths(saveIndex, logFile: false)!)
            if (ReadSave<SerializedSaveDataInfo>(path) is { } info) infos.Add(Complete(info, saveIndex, path));
        return infos;
    }

    /// <summary>By slot. A slot whose newest save can't be read is left out.</summary>
    public static Dictionary<int, SerializedSaveDataInfo> GetAllMostRecentSlotInfos(bool ignoreDebug)
    {
        var infos = new Dictionary<int, SerializedSaveDataInfo>();
        foreach (int index in GetExistingIndexes(ignoreDebug))
            if (GetMostRecentSaveInfo(index) is { } info) infos[index] = info;
        return infos;
    }

    public static SerializedSaveData? GetSaveIndexBackup(int saveIndex) =>
        GetBackupFilePath(saveIndex) is { } path ? ReadSave<SerializedSaveData>(path) : null;

    public static string? GetSaveSlotGUID(int slotIndex) =>
        GetMostRecentSaveFilePath(slotIndex, out string? path) ? GetSaveFileGUID(path) : null;

    public static string? GetSaveFileGUID(string filepath) => IOUtility.ReadJsonFromFile<SerializedSlotGUID>(filepath)?.SlotGUID;

    /// <summary>The headers of all saves, the newest first, read while the game goes on; null for a slot that isn't offered.</summary>
    public static Task<List<SerializedSaveDataInfo>?> GetSaveIndexInfoAsync(int saveIndex) =>
        ReadAllAsync<SerializedSaveDataInfo>(saveIndex);

    /// <summary>The same with the whole games.</summary>
    public static Task<List<SerializedSaveData>?> GetSaveIndexDataAsync(int saveIndex) => ReadAllAsync<SerializedSaveData>(saveIndex);

    public static async Task<SerializedSaveDataInfo?> GetSaveIndexBackupInfoAsync(int saveIndex) =>
        GetBackupFilePath(saveIndex) is { } path && await IOUtility.ReadJsonFromFileAsync<SerializedSaveDataInfo>(path) is { } info
            ? Complete(info, saveIndex, path) : null;

    /// <summary>Of the saves, then of the quest logs, the newest first, and of the backup.</summary>
    public static List<string> GetAllFileChecksumsInSlot(int slotIndex) =>
        GetAllFilesInSlot(slotIndex).Select(file => CloudSaveTools.GetFileChecksum(file.FullName)).ToList();

    /// <summary>Without the folder; null, with a warning, when no file of the slot has the checksum.</summary>
    public static string? GetFileNameWithChecksumInSlot(int slotIndex, string checksum)
    {
        FileInfo? found = GetAllFilesInSlot(slotIndex).FirstOrDefault(file => CloudSaveTools.GetFileChecksum(file.FullName) == checksum);
        if (found == null)
            OrvikDebug.LogWarningFormat("Save file in slot index {0} with checksum {1} not found locally.", slotIndex, checksum);
        return found?.Name;
    }

    private static async Task<List<T>?> ReadAllAsync<T>(int saveIndex) where T : class
    {
        if (!SaveDataExists(saveIndex)) return null;
        var saves = new List<T>();
        foreach (string path in GetAllSaveFilePaths(saveIndex, logFile: false)!)
        {
            if (await IOUtility.ReadJsonFromFileAsync<T>(path) is not { } save)
            {
                LogUnreadable(path);
                continue;
            }
            if (save is SerializedSaveDataInfo info) Complete(info, saveIndex, path);
            saves.Add(save);
        }
        return saves;
    }

    private static IEnumerable<FileInfo> GetAllFilesInSlot(int slotIndex) =>
    [
        .. GetSortedFiles(slotIndex, DataConstants.SAVE_FILE_EXT),
        .. GetSortedFiles(slotIndex, DataConstants.QLOG_FILE_EXT),
        .. GetSortedFiles(slotIndex, DataConstants.BACKUP_FILE_EXT).Take(1),
    ];

    private static SerializedSaveDataInfo Complete(SerializedSaveDataInfo info, int saveIndex, string path)
    {
        (info.Index, info.FileName) = (saveIndex, path);
        return info;
    }

    private static T? ReadMostRecent<T>(int slotIndex) where T : class =>
        GetMostRecentSaveFilePath(slotIndex, out string? path) ? ReadSave<T>(path) : null;

    private static T? ReadSave<T>(string path) where T : class
    {
        T? save = IOUtility.ReadJsonFromFile<T>(path);
        if (save == null) LogUnreadable(path);
        return save;
    }

    private static void LogUnreadable(string path) =>
        OrvikDebug.LogErrorFormat("File at path {0} doesn't exist or is not in json format!", path);
}
