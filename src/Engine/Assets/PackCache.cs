using System.IO.Compression;
using System.Security.Cryptography;

namespace Rendmark.Engine.Assets;

/// <summary>
/// The packs on this computer that were downloaded or came with the program. Each is kept under its file name and
/// its hash, so a new version never touches one that is in use.
/// </summary>
public sealed class PackCache(string folder)
{
    /// <summary>When off, what is stored from then on is unpacked first: films need to be read from any place.</summary>
    public bool Compresses { get; set; } = true;

    public bool Contains(PackRecord pack) => File.Exists(PathOf(pack));

    public string PathOf(PackRecord pack) => Path.Combine(folder, pack.FileName.Replace('/', '.') + "." + pack.Hash);

    /// <summary>A name of its own for a file on its way into the cache.</summary>
    public string MakeTemporaryPath()
    {
        Directory.CreateDirectory(folder);
        return Path.Combine(folder, Path.GetRandomFileName() + ".part");
    }

    /// <summary>
    /// Takes a complete file over. One that isn't what the manifest promised is deleted and throws an
    /// <see cref="InvalidDataException"/>.
    /// </summary>
    public void Store(PackRecord pack, string file)
    {
        try
        {
            string hash = HashOf(file);
            if (!hash.Equals(pack.Hash, StringComparison.OrdinalIgnoreCase))
                throw new InvalidDataException($"The file of pack {pack.Name} is damaged: it has {new FileInfo(file).Length} of {pack.FileSize} bytes.");
            if (!Compresses) Unpack(file);
            File.Move(file, PathOf(pack), overwrite: true);
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>Drops a pack that turned out to be damaged, so that it is fetched again.</summary>
    public void Remove(PackRecord pack) => File.Delete(PathOf(pack));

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
