/*
 * Checks that preferences survive in their file, through saving, quitting and damage. A test
 * writes with one PreferenceStore and reads with a new one on the same path, so the answer comes
 * from the disk and not from memory. The headless engine supplies the folder and collects the log
 * entries.
 */
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Storage;

namespace Rendmark.Engine.Tests.Storage;

public sealed class PreferenceTests : IDisposable
{
    private readonly Headless _engine = new();

    private string FilePath => _engine.PathOf("preferences.txt");

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("  {\"packs\":[\r\n\t1]}\\n \\u ")]
    [InlineData("\0\u0001\u001f\u007f\u0085\u2028\ufeff")]
    [InlineData("дом 龍 🐉")]
    [InlineData("\ud800 half, \udc00\ud800 turned round")]
    public void Texts_come_back_unit_by_unit(string text)
    {
        var store = new PreferenceStore(FilePath);
        // Uses the text in the key as well as in the value. The file keeps its entries in lines
        // with tabs between the parts, so such characters must come back from both places.
        store.Set(text + "key", text);
        Assert.True(store.Save());
        Assert.Equal(text, new PreferenceStore(FilePath).Get(text + "key", "none"));
        Assert.Empty(_engine.Entries);
    }

    [Fact]
    public void What_was_deleted_is_gone_after_the_program_ends()
    {
        PreferenceStore.Instance.Set("manifest", "old");
        PreferenceStore.Instance.Save();
        PreferenceStore.Instance.Delete("manifest");
        // The deletion was not saved, so the end of the program has to write it.
        Application.Quit();
        Assert.False(new PreferenceStore(FilePath).Has("manifest"));
    }

    [Fact]
    public void Values_outlive_the_program_once_saved()
    {
        var store = new PreferenceStore(FilePath);
        store.Set("whole", int.MinValue);
        store.Set("part", 0.1f);
        store.Set("gone", 1);
        store.Save();
        store.Delete("gone");
        store.Save();
        // Not saved, so the later store must still see int.MinValue.
        store.Set("whole", 5);

        var later = new PreferenceStore(FilePath);
        Assert.Equal((int.MinValue, 0.1f, false), (later.Get("whole", 0), later.Get("part", 0f), later.Has("gone")));
        // The value is stored as an int; asked for as text, it gives the fallback.
        Assert.Equal("none", later.Get("whole", "none"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
    }

    [Fact]
    public void Damage_costs_only_its_lines_and_the_old_file_is_kept()
    {
        // Lines hold key, type and value. Here "bad" has no number, one line is just zero bytes,
        // "torn" ends in half a UTF-8 character, and "cut" lacks its line end: 12 could be the
        // start of a longer number, so it is refused.
        byte[] damaged = [.. "good\tint\t1\nbad\tint\tx\n\0\0\0\ntorn\ttext\t"u8, 0xC3, .. "\nfine\ttext\tyes\ncut\tint\t12"u8];
        File.WriteAllBytes(FilePath, damaged);

        var store = new PreferenceStore(FilePath);
        store.Save();

        var later = new PreferenceStore(FilePath);
        Assert.Equal((1, "yes"), (later.Get("good", 0), later.Get("fine", "")));
        Assert.False(later.Has("bad") || later.Has("torn") || later.Has("cut"));
        // The copy matches the damaged file byte for byte, and all the bad lines together cost a
        // single warning.
        Assert.Equal(damaged, File.ReadAllBytes(FilePath + ".damaged1"));
        Assert.Equal(LogSeverity.Warning, Assert.Single(_engine.Entries).Severity);
    }
}
