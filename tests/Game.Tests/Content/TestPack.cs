/*
 * Writes the given texts as entries of a zip archive in a temporary file and opens that file as a
 * pack; Dispose deletes the file.
 */
using System.IO.Compression;
using System.Text;
using Rendmark.Engine.Notation;

namespace Rendmark.Game.Tests.Content;

/// <summary>A content pack made of texts, by their paths in it.</summary>
public sealed class TestPack : IDisposable
{
    private readonly string _file = Path.GetTempFileName();

    static TestPack() => ContentTypes.Register(typeof(ModelBase).Assembly);

    public TestPack(params (string Path, string Text)[] files)
    {
        // The archive must be closed before PackFile opens the file, because closing writes the
        // zip directory.
        using (var archive = new ZipArchive(File.Create(_file), ZipArchiveMode.Create))
            foreach ((string path, string text) in files)
                using (Stream entry = archive.CreateEntry(path).Open()) entry.Write(Encoding.UTF8.GetBytes(text));
        Pack = new Pack("test", new PackFile(_file));
    }

    public Pack Pack { get; }

    public void Dispose() => File.Delete(_file);
}
