using System.Collections.Concurrent;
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

    /// <summary>An unpacked file no longer has the hash of its name; a note with this ending holds its own.</summary>
    private const string HashNoteEnding = ".hash";

    /// <summary>Packs are opened again with every scene, but hashed only once in a run unless their file changes.</summary>
    private readonly ConcurrentDictionary<string, (DateTime Written, string Hash)> _hashes = new();

    /// <summary>When off, what is stored from then on is unpacked first: films need to be read from any place.</summary>
    public bool Compresses { get; set; } = true;

    public bool Contains(PackRecord pack) => File.Exists(PathOf(pack));

    public string PathOf(PackRecord pack) => Path.Combine(folder, $"{FlatNameOf(pack)}.{pack.Hash}");

    /// <summary>Where to put a pack on its way into the cache. What a killed program left there is overwritten.</summary>
    public string UnfinishedPathOf(PackRecord pack)
    {
        Files.MakeFolder(folder);
        return PathOf(pack) + UnfinishedEnding;
    }

    /// <summary>
    /// A file of a pack in which not a bit has changed: the cached one, or the same that came with the program. When this
    /// version can't be had, an older one has to do, since a game with yesterday's screens is better than one without.
    /// </summary>
    public string FindFile(PackRecord pack)
    {
        if (Contains(pack) && KeepIfWhole(PathOf(pack))) return PathOf(pack);
        string shipped = Path.Combine(Folders.ShippedPacks, pack.FileName);
        if (File.Exists(shipped) && HasHash(shipped, pack.Hash)) return shipped;

        string older = ListVersions(pack).OrderByDescending(File.GetLastWriteTimeUtc).FirstOrDefault(KeepIfWhole)
            ?? throw new FileNotFoundException($"Pack {pack.Name} is missing or damaged.");
        Log.Warning($"Pack {pack.Name} isn't there in its present version; an older one is used.");
        return older;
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
            if (Compresses) Files.Delete(PathOf(pack) + HashNoteEnding);
            else
            {
                Unpack(file);
                hash = HashOf(file);
                Files.Write(PathOf(pack) + HashNoteEnding, hash);
            }
            Files.Replace(file, PathOf(pack));
            _hashes[PathOf(pack)] = (File.GetLastWriteTimeUtc(PathOf(pack)), hash);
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
        catch (Exception error) when (Files.IsDiskError(error))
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

    private IEnumerable<string> ListVersions(PackRecord pack) => !Directory.Exists(folder) ? []
        : Directory.GetFiles(folder, $"{FlatNameOf(pack)}.*").Where(file => Path.GetFileNameWithoutExtension(file) == FlatNameOf(pack));

    /// <summary>A damaged file is deleted, so that the next start fetches it again.</summary>
    private bool KeepIfWhole(string file)
    {
        try
        {
            string note = file + HashNoteEnding;
            if (HasHash(file, File.Exists(note) ? File.ReadAllText(note) : Path.GetExtension(file)[1..])) return true;
            Log.Warning($"The cached pack {file} is damaged.");
            Files.Delete(file);
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            Log.Warning($"The cached pack {file} can't be used. {error.Message}");
        }
        return false;
    }

    private bool HasHash(string file, string hash)
    {
        DateTime written = File.GetLastWriteTimeUtc(file);
        if (!_hashes.TryGetValue(file, out (DateTime Written, string Hash) known) || known.Written != written)
            _hashes[file] = known = (written, HashOf(file));
        return known.Hash.Equals(hash, StringComparison.OrdinalIgnoreCase);
    }

    private static void Unpack(string file)
    {
        string unpacked = file + ".unpacked";
        using (ZipArchive from = ZipFile.OpenRead(file))
        using (var to = new ZipArchive(File.Create(unpacked), ZipArchiveMode.Create))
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
