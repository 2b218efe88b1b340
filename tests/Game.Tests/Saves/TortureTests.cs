using System.Diagnostics;
using Xunit.Abstractions;

namespace Rendmark.Game.Tests.Saves;

/// <summary>
/// Kills a player's program at random moments, then cuts, empties and damages files. For a longer run:
/// TORTURE_SECONDS=3600 dotnet test tests/Game.Tests --filter TortureTests
/// </summary>
public sealed class TortureTests(ITestOutputHelper output) : IDisposable
{
    private readonly SaveStage _stage = new();

    /// <summary>By slot, the newest save that must still be there.</summary>
    private readonly Dictionary<int, int> _safe = [];

    private readonly Random _chance = Chance.For(output);

    public void Dispose() => _stage.Dispose();

    [Fact, Trait("Category", "Slow")]
    public void Every_slot_with_a_good_save_goes_on_offering_one()
    {
        string? wanted = Environment.GetEnvironmentVariable("TORTURE_SECONDS");
        TimeSpan duration = TimeSpan.FromSeconds(wanted == null ? 30 : int.Parse(wanted, CultureInfo.InvariantCulture));
        // On a slow computer it takes longer until each slot was played.
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < duration || _safe.Count < RestlessPlayer.Slots;)
        {
            PlayAndKill();
            Check("a killed program");
            foreach (int slot in _safe.Keys) Damage(slot);
            Check("damaged files");
        }
    }

    private void PlayAndKill()
    {
        using Process player = ChildProgram.Start(RestlessPlayer.Play, Folders.Data);
        string? line = player.StandardOutput.ReadLine();
        Assert.True(line != null, "The player's program ended by itself.");
        Thread.Sleep(_chance.Next(600));
        player.Kill();
        for (; line != null; line = player.StandardOutput.ReadLine())
            if (line.Split(' ') is [var slot, var number]) _safe[int.Parse(slot)] = int.Parse(number);
        player.WaitForExit();
    }

    /// <summary>Hits any files of a slot but one that holds a good save.</summary>
    private void Damage(int slot)
    {
        List<string> saves = SaveLoadController.GetAllSaveFilePaths(slot, logFile: false)!;
        string[] good = saves.Where(path => ReadNumber(path) > 0).ToArray();
        string spared = good[_chance.Next(good.Length)];
        foreach (string path in Directory.GetFiles(SaveLoadController.GetSaveDirectory(slot)))
            if (path != spared && _chance.Next(3) == 0) Damage(path);
        _safe[slot] = saves.Max(ReadNumber);
    }

    private void Damage(string path)
    {
        byte[] content = File.ReadAllBytes(path);
        switch (_chance.Next(3))
        {
            case 0:
                content = [];
                break;
            case 1:
                content = content[.._chance.Next(content.Length)];
                break;
            default:
                _chance.NextBytes(content.AsSpan(_chance.Next(content.Length)));
                break;
        }
        File.WriteAllBytes(path, content);
    }

    /// <summary>Starts as the program does, and looks at what the players would be offered.</summary>
    private void Check(string cause)
    {
        SaveLoadController.UpgradeAllSaveFiles();
        SaveLoadController.RenameMisnamedLogFiles();
        foreach ((int slot, int number) in _safe)
        {
            List<SerializedSaveDataInfo>? offered = SaveLoadController.GetSaveIndexInfo(slot);
            int newest = offered?.Max(save => ReadNumber(save.FileName)) ?? 0;
            Assert.True(newest >= number, $"After {cause}, slot {slot} offers save {newest}, but {number} was safe.");
            Assert.NotEqual(slot, SaveLoadController.GetFirstFreeIndex());
            foreach (string log in SaveLoadController.GetAllSaveFilePaths(slot, logFile: true)!) new MasterMessageCache().Load(log);
        }
    }

    private static int ReadNumber(string path) => RestlessPlayer.GetNumber(IOUtility.ReadJsonFromFile<SerializedSaveData>(path));
}
