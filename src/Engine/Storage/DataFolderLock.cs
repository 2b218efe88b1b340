namespace Rendmark.Engine.Storage;

/// <summary>
/// Keeps a second copy of the program out of the data folder, where the two would delete each other's saves. The system
/// lets the lock go however the program ends.
/// </summary>
public sealed class DataFolderLock : IDisposable
{
    private readonly FileStream? _file;

    private DataFolderLock(FileStream? file) => _file = file;

    /// <summary>What the system answers when another process holds the file.</summary>
    private static int HeldElsewhere => OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsMacOS() ? 35 : 11;

    /// <summary>Null when another copy runs. A folder that can't be written is not locked: the start will tell of that.</summary>
    public static DataFolderLock? Take()
    {
        try
        {
            Directory.CreateDirectory(Folders.Data);
            return new(new FileStream(Path.Combine(Folders.Data, "running.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            return error.HResult == HeldElsewhere ? null : new(null);
        }
    }

    public void Dispose() => _file?.Dispose();
}
