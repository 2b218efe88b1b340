using System.Security.Cryptography;
using System.Text;

namespace Rendmark.Workshop;

/// <summary>Keeps what the workshop has made, so that a build makes only what changed: in the content or in the workshop.</summary>
public static class WorkshopCache
{
    private static readonly TimeSpan LongestRest = TimeSpan.FromDays(30);
    private static readonly string Folder = Path.Combine(Path.GetDirectoryName(Folders.FindAround("Rendmark.slnx"))!, "build", "workshop");
    private static readonly Lazy<bool> IsSwept = new(RemoveForgotten);

    /// <summary>Everything is made with the engine, so a change of it makes everything anew.</summary>
    private static readonly Lazy<string> Engine = new(() => CodeFingerprint.OfLibrary(typeof(Mesh).Assembly, Without));

    /// <summary>Nothing is made in a window, so how one draws the board or answers a press decides nothing.</summary>
    internal static Type[] Without =>
        [typeof(Window), typeof(DrawingQuality), .. typeof(Window).Assembly.GetTypes().Where(ServesPlayers)];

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

    private static bool ServesPlayers(Type type) => type.Namespace == typeof(EventSystem).Namespace
        || type.Namespace == typeof(Control).Namespace && type.IsSubclassOf(typeof(Component));

    private static string NameOf(string recipe) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{Engine.Value}\n{recipe}")))[..32];

    private static bool RemoveForgotten()
    {
        if (!Directory.Exists(Folder)) return false;
        foreach (FileInfo file in new DirectoryInfo(Folder).EnumerateFiles())
            if (DateTime.UtcNow - file.LastAccessTimeUtc > LongestRest) file.Delete();
        return true;
    }
}
