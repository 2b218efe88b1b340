using Xunit.Abstractions;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// Each quest has four seeds, so 108 see the whole campaign:
/// RANDOM_SEEDS=1-108 dotnet test tests/Game.Tests -c Release --filter RandomPlayTests
/// </summary>
public sealed class RandomPlayTests(ITestOutputHelper output)
{
    private const int Actions = 400, Stations = 4;

    public static TheoryData<int> Seeds
    {
        get
        {
            int[] range = Array.ConvertAll((Environment.GetEnvironmentVariable("RANDOM_SEEDS") ?? "1-4").Split('-'), int.Parse);
            return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_that_can_be_pressed_breaks_the_game(int seed)
    {
        Action<string> browser = Browser.Show;
        Browser.Show = _ => { };
        string quest = QuestTable.Rows.ElementAt((seed - 1) / Stations % QuestTable.Rows.Count).Key;
        using var game = new ShippedQuest(quest, heroCount: 2 + seed % 3);
        Witness witness = PersistentGameObject.Instance.Object.Add<Witness>();
        var player = new RandomPlayer(game.Engine, seed);
        try
        {
            GoToStart(game, seed);
            for (int i = 0; i < Actions; i++)
            {
                player.Act();
                // A quest gets its terms behind the loading screen.
                if (!LevelLoader.Instance.IsLoading) TablePlayer.LookForRawKeys();
                if (game.Engine.Errors.Concat(witness.Objections).FirstOrDefault() is { } fault) ScreenWatch.Fail(fault);
            }
        }
        finally
        {
            Browser.Show = browser;
            output.WriteLine(
                $"Seed {seed}, {quest}: {player.TriedCount} things pressed, {witness.UndoCount} steps back, {witness.LoadCount} loads.");
            output.WriteLine(player.LastActions);
        }
    }

    /// <summary>Chance alone would seldom get far, so seeds take turns: the opening, the first round, the road home, the city.</summary>
    private static void GoToStart(ShippedQuest game, int seed)
    {
        int station = seed % Stations;
        if (station > 0) game.Table.Settle();
        // From an act's last quest the road leads to the credits.
        if (station < 2 || GameData.Game.QuestId is "STORY_QUEST_14" or "ACT2_QUEST_11") return;
        var map = new ShippedMap(game, isWon: seed % 8 < 4);
        if (station == 3) map.GoHome();
    }
}
