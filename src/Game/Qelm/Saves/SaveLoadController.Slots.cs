namespace Orvik.Qelm;

// Which slots there are.
public sealed partial class SaveLoadController
{
    /// <summary>The slots with saves, in order. Players never see that of the developers.</summary>
    public static List<int> GetExistingIndexes(bool ignoreDebug) => SlotFolders.ListIndexes()
        .Where(index => (index > DataConstants.DEBUG_SAVE_INDEX || !ignoreDebug) && SaveDataExists(index)).ToList();

    /// <summary>An empty file puts the whole slot in doubt; it comes from a version that could break off while writing.</summary>
    public static bool SaveDataExists(int saveIndex)
    {
        if (GetSortedSaveFiles(saveIndex, logFile: false) is not { } files)
        {
            OrvikDebug.LogWarningFormat("No save data found at index {0}", saveIndex);
            return false;
        }
        if (Array.Find(files, file => file.Length == 0) is not { } empty) return true;
        OrvikDebug.LogWarningFormat("Empty save file '{0}' found at index '{1}'.", empty.FullName, saveIndex);
        return false;
    }

    /// <summary>
    /// Where a new campaign goes. A slot that isn't offered but holds a save or a backup is not free: the new
    /// campaign's own would drive it out.
    /// </summary>
    public static int GetFirstFreeIndex()
    {
        int index = DataConstants.FIRST_SAVE_INDEX;
        while (SlotFolders.GetAllFiles(index).Any(file => file.Length > 0 && file.Extension != DataConstants.QLOG_FILE_EXT)) index++;
        return index;
    }

    /// <summary>With everything in it.</summary>
    public static void DeleteSaveSlot(int saveIndex) => Directory.Delete(GetSaveDirectory(saveIndex), recursive: true);

    /// <summary>Gives a slot the first free number that has no folder yet.</summary>
    public static void ReassignSaveSlot(int oldIndex)
    {
        int index = GetFirstFreeIndex();
        while (IOUtility.DirectoryExists(GetSaveDirectory(index))) index++;
        Directory.Move(GetSaveDirectory(oldIndex), GetSaveDirectory(index));
    }

    public static void UpgradeAllSaveFiles() => SaveUpgrade.UpgradeAll();

    public static void RenameMisnamedLogFiles() => SaveUpgrade.RenameAllLogs();
}
