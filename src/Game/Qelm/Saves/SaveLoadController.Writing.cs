namespace Orvik.Qelm;

// How a save reaches the disk. Nothing old goes before its successor is safe.
public sealed partial class SaveLoadController
{
    /// <summary>
    /// Now, unless the slot holds something newer: clocks are set back, and two saves can fall into one second. The
    /// save would then count as an old one, and soon be deleted.
    /// </summary>
    private static DateTime GetNextSaveTime(int saveIndex)
    {
        DateTime now = DateTime.Now, next = GetSortedFiles(saveIndex, "").Select(GetSaveTime).FirstOrDefault().AddSeconds(1);
        return now > next ? now : next;
    }

    private static void WriteSave(int saveIndex, DateTime time, bool isBackup, byte[] save, string? questLog)
    {
        string log = GetLogFilePath(saveIndex, time);
        try
        {
            // The save itself comes last: once it is there, all that belongs to it is.
            if (questLog != null) Files.Write(log, questLog);
            Files.Write(GetFilepath(saveIndex, time, isBackup ? DataConstants.BACKUP_FILE_EXT : DataConstants.SAVE_FILE_EXT), save);
        }
        catch
        {
            // Logs without a save would in time take the place of others.
            IOUtility.DeleteFile(log);
            throw;
        }
        TryToTidy(saveIndex, TrimSlot);
    }

    /// <summary>Order can wait: the disk may be full, or a virus scanner hold a file.</summary>
    private static void TryToTidy(int saveIndex, Action<int> tidy)
    {
        try
        {
            tidy(saveIndex);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            OrvikDebug.LogWarning($"Slot {saveIndex} could not be tidied up. {error.Message}", SaveTag);
        }
    }

    /// <summary>Leaves the newest saves and quest logs, and one backup.</summary>
    private static void TrimSlot(int saveIndex)
    {
        RemoveEmptySaves(saveIndex);
        FileInfo[] logs = GetSortedFiles(saveIndex, DataConstants.QLOG_FILE_EXT);
        foreach (FileInfo save in GetSortedFiles(saveIndex, DataConstants.SAVE_FILE_EXT).Skip(DataConstants.MAX_NUM_AUTO_SAVES))
        {
            save.Delete();
            IOUtility.DeleteFile(Path.ChangeExtension(save.FullName, DataConstants.QLOG_FILE_EXT));
        }
        foreach (FileInfo log in logs.Skip(DataConstants.MAX_NUM_AUTO_SAVES)) log.Delete();
        foreach (FileInfo backup in GetSortedFiles(saveIndex, DataConstants.BACKUP_FILE_EXT).Skip(1)) backup.Delete();
        Files.RemoveLeftovers(GetSaveDirectory(saveIndex));
    }

    /// <summary>They hold nothing, and hide the good saves beside them.</summary>
    private static void RemoveEmptySaves(int saveIndex)
    {
        FileInfo[] saves = GetSortedFiles(saveIndex, DataConstants.SAVE_FILE_EXT);
        if (!saves.Any(save => save.Length > 0)) return;
        foreach (FileInfo save in saves.Where(save => save.Length == 0)) save.Delete();
    }
}
