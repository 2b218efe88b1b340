namespace Orvik.Core;

/// <summary>The saves, quest logs and backups that a slot on the disk held at one moment.</summary>
public sealed class LocalSlot
{
    /// <summary>Beside the saves: the checksum of the newest one when the slot and the cloud last agreed.</summary>
    private const string AgreedFile = "cloud.txt";

    private static readonly string[] Endings = [DataConstants.SAVE_FILE_EXT, DataConstants.QLOG_FILE_EXT, DataConstants.BACKUP_FILE_EXT];

    private readonly string _agreedPath;
    private readonly string? _agreed;

    private LocalSlot(string folder)
    {
        AllFiles = [.. Directory.GetFiles(folder).Where(BelongsInSlot).Order(StringComparer.Ordinal).Select(LocalFile.Read)];
        _agreedPath = Path.Combine(folder, AgreedFile);
        _agreed = File.Exists(_agreedPath) ? File.ReadAllText(_agreedPath) : null;
    }

    /// <summary>Whether the slot and the cloud last agreed on that save as the newest, so that this slot has gone on from it.</summary>
    public bool HasBegunFrom(CloudFileData? save) => save != null && _agreed == save.CheckSum;

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<LocalFile> AllFiles { get; }

    public LocalFile MostRecentSave => AllFiles.Last(IsDatedSave);

    /// <summary>Somebody has played here since the slot and the cloud last agreed.</summary>
    public bool HasProgressOfItsOwn => _agreed != MostRecentSave.CheckSum;

    /// <summary>Reads every file, so it is better done on another thread. Null when the disk fails, or there is no save.</summary>
    public static LocalSlot? Read(string folder)
    {
        try
        {
            var slot = new LocalSlot(folder);
            return slot.AllFiles.Any(IsDatedSave) ? slot : null;
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"The slot in {folder} can't be read. {error.Message}");
            return null;
        }
    }

    public static bool BelongsInSlot(string fileName) => Endings.Contains(Path.GetExtension(fileName));

    public bool IsWhollyIn(CloudSlotData record) => AllFiles.All(record.Holds);

    /// <summary>Marks the record as synced if it is the same as this slot, and returns whether it is.</summary>
    public bool Settle(CloudSlotData record)
    {
        record.IsSynced = IsWhollyIn(record) && AllFiles.Count == record.FilesData.Count;
        if (record.IsSynced && HasProgressOfItsOwn) Files.Write(_agreedPath, MostRecentSave.CheckSum);
        return record.IsSynced;
    }

    private static bool IsDatedSave(LocalFile file) => file.IsSave && char.IsAsciiDigit(file.Name[0]);
}
