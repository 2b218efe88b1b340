/*
 * Scripts that run inside the real program put a campaign through its mishaps, while the tests
 * themselves only start that program with RealGame.Play and wait for it. An assertion that fails
 * in a script therefore reaches the test as an exit code other than zero. The steps of Play build
 * on each other: a campaign is begun and saved, and each later step reads the newest save of the
 * same slot and leaves the program at the title for the next one.
 */
using System.Collections;
using System.Diagnostics;
using Rendmark.Game.Tests.Saves;

namespace Rendmark.Game.Tests.Play;

/// <summary>The real program, with all that can cost a campaign: a second copy, a full disk, damaged saves.</summary>
[Trait("Category", "Slow")]
public sealed class MishapTests : IDisposable
{
    /// <summary>
    /// The campaign that Play begins has to be saved in this slot, because the lookups below search
    /// no other.
    /// </summary>
    private const int Slot = DataConstants.FIRST_SAVE_INDEX;

    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-mishap").FullName;

    private static SaveLoadController Saves => SaveLoadController.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LinuxFact]
    public void No_play_is_lost_and_the_players_hear_what_happened() => RealGame.Play(Play, _folder);

    /// <summary>The program saves as it ends, and one that is killed can't: it would end with the number of the signal.</summary>
    [LinuxFact]
    public void A_system_that_shuts_down_ends_the_program_as_its_window_does() => RealGame.Play(ShutDown, _folder);

    public static IEnumerator ShutDown()
    {
        // Every shell knows this word by itself, while a bare Debian has no program of that name.
        using Process kill = Process.Start("sh", ["-c", $"kill {Environment.ProcessId}"]);
        // Waiting for IsQuitting keeps the script alive until the signal has been taken up.
        // RealGame's watcher then doesn't exit with 3, and a program killed outright would fail
        // the test by its exit code.
        yield return Hand.WaitUntil(() => Application.IsQuitting, "the end of the program");
    }

    public static IEnumerator Play()
    {
        yield return JourneyTests.BeginCampaign();
        StartSecondCopy();
        yield return Road.FollowUntil(() => SaveLoadController.CanSave, "the heroes' turn");
        yield return LeaveWithFullDisk();
        yield return LoadChanged(scene => scene.SceneEntities.Add(
            Json.Read<SerializedSceneEntity>("{\"GUID\":\"GONE\",\"Name\":\"@Act_3\",\"SerializedBlackboard\":\"{}\"}")));
        yield return LoadChanged(scene => scene.GameState!.EncounterIndex = 99);
        yield return PlayWithNewestSaveDamaged();
    }

    private static void StartSecondCopy()
    {
        // The copy inherits this process's environment, and so the same data folder. ReadToEnd
        // returns only when the copy closes its error stream, so the first program's frames stand
        // still until then.
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Rendmark.dll"), "--picture", "/dev/null"])
        {
            RedirectStandardError = true,
        };
        using Process second = Process.Start(start)!;
        Assert.StartsWith("Rendmark is running already.", second.StandardError.ReadToEnd());
    }

    private static IEnumerator LeaveWithFullDisk()
    {
        // 77 marks the state that must survive. The first attempt fails and has to say so, the
        // disk works again once the using block ends, and the second attempt must bring 77 into
        // the newest save.
        GameData.Game.Gold = 77;
        using (FailingDisk.Always())
        {
            yield return JourneyTests.SaveAndLeave();
            yield return Hand.WaitFor(OrvikLocalization.Get("UI_SAVE_FAILED"));
        }
        yield return JourneyTests.SaveAndLeave();
        yield return Hand.WaitUntil(() => LevelLoader.Instance.IsLoading, "the way to the title");
        yield return Road.FollowUntil(() => JourneyTests.IsAtTitle, "the title");
        Assert.Equal(77, SaveLoadController.GetMostRecentSaveData(Slot)!.GameSceneData!.GameState!.Gold);
    }

    /// <summary>A save that lacks something vital must not pass for loaded.</summary>
    private static IEnumerator LoadChanged(Action<SerializedGameScene> change)
    {
        // The change is made to the object in memory and handed straight to LoadGame; nothing here
        // writes it back to the save's file.
        SerializedSaveData save = SaveLoadController.GetMostRecentSaveData(Slot)!;
        change(save.GameSceneData!);
        Saves.LoadGame(save, Slot, syncProducts: false);
        yield return Road.FollowUntil(() => !Saves.IsLoading, "the end of the load");
        Assert.True(Saves.ErrorOccurred);
        yield return Hand.WaitUntil(() => JourneyTests.IsAtTitle, "the title");
        yield return Hand.WaitFor(OrvikLocalization.Get("UI_LOAD_FAILED"));
    }

    private static IEnumerator PlayWithNewestSaveDamaged()
    {
        // The name is read before the file is cut off in the middle of a string. Clicking it later
        // works only if the menu still lists the campaign with its newest save unreadable.
        string party = SaveLoadController.GetMostRecentSaveInfo(Slot)!.PartyName;
        SaveLoadController.GetMostRecentSaveFilePath(Slot, out string? newest);
        File.WriteAllText(newest!, "{ \"PartyName\": \"Half a sa");
        yield return Hand.Click("Load Campaign");
        yield return Hand.Click(party);
        yield return Hand.Click("Play");
        yield return Road.FollowUntil(() => ScreenWatch.Find(OrvikLocalization.Get("UI_LOAD_OLDER")) != null, "the notice");
    }
}
