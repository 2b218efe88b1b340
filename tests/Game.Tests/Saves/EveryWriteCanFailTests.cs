/*
 * Runs a save, a backup and a change of settings against a disk that refuses one change of a file
 * per run. FailingDisk.TryEveryChange moves the failure from the first change to the next until
 * none fails, and calls the check after each failure, when the disk works again. The checks
 * compare the notices on screen with what the files hold, then repeat the work to show that it
 * succeeds.
 */
namespace Rendmark.Game.Tests.Saves;

/// <summary>Whichever change of a file fails, the players are told, the old state is whole, and the next try works.</summary>
public sealed class EveryWriteCanFailTests : IDisposable
{
    private readonly SaveStage _stage = new();

    private static int Notices => UIGame.Instance.Find<UINotifications>().PoolNotifications.Count;

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_and_a_backup(bool isBackup)
    {
        // A full slot, so that old files have to go too.
        for (int i = 0; i < DataConstants.MAX_NUM_AUTO_SAVES; i++) _stage.Save(isBackup: isBackup);
        FailingDisk.TryEveryChange(Save, () =>
        {
            // A change can also fail once the save is in place, while old files are removed.
            // WasSaved is then true, and a line in the log takes the place of the notice.
            bool wasSaved = _stage.Saver.WasSaved;
            Assert.Equal(wasSaved ? 0 : 1, Notices);
            Assert.Equal(wasSaved, _stage.Complaints.Last().Contains("could not be tidied up"));
            // Save raises Gold before it writes. If 7 becomes 8 and the write fails, the file
            // still says 7.
            Assert.Equal(wasSaved ? _stage.Game.Gold : _stage.Game.Gold - 1, ReadGold());
            Assert.DoesNotContain(SaveStage.FilesIn(1), name => name.EndsWith(".new"));
            Save();
            Assert.Equal((true, _stage.Game.Gold), (_stage.Saver.WasSaved, ReadGold()));
        });

        void Save()
        {
            LetNoticesGo();
            _stage.Game.Gold++;
            _stage.Save(isBackup: isBackup);
        }

        int ReadGold() => (isBackup ? SaveLoadController.GetSaveIndexBackup(1) : SaveLoadController.GetMostRecentSaveData(1))!
            .GameSceneData!.GameState!.Gold;
    }

    [Fact]
    public void A_change_of_settings()
    {
        Stage.Create("watch").Add<PreferencesWatch>();
        int volume = 1;
        OrvikPlayerPrefs.SetInt("Volume", volume);
        FailingDisk.TryEveryChange(() => OrvikPlayerPrefs.SetInt("Volume", ++volume), () =>
        {
            Assert.Equal((1, volume - 1), (Notices, ReadVolume()));
            LetNoticesGo();
            OrvikPlayerPrefs.SetInt("Volume", volume);
            Assert.Equal((0, volume), (Notices, ReadVolume()));
        });

        // A new store has to read the file, so the value cannot come from memory.
        static int ReadVolume() => new PreferenceStore(Path.Combine(Folders.Data, "preferences.txt")).Get("Volume", 0);
    }

    private void LetNoticesGo()
    {
        while (Notices > 0) _stage.Campaign.Engine.Step();
    }
}
