using System.Text;

namespace Rendmark.Engine.Storage;

/// <summary>Writes files so that the old content or the new one is there, whenever the program or the power ends.</summary>
public static class Files
{
    /// <summary>Of a file that is being written. One that stays was left by a program that was ended meanwhile.</summary>
    public const string BesideEnding = ".new";

    /// <summary>Hears of each change before it is made, on any thread. Tests throw here to make the disk fail.</summary>
    internal static event Action<string>? Changing;

    public static void Write(string path, string text, bool isPrivate = false) =>
        Write(path, Encoding.UTF8.GetBytes(text), isPrivate);

    /// <summary>
    /// Replaces the whole content in one step and makes missing folders. The new content is on the disk when this
    /// returns. Nobody but the player can read a private file.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) MakeFolder(folder);
        string beside = path + BesideEnding;
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
        {
            // The mode counts only for a file that is made here, not for one that an earlier end left behind.
            File.Delete(beside);
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }
        try
        {
            using (var file = new FileStream(beside, options))
            {
                Changing?.Invoke(beside);
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            Replace(beside, path);
        }
        catch
        {
            // A full disk needs the space.
            File.Delete(beside);
            throw;
        }
    }

    public static void MakeFolder(string folder)
    {
        Changing?.Invoke(folder);
        Directory.CreateDirectory(folder);
    }

    /// <summary>Puts a file in the place of another in one step.</summary>
    public static void Replace(string file, string path)
    {
        Changing?.Invoke(path);
        File.Move(file, path, overwrite: true);
    }

    /// <summary>A file that isn't there is no error.</summary>
    public static void Delete(string path)
    {
        Changing?.Invoke(path);
        if (File.Exists(path)) File.Delete(path);
    }

    /// <summary>True for what a full, protected or broken disk throws.</summary>
    public static bool IsDiskError(Exception? error) => error is IOException or UnauthorizedAccessException;

    /// <summary>The first of a row of names, numbered from 1, that no file has yet.</summary>
    public static string FindFree(Func<int, string> name)
    {
        int number = 1;
        while (File.Exists(name(number))) number++;
        return name(number);
    }
}
