/*
 * Gives the tests of saving a campaign with a board, a camera and a SaveLoadController, and a way
 * to the files of its slots. Save starts a save and steps the engine until it is done; tests that
 * act in the middle call SaveGame on Saver themselves and then FinishSaving. WriteFile and Day
 * fill a slot with earlier saves.
 */
using System.Diagnostics;
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.Saves;

/// <summary>A campaign in a quest that can be saved, and slots with files of earlier saves.</summary>
public sealed class SaveStage : IDisposable
{
    private readonly TestCampaign _campaign = new();

    public SaveStage()
    {
        SceneObject board = Stage.Create("board");
        Board = board.Add<GameSceneController>();
        Board.CameraEncounter = board.Add<GameCamera>();
        Saver = Stage.Create("saver").Add<SaveLoadController>();
        GameData.Instance.CurrentSaveIndex = 1;
    }

    public SaveLoadController Saver { get; }

    public GameSceneController Board { get; }

    public SerializedGame Game => _campaign.Game;

    public TestCampaign Campaign => _campaign;

    public IEnumerable<string> Complaints => _campaign.Complaints;

    public static DateTime Day(int day, int second = 0) => new(2025, 1, day, 0, 0, second);

    /// <summary>The names of a slot's files, the oldest first.</summary>
    public static string[] FilesIn(int slot) =>
        Directory.GetFiles(SaveLoadController.GetSaveDirectory(slot)).Select(path => Path.GetFileName(path)!)
            .Order(StringComparer.Ordinal).ToArray();

    /// <summary>
    /// The time goes into the name, by which the files of a slot are ordered. A test thus decides
    /// the age of a file, whenever it writes it.
    /// </summary>
    public static string WriteFile(int slot, DateTime time, string ext, string text)
    {
        string path = SaveLoadController.GetFilepath(slot, time, ext);
        Files.Write(path, text);
        return path;
    }

    /// <summary>Saves the current game and waits for the disk.</summary>
    public void Save(int slot = 1, bool isBackup = false)
    {
        Saver.SaveGame(slot, isBackup);
        FinishSaving();
        // The removal of old files is waited for separately, so that tests can count what is left.
        SlotTidying.Wait();
    }

    public void FinishSaving() => StepWhile(() => Saver.IsSaving);

    public T Finish<T>(Task<T> task)
    {
        // Reading Result early would block the thread that has to step the engine.
        StepWhile(() => !task.IsCompleted);
        return task.Result;
    }

    public void StepWhile(Func<bool> isBusy) => _campaign.Engine.StepUntil(() => !isBusy());

    public void Dispose() => _campaign.Dispose();
}
