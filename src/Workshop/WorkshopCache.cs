using System.Security.Cryptography;
using System.Text;

namespace Rendmark.Workshop;

/// <summary>Keeps what the workshop has made, so that a build makes only what changed: in the content or in the workshop.</summary>
public static class WorkshopCache
{
    private static readonly TimeSpan LongestRest = TimeSpan.FromDays(30);
    private static readonly string Folder = Path.Combine(Path.GetDirectoryName(Folders.FindAround("Rendmark.slnx"))!, "build", "workshop");
    private static readonly Lazy<bool> IsSwept = new(RemoveForgotten);

    /// <param name="recipe">All that decides what is made, with the <see cref="CodeFingerprint"/> of the code that makes it.</param>
    public static byte[] GetOrMake(string recipe, Func<byte[]> make)
    {
        _ = IsSwept.Value;
        string file = Path.Combine(Folder, NameOf(recipe));
        try
        {
            File.SetLastAccessTimeUtc(file, DateTime.UtcNow);
            return File.ReadAllBytes(file);
        }
        catch (IOException)
        {
            byte[] made = make();
            Directory.CreateDirectory(Folder);
            string unfinished = $"{file}.{Guid.NewGuid():N}";
            File.WriteAllBytes(unfinished, made);
            File.Move(unfinished, file, overwrite: true);
            return made;
        }
    }

    /// <summary>Everything is made with the engine, so another build of it makes everything anew.</summary>
    private static string NameOf(string recipe)
    {
        string identity = $"{typeof(Mesh).Module.ModuleVersionId}\n{recipe}";
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(identity)))[..32];
    }

    private static bool RemoveForgotten()
    {
        if (!Directory.Exists(Folder)) return false;
        foreach (FileInfo file in new DirectoryInfo(Folder).EnumerateFiles())
            if (DateTime.UtcNow - file.LastAccessTimeUtc > LongestRest) file.Delete();
        return true;
    }
}
