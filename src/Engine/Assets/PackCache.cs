using System.IO.Compression;
using System.Security.Cryptography;

namespace Rendmark.Engine.Assets;

/// <summary>
/// The packs on this computer that were downloaded or came with the program. Each is kept under its file name and
/// its hash, so a new version never touches one that is in use.
/// </summary>
public sealed class PackCache(string folder)
{
    private const string UnfinishedEnding = ".part";

    /// <summary>When off, what is stored from then on is unpacked first: films need to be read from any place.</summary>
    public bool Compresses { get; set; } = true;

    public bool Contains(PackRecord pack) => File.Exists(PathOf(pack));

    public string PathOf(PackRecord pack) => Path.Combine(folder, $"{FlatNameOf(pack)}.{pack.Hash}");

    /// <summary>Where to put a pack on its way into the cache. What a killed program left there is overwritten.</summary>
    public string UnfinishedPathOf(PackRecord pack)
    {
        Directory.CreateDirectory(folder);
        return PathOf(pack) + UnfinishedEnding;
    }

    /// <summary>
    /// The file of a pack. When this version couldn't be fetched, an older one has to do, since a game with yesterday's
    /// screens is better than one without.
    /// </summary>
    public string FindFile(PackRecord pack)
    {
        if (Contains(pack) || !Directory.Exists(folder)) return PathOf(pack);
        string? older = Directory.EnumerateFiles(folder, $"{FlatNameOf(pack)}.*")
            .Where(file => !file.EndsWith(UnfinishedEnding, StringComparison.Ordinal)).MaxBy(File.GetLastWriteTimeUtc);
        if (older != null) Log.Warning($"Pack {pack.Name} isn't there in its present version; an older one is used.");
        return older ?? PathOf(pack);
    }

    /// <summary>
    /// Takes over what was put under <see cref="UnfinishedPathOf"/>. A file that isn't what the manifest promised is
    /// deleted and throws an <see cref="InvalidDataException"/>.
    /// </summary>
    public void Store(PackRecord pack)
    {
        string file = UnfinishedPathOf(pack);
        try
        {
            string hash = HashOf(file);
            if (!hash.Equals(pack.Hash, StringComparison.OrdinalIgnoreCase))
                throw new InvalidDataException(
                    $"The file of pack {pack.Name} is damaged: it has {new FileInfo(file).Length} of {pack.FileSize} bytes.");
            if (!Compresses) Unpack(file);
            File.Move(file, PathOf(pack), overwrite: true);
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>True when nothing is left.</summary>
    public bool Clear()
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>The 128 bits that name a file's content.</summary>
    public static string HashOf(string file)
    {
        using FileStream stream = File.OpenRead(file);
        return Convert.ToHexStringLower(SHA256.HashData(stream).AsSpan(0, 16));
    }

    private static string FlatNameOf(PackRecord pack) => pack.FileName.Replace('/', '.');

    private static void Unpack(string file)
    {
        string unpacked = file + ".unpacked";
        using (ZipArchive from = ZipFile.OpenRead(file))
        using (ZipArchive to = ZipFile.Open(unpacked, ZipArchiveMode.Create))
        {
            foreach (ZipArchiveEntry entry in from.Entries)
            {
                using Stream source = entry.Open();
                using Stream target = to.CreateEntry(entry.FullName, CompressionLevel.NoCompression).Open();
                source.CopyTo(target);
            }
        }
        File.Move(unpacked, file, overwrite: true);
    }
}
