using System.Collections.Concurrent;
using System.IO.Compression;
using Microsoft.Win32.SafeHandles;

namespace Rendmark.Engine.Assets;

/// <summary>
/// A pack on disk: a plain zip archive whose entries are named by their asset paths. Nobody has to close
/// it: assets may read on from it, and the file is let go with the last of them.
/// </summary>
public sealed class PackFile : IFileSource, IDisposable
{
    private readonly SafeFileHandle _file;

    // One for each thread that reads at the same time.
    private readonly ConcurrentBag<ZipArchive> _idle = [];

    /// <summary>Hears of each file that is unpacked, on any thread. Benchmarks count with it.</summary>
    internal static event Action<PackFile, string>? Reading;

    /// <summary>A file that is no whole archive throws an <see cref="InvalidDataException"/>.</summary>
    public PackFile(string file)
    {
        // Sharing everything lets the cache be cleared under a running program.
        _file = File.OpenHandle(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            ZipArchive archive = Open();
            Paths = archive.Entries.Select(entry => entry.FullName).ToArray();
            _idle.Add(archive);
        }
        catch (Exception error)
        {
            _file.Dispose();
            throw new InvalidDataException($"{file} is damaged: {error.Message}", error);
        }
    }

    public IReadOnlyList<string> Paths { get; }

    /// <summary>Safe on any thread. A damaged entry throws an <see cref="InvalidDataException"/>.</summary>
    public byte[] Read(string path)
    {
        Reading?.Invoke(this, path);
        return Read(path, int.MaxValue);
    }

    public byte[] ReadStart(string path, int length) => Read(path, length);

    /// <summary>Lets the file go at once. Nothing can be read from it any more.</summary>
    public void Dispose() => _file.Dispose();

    private byte[] Read(string path, int most)
    {
        if (!_idle.TryTake(out ZipArchive? archive)) archive = Open();
        ZipArchiveEntry entry = archive.GetEntry(path) ?? throw new FileNotFoundException($"The pack has no file {path}.");
        var bytes = new byte[Math.Min(entry.Length, most)];
        using (Stream stream = entry.Open()) stream.ReadExactly(bytes);
        _idle.Add(archive);
        return bytes;
    }

    private ZipArchive Open() => new(new FileView(_file));
}
