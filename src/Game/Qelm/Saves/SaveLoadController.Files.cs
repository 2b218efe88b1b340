using System.Diagnostics.CodeAnalysis;

namespace Orvik.Qelm;

// Where the files of a slot are. Their names tell when they were written, and so which of them is the newest.
public sealed partial class SaveLoadController
{
    private static string s_saveDirectoryParentPath = DataConstants.SAVE_DIRECTORY_PARENT_PATH;
    private static string s_saveDirectoryPath = DataConstants.SAVE_DIRECTORY_PATH;

    /// <summary>From now on, the slots of the player are left alone. Meant for tests that play through real quests.</summary>
    public static void useTestSaveDirectory() => (s_saveDirectoryParentPath, s_saveDirectoryPath) =
        (DataConstants.TEST_SAVE_DIRECTORY_PARENT_PATH, DataConstants.TEST_SAVE_DIRECTORY_PATH);

    public static string GetSaveDirectoryParent() => string.Format(CultureInfo.InvariantCulture, s_saveDirectoryParentPath, Folders.Data);

    /// <summary>Waits until the slots are tidy, since who asks will look into one or write there.</summary>
    public static string GetSaveDirectory(int saveIndex)
    {
        SlotTidying.Wait();
        return LocateSlot(saveIndex);
    }

    /// <summary>The same at once, for whom old files may come and go.</summary>
    internal static string LocateSlot(int saveIndex) =>
        string.Format(CultureInfo.InvariantCulture, s_saveDirectoryPath, Folders.Data, saveIndex);

    public static string GetFilepath(int saveIndex, DateTime timestamp, string ext) =>
        IOUtility.Combine(GetSaveDirectory(saveIndex), GetFormattedTimestamp(timestamp.Ticks) + ext);

    public static string GetLogFilePath(int saveIndex, DateTime timeStamp) =>
        GetFilepath(saveIndex, timeStamp, DataConstants.QLOG_FILE_EXT);

    /// <summary>The log of the save with this <see cref="SerializedSaveData.Timestamp"/>.</summary>
    public static string GetLogFilePath(int saveIndex, long binaryTimeStamp) =>
        GetLogFilePath(saveIndex, new DateTime(binaryTimeStamp));

    public static string GetFormattedTimestamp(long timestamp) =>
        new DateTime(timestamp).ToString(DataConstants.DATETIME_FORMAT, CultureInfo.InvariantCulture);

    /// <summary>The newest first. A file with another kind of name counts as older than all others.</summary>
    public static int FileInfoComparison(FileInfo fileA, FileInfo fileB) =>
        SlotFolders.GetSaveTime(fileB).CompareTo(SlotFolders.GetSaveTime(fileA));

    /// <summary>The saves of a slot, or its quest logs, the newest first; null when there are none.</summary>
    public static FileInfo[]? GetSortedSaveFiles(int saveIndex, bool logFile) =>
        SlotFolders.GetSortedFiles(saveIndex, logFile ? DataConstants.QLOG_FILE_EXT : DataConstants.SAVE_FILE_EXT) is { Length: > 0 } files
            ? files : null;

    /// <summary>Null only for a slot without a folder.</summary>
    public static List<string>? GetAllSaveFilePaths(int saveIndex, bool logFile) =>
        IOUtility.DirectoryExists(GetSaveDirectory(saveIndex))
            ? (GetSortedSaveFiles(saveIndex, logFile) ?? []).Select(file => file.FullName).ToList() : null;

    public static bool GetMostRecentSaveFilePath(int saveIndex, [NotNullWhen(true)] out string? filename)
    {
        filename = GetSortedSaveFiles(saveIndex, logFile: false)?[0].FullName;
        return filename != null;
    }

    /// <summary>After a crash there can be two for a while; the newer one counts.</summary>
    public static FileInfo? GetBackupSaveFile(int saveIndex) =>
        SlotFolders.GetSortedFiles(saveIndex, DataConstants.BACKUP_FILE_EXT).FirstOrDefault();

    public static string? GetBackupFilePath(int saveIndex) => GetBackupSaveFile(saveIndex)?.FullName;

    public static bool GetSaveFileWithTimestamp(int saveIndex, long timestamp, [NotNullWhen(true)] out string? filename)
    {
        filename = GetAllSaveFilePaths(saveIndex, logFile: false)?.Find(path =>
            SaveReader.Read<SerializedSaveData>(path)?.Timestamp == timestamp);
        return filename != null;
    }
}
