using System.IO.Compression;

namespace Rendmark.Engine.Assets;

/// <summary>
/// A pack on disk: a plain zip archive whose entries are named by their asset paths. Nobody has to close
/// it: assets may read on from it, and the file is let go with the last of them.
/// </summary>
public sealed class PackFile : IFileSource, IDisposable
{
    private readonly Dictionary<string, ZipArchiveEntry> _entries;
    private readonly ZipArchive _archive;
    private readonly Lock _gate = new();

    /// <summary>Hears of each file that is unpacked, on any thread. Benchmarks count with it.</summary>
    internal static event Action<PackFile, string>? Reading;

    /// <summary>A file that is no whole archive throws an <see cref="InvalidDataException"/>.</summary>
    public PackFile(string file)
    {
        // Sharing everything lets the cache be cleared under a running program.
        var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            _archive = new ZipArchive(stream);
            Paths = _archive.Entries.Select(entry => entry.FullName).ToArray();
            _entries = _archive.Entries.ToDictionary(entry => entry.FullName);
        }
        catch (Exception error)
        {
            stream.Dispose();
            throw new InvalidDataException($"{file} is damaged: {error.Message}", error);
        }
    }

    public IReadOnlyList<string> Paths { get; }

    /// <summary>Safe on any thread. A damaged entry throws an <see cref="InvalidDataException"/>.</summary>
    public byte[] Read(string path)
    {
        Reading?.Invoke(this, path);
        lock (_gate)
        {
            ZipArchiveEntry entry = _entries[path];
            var bytes = new byte[entry.Length];
            using Stream stream = entry.Open();
            stream.ReadExactly(bytes);
            return bytes;
        }
    }

    /// <summary>Lets the file go at once. Nothing can be read from it any more.</summary>
    public void Dispose() => _archive.Dispose();
}
