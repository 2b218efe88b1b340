/// <summary>
/// Reads and writes the game's own files. A missing file is an error for the caller; a damaged record is logged and
/// reads as none.
/// </summary>
public static class IOUtility
{
    /// <summary>
    /// Appending goes straight to the end of the file, while replacing is handed to Files.Write.
    /// Both need a path: null or an empty one throws before the disk is touched.
    /// </summary>
    public static void WriteToFile(string content, string filepath, bool append)
    {
        ArgumentException.ThrowIfNullOrEmpty(filepath);
        if (!append)
        {
            Files.Write(filepath, content);
            return;
        }
        // AppendAllText makes a missing file but not a missing folder. For "logs/a.txt" the folder
        // is "logs"; for a bare "a.txt" it is empty, which CreateDirectory would reject, hence the
        // length test.
        if (Path.GetDirectoryName(filepath) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        File.AppendAllText(filepath, content);
    }

    public static void WriteJsonToFile<T>(T obj, string filepath, bool prettyPrint, bool append) where T : class =>
        WriteToFile(Json.ToText(obj, prettyPrint), filepath, append);

    public static string ReadAllFromFile(string filepath)
    {
        ThrowIfMissing(filepath);
        return File.ReadAllText(filepath);
    }

    public static T? ReadJsonFromFile<T>(string filepath) where T : class
    {
        // Stands outside the try, so that a missing file reaches the caller instead of being
        // logged and read as null.
        ThrowIfMissing(filepath);
        try
        {
            return Json.Read<T>(File.ReadAllText(filepath));
        }
        catch (Exception error)
        {
            // Failures of the reading itself, such as a locked file, also end here, so null
            // doesn't prove that the record is damaged.
            OrvikDebug.LogError(error);
            return null;
        }
    }

    /// <summary>The disk works while the game goes on; the record is made on the calling thread's turn.</summary>
    public static async Task<T?> ReadJsonFromFileAsync<T>(string filepath) where T : class
    {
        // In an async method this exception is kept in the task and surfaces when the caller
        // awaits it, not at the call.
        ThrowIfMissing(filepath);
        try
        {
            return Json.Read<T>(await File.ReadAllTextAsync(filepath));
        }
        catch (Exception error)
        {
            OrvikDebug.LogError(error);
            return null;
        }
    }

    public static bool FileExists(string path) => File.Exists(path);

    public static bool DirectoryExists(string path) => Directory.Exists(path);

    /// <summary>
    /// A rooted second path wins: "saves" and "/tmp/a" give "/tmp/a".
    /// </summary>
    public static string Combine(string path1, string path2) => Path.Combine(path1, path2);

    public static string GetFilename(string filepath) => Path.GetFileName(filepath);

    public static void RenameFile(string originalFilePath, string newFilePath)
    {
        // A missing source or an empty target is passed over silently, but File.Move throws when
        // the target already exists.
        if (CanMove(originalFilePath, newFilePath)) File.Move(originalFilePath, newFilePath);
    }

    public static void CopyFile(string filePath, string newFilePath)
    {
        if (CanMove(filePath, newFilePath)) Files.Write(newFilePath, File.ReadAllBytes(filePath));
    }

    public static void DeleteFile(string filePath)
    {
        if (File.Exists(filePath)) File.Delete(filePath);
    }

    /// <summary>The files right in a folder, not those further down.</summary>
    public static FileInfo[] GetFiles(string directoryPath, string searchPattern) =>
        new DirectoryInfo(directoryPath).GetFiles(searchPattern);

    /// <summary>
    /// File.Exists is false for folders too, so neither renaming nor copying acts on one.
    /// </summary>
    private static bool CanMove(string from, string to) => !string.IsNullOrEmpty(to) && File.Exists(from);

    private static void ThrowIfMissing(string filepath)
    {
        if (!File.Exists(filepath)) throw new FileNotFoundException($"{filepath} not found.", filepath);
    }
}
