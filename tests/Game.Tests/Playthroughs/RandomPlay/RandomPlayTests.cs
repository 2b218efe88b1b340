using Xunit.Abstractions;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>For more than these few seeds: RANDOM_SEEDS=1-100 dotnet test tests/Game.Tests -c Release --filter RandomPlayTests</summary>
public sealed class RandomPlayTests(ITestOutputHelper output)
{
    private const int Actions = 400;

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
        using var game = new ShippedQuest(DataConstants.ACT_1_QUEST_ONE_ID, heroCount: 2 + seed % 3);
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
                $"Seed {seed}: {player.TriedCount} things pressed, {witness.UndoCount} steps back, {witness.LoadCount} loads.");
            output.WriteLine(player.LastActions);
        }
    }

    /// <summary>Chance alone would seldom get far, so seeds take turns: the opening, the first round, the road home, the city.</summary>
    private static void GoToStart(ShippedQuest game, int seed)
    {
        int station = seed % 4;
        if (station > 0) game.Table.Settle();
        if (station < 2) return;
        var map = new ShippedMap(game, isWon: seed % 8 < 4);
        if (station == 3) map.GoHome();
    }
}
