/*
 * Checks how saves are kept on disk: which numbered folders count as existing or free, how saves,
 * backups and logs are named, sorted and read, and how old ones are upgraded. The tests mostly lay
 * out files through Write, then ask the static methods of SaveLoadController or SaveReader what
 * they make of them. xUnit builds a new instance for each test case, so each gets its own
 * SaveStage, which also gathers the complaints that some tests compare.
 */
namespace Rendmark.Game.Tests.Saves;

public sealed class SlotTests : IDisposable
{
    private readonly SaveStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The day ends up in the file name, so a higher day makes a newer save whatever the order of
    /// writing. Day 1 gives 2025-01-01_00-00-00. Passing an empty text leaves a file of no length,
    /// which stands for a save that was cut off.
    /// </summary>
    private static string Write(int slot, int day, string text = """{"SlotGUID":"a","PartyName":"P"}""", string ext = ".sav") =>
        SaveStage.WriteFile(slot, SaveStage.Day(day), ext, text);

    [Fact]
    public void Slots_are_numbered_folders_with_whole_saves()
    {
        // Slot 0 is the debug slot, which the flag ignoreDebug leaves out below.
        foreach (int slot in new[] { 0, 1, 3, 12 }) Write(slot, 1);
        // Slots 2 and 4 and the folder 7b must not be listed: one has an empty save, one a backup
        // alone, and the last is no number.
        Write(2, 1, "");
        Write(4, 1, ext: ".backup");
        Files.Write(Path.Combine(SaveLoadController.GetSaveDirectoryParent(), "7b", "a.sav"), "{}");
        Assert.Equal([1, 3, 12], SaveLoadController.GetExistingIndexes(ignoreDebug: true));
        Assert.Equal([0, 1, 3, 12], SaveLoadController.GetExistingIndexes(ignoreDebug: false));
        Assert.Contains(_stage.Complaints, text => text.StartsWith("Empty save file '") && text.EndsWith("' found at index '2'."));
        // The search begins at 1, which is taken. Slot 2 holds nothing but an empty save, so it
        // counts as free.
        Assert.Equal(2, SaveLoadController.GetFirstFreeIndex());
    }

    /// <summary>
    /// The goal is the first line of the objective. The raw string keeps the backslash and the n,
    /// so the line break arises when the JSON is read. A null objective and a missing one both give
    /// an empty goal, not null.
    /// </summary>
    [Theory]
    [InlineData("""{"CurrentObjective":"See the keeper.\nWater 2 of 10"}""", "See the keeper.")]
    [InlineData("""{"CurrentObjective":null}""", "")]
    [InlineData("{}", "")]
    public void Two_copies_of_a_campaign_can_be_told_apart_by_their_goals(string objective, string expected)
    {
        string save = """{"GameSceneData":{"GameState":{"CurrentObjectiveData":""" + objective + "}}}";
        Assert.Equal(expected, SaveReader.ReadWithProgress(System.Text.Encoding.UTF8.GetBytes(save))?.Goal);
    }

    /// <summary>
    /// Existing and free are not opposites. An empty newest save makes slot 1 count as not
    /// existing, yet the whole save of day 1 keeps its number from being given away. After the
    /// upgrade the slot exists again.
    /// </summary>
    [Fact]
    public void A_new_campaign_never_moves_in_with_an_old_one()
    {
        Write(1, 1);
        Write(1, 2, "");
        Assert.False(SaveLoadController.SaveDataExists(1));
        Assert.Equal(2, SaveLoadController.GetFirstFreeIndex());

        SaveLoadController.UpgradeAllSaveFiles();
        Assert.True(SaveLoadController.SaveDataExists(1));

        // The backup occupies slot 2, so the campaign of slot 1 has to move on to 3. Slot 2 stays
        // unlisted because a backup alone doesn't make a slot exist.
        Write(2, 1, ext: ".backup");
        SaveLoadController.ReassignSaveSlot(1);
        Assert.Equal([3], SaveLoadController.GetExistingIndexes(false));
    }

    /// <summary>
    /// A leftover note blocks the number even when it is empty, unlike an empty save. Otherwise a
    /// new campaign in slot 1 would take over the note of the deleted one.
    /// </summary>
    [Theory]
    [InlineData("owner.txt", "somebody\n")]
    [InlineData("home.txt", "")]
    public void A_new_campaign_inherits_no_account_from_a_slot_that_was_not_wholly_deleted(string note, string text)
    {
        Files.Write(Path.Combine(SaveLoadController.GetSaveDirectory(1), note), text);
        Assert.Equal(2, SaveLoadController.GetFirstFreeIndex());
    }

    /// <summary>
    /// Slot 1 is taken by a backup with content, whereas the empty backup in slot 2 holds nothing
    /// worth keeping and leaves the number free.
    /// </summary>
    [Fact]
    public void A_backup_alone_keeps_its_number_taken()
    {
        Write(1, 1, ext: ".backup");
        Write(2, 1, "", ext: ".backup");
        Assert.Equal(2, SaveLoadController.GetFirstFreeIndex());
    }

    [Fact]
    public void Files_are_named_after_the_time_of_the_save()
    {
        var time = new DateTime(2025, 2, 3, 14, 5, 9);
        string path = SaveLoadController.GetFilepath(2, time, ".sav");
        Assert.Equal(_stage.Campaign.Engine.PathOf("SavedGames/2/2025-02-03_14-05-09.sav"), path);
        // Names are exact to the second, so 8 milliseconds more still give the log the same name
        // as its save. That shared name is what pairs the two.
        Assert.Equal(Path.ChangeExtension(path, ".qlog"), SaveLoadController.GetLogFilePath(2, time.AddMilliseconds(8).Ticks));

        Write(2, 1);
        Write(2, 3);
        // The days are written as 1, 3, 2, so the order of writing can't pass for the right one. A
        // name without a time goes last, although sorting the names backwards would put notes.sav
        // first.
        File.Copy(Write(2, 2), Path.Combine(Path.GetDirectoryName(path)!, "notes.sav"));
        Assert.Equal(["2025-01-03_00-00-00.sav", "2025-01-02_00-00-00.sav", "2025-01-01_00-00-00.sav", "notes.sav"],
            SaveLoadController.GetSortedSaveFiles(2, logFile: false)!.Select(file => file.Name));
        // Null, not an empty list, is the answer both for a slot without logs and for a slot that
        // isn't there.
        Assert.Null(SaveLoadController.GetSortedSaveFiles(2, logFile: true));
        Assert.Null(SaveLoadController.GetAllSaveFilePaths(3, logFile: false));
    }

    /// <summary>
    /// A damaged save costs its own entry and a complaint, but the others stay listed, newest
    /// first. The backup shares its day with the damaged save and is reported through a call of its
    /// own.
    /// </summary>
    [Fact]
    public void Headers_come_without_the_damaged_ones()
    {
        string oldest = Write(1, 1, """{"PartyName":"First","Timestamp":5}""");
        string damaged = Write(1, 2, """{"PartyName":"Sec""");
        string newest = Write(1, 3, """{"PartyName":"Third","GameSceneData":{"GameState":{"Gold":3}}}""");
        string backup = Write(1, 2, """{"PartyName":"Backup"}""", ".backup");

        // The direct and the asynchronous way must give the same list.
        foreach (List<SerializedSaveDataInfo>? infos in new[] { SaveLoadController.GetSaveIndexInfo(1),
            _stage.Finish(SaveLoadController.GetSaveIndexInfoAsync(1)) })
            Assert.Equal([("Third", 1, newest), ("First", 1, oldest)], infos!.Select(info => (info.PartyName, info.Index, info.FileName)));
        Assert.Contains($"File at path {damaged} doesn't exist or is not in json format!", _stage.Complaints);
        Assert.Equal(3, _stage.Finish(SaveLoadController.GetSaveIndexDataAsync(1))![0].GameSceneData!.GameState!.Gold);
        Assert.Equal(backup, _stage.Finish(SaveLoadController.GetSaveIndexBackupInfoAsync(1))!.FileName);
        // Unlike the entries of the list, the single most recent info comes with an empty file
        // name.
        Assert.Equal(("Third", ""), (SaveLoadController.GetMostRecentSaveInfo(1)!.PartyName,
            SaveLoadController.GetMostRecentSaveInfo(1)!.FileName));
        Assert.True(SaveLoadController.GetSaveFileWithTimestamp(1, 5, out string? found));
        Assert.Equal(oldest, found);

        // Now the newest save is damaged. The overview of slots then leaves out slot 1 instead of
        // falling back on day 3.
        Write(1, 4, "{");
        Assert.Empty(SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: true));
        Assert.Null(_stage.Finish(SaveLoadController.GetSaveIndexInfoAsync(2)));
    }

    /// <summary>
    /// A missing file gives null without a complaint, since another thread or program may delete it
    /// between listing and reading. Damaged content, in contrast, is complained about.
    /// </summary>
    [Fact]
    public void A_save_that_goes_while_the_slot_is_read_counts_as_none()
    {
        string path = Write(1, 1);
        File.Delete(path);
        Assert.Null(SaveReader.Read<SerializedSaveDataInfo>(path));
        Assert.Empty(_stage.Complaints);
    }

    /// <summary>
    /// The checksums come as saves, logs, backups, whatever the order of writing. The search by
    /// checksum returns a bare file name, not a path, and null if nothing matches.
    /// </summary>
    [Fact]
    public void Files_are_found_by_their_checksum()
    {
        string backup = Write(1, 1, "backup", ".backup"), log = Write(1, 1, "log", ".qlog"), save = Write(1, 1, "save");
        string[] files = [save, log, backup];
        Assert.Equal(files.Select(CloudSaveTools.GetFileChecksum), SaveLoadController.GetAllFileChecksumsInSlot(1));
        Assert.Equal(Path.GetFileName(backup), SaveLoadController.GetFileNameWithChecksumInSlot(1, CloudSaveTools.GetFileChecksum(backup)));
        Assert.Null(SaveLoadController.GetFileNameWithChecksumInSlot(1, "none"));
    }

    /// <summary>
    /// Files without a GUID get one that they share within the slot, while a GUID already present
    /// is kept. The log receives a first line made of that GUID and the timestamp of the save of
    /// the same name, here 5, in front of its old text.
    /// </summary>
    [Fact]
    public void Saves_of_the_first_versions_get_a_common_guid()
    {
        string older = Write(1, 1, """{"Timestamp":5,"GameSceneData":{"GameState":{"Gold":3}}}"""), newer = Write(1, 2, "{}");
        string known = Write(1, 3, """{"SlotGUID":"known"}"""), backup = Write(1, 3, "{}", ".backup");
        string log = Write(1, 1, "STORY_QUEST_1\r\n1|A|0\r\n", ".qlog");
        SaveLoadController.UpgradeAllSaveFiles();

        string guid = SaveLoadController.GetSaveFileGUID(older)!;
        Assert.Equal(32, guid.Length);
        Assert.Equal([guid, "known", guid], new[] { newer, known, backup }.Select(SaveLoadController.GetSaveFileGUID));
        Assert.Equal($"{guid}|5|STORY_QUEST_1\r\n1|A|0\r\n", File.ReadAllText(log));
        Assert.Equal(3, IOUtility.ReadJsonFromFile<SerializedSaveData>(older)!.GameSceneData!.GameState!.Gold);

        // A second upgrade must change no byte, or each start would alter the checksums.
        List<string> checksums = SaveLoadController.GetAllFileChecksumsInSlot(1);
        SaveLoadController.UpgradeAllSaveFiles();
        Assert.Equal(checksums, SaveLoadController.GetAllFileChecksumsInSlot(1));
    }

    [LinuxFact]
    public void The_program_starts_although_a_save_cant_be_brought_up_to_date()
    {
        string old = Write(1, 1, "{}"), other = Write(2, 1, "{}");
        // Writing to /dev/full fails as if the disk were full. The link stands where the new copy
        // of this save is written, so the upgrade of slot 1 fails while the old file stays whole
        // and slot 2 is still upgraded.
        File.CreateSymbolicLink(old + ".new", "/dev/full");
        SaveLoadController.UpgradeAllSaveFiles();
        Assert.Equal("{}", File.ReadAllText(old));
        Assert.NotNull(SaveLoadController.GetSaveFileGUID(other));
    }

    [Fact]
    public void Logs_with_an_old_name_get_a_new_one_wherever_the_folder_is()
    {
        string data = Folders.Data;
        // The player keeps the game in a folder that is named like a log.
        Folders.Data = _stage.Campaign.Engine.PathOf("2024-05-01-10-20-30");
        Files.Write(Path.Combine(SaveLoadController.GetSaveDirectory(1), "2024-05-01-10-20-30.qlog"), "old");
        Files.Write(Path.Combine(SaveLoadController.GetSaveDirectory(1), "2024-05-01-10-20-30.sav"), "old");
        // Just the file name of the log may change. Replacing the pattern in the whole path would
        // point to a folder that doesn't exist, and the save with the same old name is left alone.
        SaveLoadController.RenameMisnamedLogFiles();
        Assert.Equal(["2024-05-01-10-20-30.sav", "2024-05-01_10-20-30.qlog"], SaveStage.FilesIn(1));
        Folders.Data = data;
    }

    /// <summary>
    /// Two routines started before either has finished still end in one new slot, number 2, which
    /// also becomes the current one. Its party is named after its GUID.
    /// </summary>
    [Fact]
    public void Developers_can_make_an_empty_slot()
    {
        Write(1, 1);
        _stage.Saver.Start(_stage.Saver.CreateEmptySlotRoutine());
        _stage.Saver.Start(_stage.Saver.CreateEmptySlotRoutine());
        _stage.FinishSaving();
        SerializedSaveData save = SaveLoadController.GetMostRecentSaveData(2)!;
        Assert.Equal((0, save.SlotGUID, 2), (save.SceneType, save.GameSceneData!.GameState!.PartyName, GameData.Instance.CurrentSaveIndex));
        Assert.NotNull(save.StorySlot);
        Assert.Equal([1, 2], SaveLoadController.GetExistingIndexes(false));
    }
}
