/*
 * Checks what happens between the end of a save and the deletion of the surplus autosave, which
 * SlotTidying does in the background. The constructor brings about that moment: it fills slot 1,
 * saves once more and lets HoldDeletion block the deletion until _mayDelete is set. Each test then
 * looks at the slot, saves again or quits, and sets the event itself.
 */
namespace Rendmark.Game.Tests.Saves;

/// <summary>What can happen while the disk still deletes what a save has driven out.</summary>
public sealed class SlotTidyingTests : IDisposable
{
    /// <summary>
    /// Limits the wait, so a test that never sets the event can't block the deleting thread for
    /// good.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly SaveStage _stage = new();
    private readonly ManualResetEventSlim _mayDelete = new();

    public SlotTidyingTests()
    {
        LevelLoader.CurrentScene = Scene.City;
        // Fills the slot to its limit, so the next save drives out one file.
        for (int day = 1; day <= DataConstants.MAX_NUM_AUTO_SAVES; day++) SaveStage.WriteFile(1, SaveStage.Day(day), ".sav", "{}");
        Files.Changing += HoldDeletion;
        _stage.Saver.SaveGame(1, isBackup: false);
        _stage.FinishSaving();
        Assert.True(_stage.Saver.WasSaved && !SlotTidying.Last.IsCompleted);
    }

    public void Dispose()
    {
        // The held deletion is let go first. The event is disposed of last, after the handler that
        // waits on it is detached.
        _mayDelete.Set();
        _stage.Dispose();
        Files.Changing -= HoldDeletion;
        _mayDelete.Dispose();
    }

    [Fact]
    public void Who_looks_into_the_slot_waits_until_it_is_tidy()
    {
        Task<List<SerializedSaveDataInfo>?> reading = Task.Run(() => SaveLoadController.GetSaveIndexInfo(1));
        Thread.Sleep(100);
        Assert.False(reading.IsCompleted);
        _mayDelete.Set();
        Assert.Equal(DataConstants.MAX_NUM_AUTO_SAVES, _stage.Finish(reading)!.Count);
    }

    [Fact]
    public void The_next_save_holds_up_no_frame_and_follows_the_first()
    {
        _stage.Game.Gold = 7;
        // This save has to queue behind the held deletion, but the engine can still step its
        // frames meanwhile.
        _stage.Saver.SaveGame(1, isBackup: false);
        _stage.Campaign.Engine.Step(10);
        Assert.True(_stage.Saver.IsSaving && !SlotTidying.Last.IsCompleted);
        _mayDelete.Set();
        _stage.FinishSaving();
        Assert.Equal(7, SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!.GameState!.Gold);
        Assert.Equal(DataConstants.MAX_NUM_AUTO_SAVES, SaveStage.FilesIn(1).Length);
    }

    [Fact]
    public void Closing_the_window_leaves_a_tidy_slot()
    {
        // Quitting waits for the deletion on this very thread, so the event must be set from
        // another one.
        using var later = new Timer(_ => _mayDelete.Set(), null, 100, Timeout.Infinite);
        Application.Quit();
        Assert.Equal(DataConstants.MAX_NUM_AUTO_SAVES, Directory.GetFiles(SaveLoadController.LocateSlot(1)).Length);
    }

    /// <summary>Only a save that is there already can be about to go.</summary>
    private void HoldDeletion(string path)
    {
        if (path.EndsWith(".sav", StringComparison.Ordinal) && File.Exists(path)) _mayDelete.Wait(Patience);
    }
}
