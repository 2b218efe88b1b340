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

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<LocalFile> AllFiles { get; }

    public LocalFile MostRecentSave => AllFiles.Last(IsDatedSave);

    /// <summary>Somebody has played here since the slot and the cloud last agreed.</summary>
    public bool HasProgressOfItsOwn => _agreed != MostRecentSave.CheckSum;

    /// <summary>False for a campaign that has never gone up, or not wholly.</summary>
    public bool HasEverAgreed => _agreed != null;

    /// <summary>The checksums of its files, and of the save on which it last agreed with the cloud.</summary>
    public IEnumerable<string> History => AllFiles.Select(file => file.CheckSum).Append(_agreed ?? "");

    /// <summary>The slot has gone on from the newest save in the cloud, so nothing is lost when it takes the place of that copy.</summary>
    public bool Continues(CloudSlotData record) => record.MostRecentSave is { } newest && History.Contains(newest.CheckSum);

    /// <summary>The same the other way round.</summary>
    public bool IsContinuedBy(CloudSlotData record) => !HasProgressOfItsOwn || record.Holds(MostRecentSave);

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

    /// <summary>Whether the slot in a folder has ever been the same as a copy in the cloud.</summary>
    public static bool HasAgreed(string folder) => File.Exists(Path.Combine(folder, AgreedFile));

    public static bool HasSingleSave(string folder) =>
        Directory.Exists(folder) && Directory.GetFiles(folder, "*" + DataConstants.SAVE_FILE_EXT).Length == 1;

    public static void ForgetAgreement(string folder) => Files.Delete(Path.Combine(folder, AgreedFile));

    public static bool BelongsInSlot(string fileName) => Endings.Contains(Path.GetExtension(fileName));

    public bool IsWhollyIn(CloudSlotData record) => AllFiles.All(record.Holds);

    /// <summary>Marks the record as synced if it is the same as this slot, and returns whether it is.</summary>
    public bool Settle(CloudSlotData record)
    {
        record.IsSynced = IsWhollyIn(record) && AllFiles.Count == record.FilesData.Count;
        if (record.IsSynced && HasProgressOfItsOwn) Files.Write(_agreedPath, MostRecentSave.CheckSum);
        return record.IsSynced;
    }

    /// <summary>From now on the slot counts as one that has gone on from this save, which is safe elsewhere.</summary>
    public void Supersede(CloudFileData save) => Files.Write(_agreedPath, save.CheckSum);

    private static bool IsDatedSave(LocalFile file) => file.IsSave && char.IsAsciiDigit(file.Name[0]);
}
