/*
 * Gives tests a pack cache in a temporary folder and fills it with zip files made from texts. Add
 * writes a pack, describes it in a record and hands it to the cache; MakeLibrary builds a library
 * over the collected records. Dispose deletes the folder and the cache in it.
 */
using System.IO.Compression;
using Rendmark.Engine.Assets;

namespace Rendmark.Engine.Tests.Assets;

/// <summary>A folder with small packs in a cache, gone after the test.</summary>
public sealed class PackFolder : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("packs").FullName;
    private readonly List<PackRecord> _records = [];

    public PackFolder() => Cache = new PackCache(Path.Combine(_folder, "cache"));

    public PackCache Cache { get; }

    public PackLibrary MakeLibrary() => new(new PackManifest(1, _records), Cache);

    /// <summary>Puts a pack with these texts into the cache.</summary>
    public PackRecord Add(string name, Dictionary<string, string> files, params string[] dependencies)
    {
        string file = Path.Combine(_folder, Path.GetRandomFileName());
        // The block ends before length and hash are taken, because a zip file gets its directory
        // only when the archive is disposed.
        using (ZipArchive archive = ZipFile.Open(file, ZipArchiveMode.Create))
        {
            foreach ((string path, string text) in files)
            {
                // Closed in each turn of the loop, as an archive being created allows just one
                // open entry at a time.
                using var writer = new StreamWriter(archive.CreateEntry(path).Open());
                writer.Write(text);
            }
        }
        var record = new PackRecord(
            name, name + ".pack", new FileInfo(file).Length, PackCache.HashOf(file), [.. files.Keys], dependencies);
        // Store looks for the file under its unfinished path and checks it against the record, so
        // the move has to come first.
        File.Move(file, Cache.UnfinishedPathOf(record));
        Cache.Store(record);
        _records.Add(record);
        return record;
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
