/*
 * Exercises reading, writing, moving and copying files through IOUtility, the helpers that judge
 * and group cloud saves, and the stored preferences. PathOf of the Headless engine turns a short
 * name into a full path, and Entries collects what the tested code logs. xUnit builds a new
 * instance, and with it a new engine, for each case, so an assertion on Entries counts the
 * messages of that case alone.
 */
namespace Rendmark.Game.Tests.Tools;

public sealed class FileTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    private sealed class Note
    {
        public string Text = "";
    }

    [Fact]
    public async Task A_missing_file_is_an_error_and_a_damaged_one_reads_as_none()
    {
        string path = _engine.PathOf("slot/1.sav");
        Assert.Equal($"{path} not found.", Assert.Throws<FileNotFoundException>(() => IOUtility.ReadJsonFromFile<Note>(path)).Message);
        // The call stands outside the assertion, so a missing file has to fail the returned task.
        // An exception thrown by the call itself would end the test here.
        Task<Note?> reading = IOUtility.ReadJsonFromFileAsync<Note>(path);
        Assert.Equal($"{path} not found.", (await Assert.ThrowsAsync<FileNotFoundException>(() => reading)).Message);
        // A missing file throws and logs nothing, whereas the cut-off JSON below gives null and
        // one logged error.
        Assert.Empty(_engine.Entries);

        IOUtility.WriteToFile("{\"Text\":", path, append: false);
        Assert.Null(IOUtility.ReadJsonFromFile<Note>(path));
        Assert.Equal(LogSeverity.Error, Assert.Single(_engine.Entries).Severity);
    }

    [Fact]
    public void A_record_is_read_while_the_game_goes_on_and_arrives_on_its_thread()
    {
        string path = _engine.PathOf("1.sav");
        // The longer text is written first: if append: false did not replace the file, the remains
        // of both records would make the JSON unreadable or give the wrong text.
        IOUtility.WriteJsonToFile(new Note { Text = "long ago" }, path, prettyPrint: true, append: false);
        IOUtility.WriteJsonToFile(new Note { Text = "now" }, path, prettyPrint: true, append: false);
        bool isOnMainThread = false;
        Note? note = null;

        async Task Read()
        {
            note = await IOUtility.ReadJsonFromFileAsync<Note>(path);
            isOnMainThread = MainThread.IsCurrent;
        }
        Task reading = Read();
        // Frames are stepped until the task ends, because the code after the await has to arrive
        // on the game's thread, which a blocking wait would hold up.
        _engine.StepUntil(() => reading.IsCompleted);
        Assert.Equal(("now", true), (note?.Text, isOnMainThread));
    }

    [Fact]
    public void Guarded_operations_leave_files_alone_when_one_is_missing()
    {
        string a = _engine.PathOf("a.sav"), b = _engine.PathOf("b.sav");
        IOUtility.WriteToFile("a", a, append: false);
        IOUtility.WriteToFile("b", b, append: true);
        // This file lies one folder deeper, so its absence from the list below shows that GetFiles
        // stays in the folder it is given.
        IOUtility.WriteToFile("c", _engine.PathOf("deep/c.sav"), append: false);

        // Each of these four calls has an empty or missing path and must return without throwing
        // or touching a.sav and b.sav.
        IOUtility.RenameFile(a, "");
        IOUtility.RenameFile(_engine.PathOf("none"), b);
        IOUtility.CopyFile("", b);
        IOUtility.DeleteFile("");
        Assert.Equal(["a.sav", "b.sav"], IOUtility.GetFiles(Folders.Data, "*.sav").Select(file => file.Name).Order());
        // Renaming onto an existing file throws, while copying replaces it: b held "b" and reads
        // "a" afterwards.
        Assert.ThrowsAny<IOException>(() => IOUtility.RenameFile(a, b));
        IOUtility.CopyFile(a, b);
        Assert.Equal("a", IOUtility.ReadAllFromFile(b));
        Assert.Equal("filepath", Assert.Throws<ArgumentException>(() => IOUtility.WriteToFile("a", "", false)).ParamName);
    }

    /// <summary>
    /// The NUL characters must stand next to each other: three in a row satisfy 3 but not 4, and
    /// the separated ones of the last case do not make 2.
    /// </summary>
    [Theory]
    [InlineData("\0\0\0text", 3, true)]
    [InlineData("\0\0\0text", 4, false)]
    [InlineData("a\0b\0c", 2, false)]
    public void Texts_with_NUL_characters_are_damaged(string text, int inARow, bool isDamaged)
    {
        string path = _engine.PathOf("log");
        File.WriteAllText(path, text);
        Assert.Equal(isDamaged, CloudSaveTools.IsFileBinary(path, inARow));
        // Behind 5000 plain characters even the first case passes as text, so the search ends
        // before it gets that far.
        File.WriteAllText(path, new string('x', 5000) + text);
        Assert.False(CloudSaveTools.IsFileBinary(path, inARow));
    }

    [Fact]
    public void Files_of_the_cloud_are_noted_under_their_slots()
    {
        var slots = new List<CloudSlotData>();
        CloudSaveTools.AddCloudSlotData(slots, "guid", "2024-05-01_18-30-00.sav", "sum1", -2);
        CloudSaveTools.AddCloudSlotData(slots, "guid", "a/2024-05-01_18-30-00.qlog", "sum2", -2);
        // The first two names hold the same time and share one slot, whatever their folder or
        // extension. This one has a space for the underscore, so it adds neither slot nor file and
        // causes the single log entry.
        CloudSaveTools.AddCloudSlotData(slots, "guid", "2024-05-01 18-30-00.sav", "sum3", 4);

        CloudSlotData slot = Assert.Single(slots);
        Assert.Equal(-1, slot.LocalSlotIndex);
        Assert.All(slot.FilesData, file => Assert.Equal(new DateTime(2024, 5, 1, 18, 30, 0), file.LastTimeSaved));
        Assert.Equal(2, slot.FilesData.Count);
        Assert.Single(_engine.Entries);
    }

    /// <summary>
    /// Repeats count: "a b b" and "a a b" hold the same values in different numbers and are not
    /// equal.
    /// </summary>
    [Theory]
    [InlineData("a b a", "a a b", true)]
    [InlineData("a b b", "a a b", false)]
    [InlineData("a", "a a", false)]
    public void Lists_of_checksums_compare_without_order(string a, string b, bool areEqual) =>
        Assert.Equal(areEqual, CloudSaveTools.EqualsIgnoringOrder(a.Split(' '), b.Split(' ')));

    [Fact]
    public void Preferences_refuse_an_empty_key_and_know_truth_from_other_numbers()
    {
        Assert.Equal((0, false), (OrvikPlayerPrefs.GetInt("", 5), OrvikPlayerPrefs.SetBool(null, true)));
        Assert.All(_engine.Entries, entry => Assert.Equal("Key cannot be null/empty", entry.Text));
        OrvikPlayerPrefs.SetBool("yes", true);
        OrvikPlayerPrefs.SetInt("many", 2);
        // True is stored as 1. The 2 under "many" is not 1 and reads as false despite the default
        // of true, which serves only keys without a value, such as "new".
        Assert.Equal((1, false, true), (OrvikPlayerPrefs.GetInt("yes", 0), OrvikPlayerPrefs.GetBool("many", true),
            OrvikPlayerPrefs.GetBool("new", true)));
        // A second store on the same file finds the value, so it has reached the disk without a
        // separate call to save.
        Assert.Equal(1, new PreferenceStore(_engine.PathOf("preferences.txt")).Get("yes", 0));
    }
}
