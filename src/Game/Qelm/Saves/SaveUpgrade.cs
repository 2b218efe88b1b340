using System.Text.RegularExpressions;

namespace Orvik.Qelm;

/// <summary>Brings the files of older versions up to date, before players see their slots.</summary>
internal static partial class SaveUpgrade
{
    /// <summary>Saves once had no GUID, and could be cut short by a power failure.</summary>
    public static void UpgradeAll()
    {
        foreach (int index in SlotFolders.ListIndexes()) SlotFolders.TryToTidy(index, SlotFolders.RemoveEmptySaves);
        foreach (int index in SaveLoadController.GetExistingIndexes(ignoreDebug: false)) SlotFolders.TryToTidy(index, AddSlotGUIDs);
    }

    /// <summary>The time in the name of a quest log was once written with hyphens only.</summary>
    public static void RenameAllLogs()
    {
        foreach (int index in SlotFolders.ListIndexes()) SlotFolders.TryToTidy(index, RenameLogs);
    }

    [GeneratedRegex(@"(\d{4})-(\d{2})-(\d{2})-(\d{2})-(\d{2})-(\d{2})")]
    private static partial Regex OldLogTime();

    private static void RenameLogs(int saveIndex)
    {
        foreach (FileInfo log in SlotFolders.GetSortedFiles(saveIndex, DataConstants.QLOG_FILE_EXT))
        {
            string name = OldLogTime().Replace(log.Name, "$1-$2-$3_$4-$5-$6");
            if (name != log.Name) log.MoveTo(Path.Combine(log.DirectoryName!, name), overwrite: true);
        }
    }

    /// <summary>All saves of a slot that lack one get the same, and their quest logs tell it too.</summary>
    private static void AddSlotGUIDs(int saveIndex)
    {
        string slotGUID = Guid.NewGuid().ToString("N");
        foreach (string path in SaveLoadController.GetAllSaveFilePaths(saveIndex, logFile: false)!)
            if (TryAddSlotGUID(path, slotGUID) is { } save) UpgradeLog(Path.ChangeExtension(path, DataConstants.QLOG_FILE_EXT), save);
        if (SaveLoadController.GetBackupFilePath(saveIndex) is { } backup) TryAddSlotGUID(backup, slotGUID);
    }

    /// <summary>Null for a save that has a GUID already or can't be read.</summary>
    private static SerializedSaveData? TryAddSlotGUID(string path, string slotGUID)
    {
        // Players wait for the title meanwhile, and nearly all saves have one.
        if (SaveReader.ReadFront<SerializedSlotGUID>(path).SlotGUID != null) return null;
        if (SaveReader.Read<SerializedSaveData>(path) is not { } save) return null;
        save.SlotGUID = slotGUID;
        IOUtility.WriteJsonToFile(save, path, prettyPrint: true, append: false);
        return save;
    }

    /// <summary>Its first line was the quest alone.</summary>
    private static void UpgradeLog(string path, SerializedSaveData save)
    {
        if (!IOUtility.FileExists(path)) return;
        string text = $"{save.SlotGUID}|{save.Timestamp}|{IOUtility.ReadAllFromFile(path)}";
        IOUtility.WriteToFile(text, path, append: false);
    }
}
