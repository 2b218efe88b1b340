namespace Orvik.Core;

/// <summary>A file of a save slot on the disk.</summary>
/// <param name="CanBeUploaded">False for one that is too large, is no text, or has no time in its name.</param>
public sealed record LocalFile(string Path, string CheckSum, bool CanBeUploaded)
{
    private const int DamagingNuls = 1;

    public string Name => System.IO.Path.GetFileName(Path);

    public bool IsSave => Name.EndsWith(DataConstants.SAVE_FILE_EXT, StringComparison.Ordinal);

    public static LocalFile Read(string path) => new(path, CloudSaveTools.GetFileChecksum(path), Admits(path));

    private static bool Admits(string path)
    {
        if (new FileInfo(path).Length > DataConstants.MAX_SAVE_FILE_SIZE)
            OrvikDebug.LogWarning($"File at path '{path}' exceed the maximum size limit and won't be uploaded.");
        else if (CloudSaveTools.IsFileBinary(path, DamagingNuls))
            OrvikDebug.LogError($"File at path '{path}' is not a text file and won't be uploaded.");
        else return CloudSaveTools.GetDateTimeFromFileName(path) != default;
        return false;
    }
}
