/*
 * Writes a file source as a zip archive and skips the work when the pack on disk is up to date.
 * Write compares a SHA-256 fingerprint of all paths and contents with the one kept in the old
 * archive's comment, and only if they differ lets Fill make a new file. Archive uses the same Fill
 * in memory, without a fingerprint. Entries and fingerprint both follow the order of source.Paths,
 * so that order must be stable.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Rendmark.PackBuilder;

/// <summary>Writes packs whose bytes depend on nothing but their content: no times, no order of the disk.</summary>
public static class PackWriter
{
    private static readonly DateTimeOffset AnyTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    // Packing these once more would only cost time.
    private static readonly HashSet<string> Packed = new(StringComparer.OrdinalIgnoreCase) { ".png",
        ".jpg", ".webp", ".ogg", ".mp4", ".webm", ".bytes" };

    /// <summary>Writes a pack, unless the file holds the same already.</summary>
    public static bool Write(string file, IFileSource source)
    {
        string fingerprint = FingerprintOf(source);
        if (ReadFingerprint(file) == fingerprint) return false;

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string unfinished = file + ".part";
        // A run that was broken off may have left this file, and ZipFile.Open refuses to create
        // one that exists.
        File.Delete(unfinished);
        using (ZipArchive archive = ZipFile.Open(unfinished, ZipArchiveMode.Create)) Fill(archive, source, fingerprint);
        // The old pack is replaced only once the archive is closed and complete, so a failure
        // while filling leaves it untouched.
        File.Move(unfinished, file, overwrite: true);
        return true;
    }

    /// <summary>An archive inside a pack.</summary>
    public static byte[] Archive(IFileSource source)
    {
        using var bytes = new MemoryStream();
        // Disposing the archive writes its central directory, so that must happen before the bytes
        // are taken.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true)) Fill(archive, source, "");
        return bytes.ToArray();
    }

    private static void Fill(ZipArchive archive, IFileSource source, string fingerprint)
    {
        archive.Comment = fingerprint;
        foreach (string path in source.Paths)
        {
            byte[] bytes = source.Read(path);
            CompressionLevel level = Packed.Contains(Path.GetExtension(path)) ? CompressionLevel.NoCompression : CompressionLevel.Optimal;
            ZipArchiveEntry entry = archive.CreateEntry(path, level);
            // The time must be set before the entry is opened; afterwards the archive would refuse
            // it.
            entry.LastWriteTime = AnyTime;
            using Stream stream = entry.Open();
            stream.Write(bytes);
        }
    }

    private static string FingerprintOf(IFileSource source)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string path in source.Paths)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(path));
            hash.AppendData(SHA256.HashData(source.Read(path)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private static string? ReadFingerprint(string file)
    {
        try
        {
            using ZipArchive archive = ZipFile.OpenRead(file);
            return archive.Comment;
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            // A missing or damaged pack equals no fingerprint, so Write makes it anew.
            return null;
        }
    }
}
