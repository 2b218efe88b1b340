/*
 * Kills a child program at random moments while it rewrites a page and a preferences file, then
 * reads both back and expects whole contents. The rounds share one folder, so each child starts on
 * what the last one left. A second test checks a plain overwrite through Files.Write.
 */
using System.Diagnostics;
using Xunit.Abstractions;
using Rendmark.Engine.Storage;

namespace Rendmark.Engine.Tests.Storage;

public sealed class SafeWritingTests(ITestOutputHelper output) : IDisposable
{
    private const int Kills = 25;

    private readonly Headless _engine = new();

    private readonly string _folder = Folders.Data;

    public void Dispose() => _engine.Dispose();

    [Fact, Trait("Category", "Slow")]
    public void A_program_killed_at_any_moment_leaves_whole_files()
    {
        Random random = Chance.For(output);
        int lastRound = -1;
        for (int kill = 0; kill < Kills; kill++)
        {
            using Process writer = ChildProgram.Start(nameof(Scribbler), _folder);
            // A child counts its rounds from 0 again, so waiting for a value other than the last
            // one seen proves that this child has saved. HasExited ends the wait if the child
            // stops by itself.
            while (new PreferenceStore(Scribbler.PreferencesIn(_folder)).Get("round", -1) == lastRound && !writer.HasExited)
                Thread.Sleep(2);
            Thread.Sleep(random.Next(40));
            writer.Kill();
            writer.WaitForExit();

            string page = File.ReadAllText(Scribbler.PageIn(_folder));
            var preferences = new PreferenceStore(Scribbler.PreferencesIn(_folder));
            lastRound = preferences.Get("round", -1);
            Assert.Equal(new string(page[0], Scribbler.Length), page);
            // Round and letters are saved together and must match: round 27 gives 27 % 26 = 1, so
            // 'b'.
            Assert.Equal(new string((char)('a' + lastRound % 26), Scribbler.Length), preferences.Get("letters", ""));
            Assert.Empty(Directory.GetFiles(_folder, "*.damaged*"));
        }
    }

    [Fact]
    public void A_new_content_replaces_a_longer_one_and_makes_its_folders()
    {
        string path = Path.Combine(_folder, "a", "b", "note.txt");
        Files.Write(path, "a long first text");
        Files.Write(path, "short");
        Assert.Equal("short"u8.ToArray(), File.ReadAllBytes(path));
        // A single entry shows that no helper file stays beside the note.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }
}
