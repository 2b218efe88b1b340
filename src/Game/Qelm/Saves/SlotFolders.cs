using System.Globalization;

namespace Orvik.Qelm;

/// <summary>The files in the folders of the slots. Their names tell their age, and nothing old goes before its successor is safe.</summary>
internal static class SlotFolders
{
    public static SortedSet<int> ListIndexes()
    {
        var indexes = new SortedSet<int>();
        var root = new DirectoryInfo(SaveLoadController.GetSaveDirectoryParent());
        if (!root.Exists) return indexes;
        foreach (DirectoryInfo folder in root.GetDirectories())
            if (int.TryParse(folder.Name, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int index)) indexes.Add(index);
        return indexes;
    }

    /// <summary>An empty file puts the whole slot in doubt; it comes from a version that could break off while writing.</summary>
    public static bool HasSaves(int saveIndex)
    {
        FileInfo[] saves = GetSortedFiles(saveIndex, DataConstants.SAVE_FILE_EXT);
        if (saves.Length == 0)
        {
            OrvikDebug.LogWarningFormat("No save data found at index {0}", saveIndex);
            return false;
        }
        if (Array.Find(saves, save => save.Length == 0) is not { } empty) return true;
        OrvikDebug.LogWarningFormat("Empty save file '{0}' found at index '{1}'.", empty.FullName, saveIndex);
        return false;
    }

    /// <summary>
    /// A slot that isn't offered but holds a save or a backup is not free: those of a new campaign would drive it out. One that still
    /// says whose it was would give the new campaign to them.
    /// </summary>
    public static int FindFreeIndex()
    {
        int index = DataConstants.FIRST_SAVE_INDEX;
        while (HasNote(SaveLoadController.GetSaveDirectory(index))
            || GetAllFiles(index).Any(file => file.Length > 0 && file.Extension != DataConstants.QLOG_FILE_EXT)) index++;
        return index;

        static bool HasNote(string folder) => SlotOwner.IsNoted(folder) || SlotHome.Is(folder) || LocalSlot.HasAgreed(folder);
    }

    public static void Renumber(int oldIndex)
    {
        int index = FindFreeIndex();
        while (IOUtility.DirectoryExists(SaveLoadController.GetSaveDirectory(index))) index++;
        Directory.Move(SaveLoadController.GetSaveDirectory(oldIndex), SaveLoadController.GetSaveDirectory(index));
    }

    public static FileInfo[] GetSortedFiles(int saveIndex, string ext) =>
        GetSortedFiles(SaveLoadController.GetSaveDirectory(saveIndex), ext);

    private static FileInfo[] GetSortedFiles(string folder, string ext)
    {
        if (!IOUtility.DirectoryExists(folder)) return [];
        FileInfo[] files = IOUtility.GetFiles(folder, "*" + ext);
        Array.Sort(files, SaveLoadController.FileInfoComparison);
        return files;
    }

    public static DateTime GetSaveTime(FileInfo file) => DateTime.TryParseExact(
        Path.GetFileNameWithoutExtension(file.Name), DataConstants.DATETIME_FORMAT, CultureInfo.InvariantCulture,
        DateTimeStyles.None, out DateTime time) ? time : default;

    public static IEnumerable<FileInfo> GetAllFiles(int slotIndex) =>
    [
        .. GetSortedFiles(slotIndex, DataConstants.SAVE_FILE_EXT),
        .. GetSortedFiles(slotIndex, DataConstants.QLOG_FILE_EXT),
        .. GetSortedFiles(slotIndex, DataConstants.BACKUP_FILE_EXT).Take(1),
    ];

    public static FileInfo? FindFile(int slotIndex, string checksum)
    {
        FileInfo? found = GetAllFiles(slotIndex).FirstOrDefault(file => CloudSaveTools.GetFileChecksum(file.FullName) == checksum);
        if (found == null)
            OrvikDebug.LogWarningFormat("Save file in slot index {0} with checksum {1} not found locally.", slotIndex, checksum);
        return found;
    }

    /// <summary>
    /// Now, unless the slot holds something newer: clocks are set back, and two saves can fall into one second. The
    /// save would then count as an old one, and soon be deleted.
    /// </summary>
    public static DateTime GetNextSaveTime(int saveIndex)
    {
        // The last save may still be driving out old ones: no frame has to wait for that.
        FileInfo[] files = GetSortedFiles(SaveLoadController.LocateSlot(saveIndex), "");
        DateTime now = DateTime.Now, next = files.Select(GetSaveTime).FirstOrDefault().AddSeconds(1);
        return now > next ? now : next;
    }

    public static void WriteSave(int saveIndex, DateTime time, bool isBackup, byte[] save, string? questLog)
    {
        string log = SaveLoadController.GetLogFilePath(saveIndex, time);
        string ending = isBackup ? DataConstants.BACKUP_FILE_EXT : DataConstants.SAVE_FILE_EXT;
        try
        {
            // The save itself comes last: once it is there, all that belongs to it is.
            if (questLog != null) Files.Write(log, questLog);
            Files.Write(SaveLoadController.GetFilepath(saveIndex, time, ending), save);
        }
        catch
        {
            // Logs without a save would in time take the place of others.
            IOUtility.DeleteFile(log);
            throw;
        }
        SlotTidying.Begin(() => TryToTidy(saveIndex, TrimSlot));
    }

    /// <summary>Order can wait: the disk may be full, or a virus scanner hold a file.</summary>
    public static void TryToTidy(int saveIndex, Action<int> tidy)
    {
        try
        {
            tidy(saveIndex);
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogWarning($"Slot {saveIndex} could not be tidied up. {error.Message}", DebugConstants.TAG_LOG_SAVE_CONTROLLER);
        }
    }

    /// <summary>Leaves as many saves and quest logs as a slot may have, and one backup.</summary>
    private static void TrimSlot(int saveIndex)
    {
        // Whoever wants to look into the slot waits meanwhile, so one look at the folder has to do.
        ILookup<string, FileInfo> files =
            GetSortedFiles(SaveLoadController.LocateSlot(saveIndex), "").ToLookup(file => file.Extension);
        FileInfo[] surplus = FindSurplus(RemoveEmpty([.. files[DataConstants.SAVE_FILE_EXT]]));
        foreach (FileInfo save in surplus)
        {
            Files.Delete(save.FullName);
            Files.Delete(LogOf(save));
        }
        foreach (FileInfo log in files[DataConstants.QLOG_FILE_EXT].ExceptBy(surplus.Select(LogOf), log => log.FullName)
            .Skip(DataConstants.MAX_NUM_AUTO_SAVES)) Files.Delete(log.FullName);
        foreach (FileInfo backup in files[DataConstants.BACKUP_FILE_EXT].Skip(1)) Files.Delete(backup.FullName);
        // The notes for the cloud may just be written, while no save is.
        foreach (FileInfo leftover in files[Files.BesideEnding])
            if (LocalSlot.BelongsInSlot(Path.GetFileNameWithoutExtension(leftover.Name))) Files.Delete(leftover.FullName);

        static string LogOf(FileInfo save) => Path.ChangeExtension(save.FullName, DataConstants.QLOG_FILE_EXT);
    }

    /// <summary>
    /// The oldest go. But whoever saves again and again in one round, or in one stay in the city, shall still find the rounds before
    /// it, so what a later save repeats goes first; above all what the players never noticed. The last save from between two quests
    /// stays, for it is the way back to the city.
    /// </summary>
    private static FileInfo[] FindSurplus(FileInfo[] saves)
    {
        if (saves.Length <= DataConstants.MAX_NUM_AUTO_SAVES) return [];
        SerializedRound[] rounds = Array.ConvertAll(saves, save => SaveReader.ReadFront<SerializedRound>(save.FullName));
        int city = Array.FindIndex(rounds, round => round.IsBetweenQuests);
        return [.. Enumerable.Range(0, saves.Length).Where(i => i != city).Reverse()
            .OrderByDescending(i => IsRepeated(i) ? rounds[i].Occasion == SaveOccasion.InPassing ? 2 : 1 : 0)
            .Take(saves.Length - DataConstants.MAX_NUM_AUTO_SAVES).Select(i => saves[i])];

        bool IsRepeated(int i) => i > 0 && rounds[i].ToString() is var round and not "" && round == rounds[i - 1].ToString()
            && rounds[i - 1].LeftBehindTicks < GetSaveTime(saves[i]).Ticks;
    }

    public static void RemoveEmptySaves(int saveIndex) => RemoveEmpty(GetSortedFiles(saveIndex, DataConstants.SAVE_FILE_EXT));

    /// <summary>They hold nothing, and hide the good saves beside them. Gives back those that stay.</summary>
    private static FileInfo[] RemoveEmpty(FileInfo[] saves)
    {
        FileInfo[] full = Array.FindAll(saves, save => save.Length > 0);
        if (full.Length == 0) return saves;
        foreach (FileInfo empty in saves.Except(full)) Files.Delete(empty.FullName);
        return full;
    }
}
