using System.IO.Compression;

namespace Rendmark.PackBuilder;

/// <summary>Writes packs whose bytes depend on nothing but their content: no times, no order of the disk.</summary>
public static class PackWriter
{
    private static readonly DateTimeOffset AnyTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    // Packing these once more would only cost time.
    private static readonly HashSet<string> Packed = new(StringComparer.OrdinalIgnoreCase) { ".png", ".jpg", ".webp", ".ogg", ".mp4", ".webm" };

    public static void Write(string file, IEnumerable<(string AssetPath, byte[] Bytes)> entries)
    {
        using ZipArchive archive = ZipFile.Open(file, ZipArchiveMode.Create);
        foreach ((string path, byte[] bytes) in entries.OrderBy(entry => entry.AssetPath, StringComparer.Ordinal))
        {
            CompressionLevel level = Packed.Contains(Path.GetExtension(path)) ? CompressionLevel.NoCompression : CompressionLevel.Optimal;
            ZipArchiveEntry entry = archive.CreateEntry(path, level);
            entry.LastWriteTime = AnyTime;
            using Stream stream = entry.Open();
            stream.Write(bytes);
        }
    }
}
