using Orvik.Core;
using Orvik.Qelm;
using Orvik.Qelm.Titlescene;
using Rendmark.Engine.Notation;
using Rendmark.Look;

namespace Rendmark.Benchmarks.Play;

/// <summary>The whole game in a window of 1280 x 720, from the shipped packs and an empty data folder, led by code.</summary>
public static class LiveGame
{
    private const int PartySize = 4;

    /// <summary>Those that are written, in the order of the campaign.</summary>
    public static IEnumerable<QuestModel> Quests =>
        UserCollectionManager.GetQuests(ownedOnly: false).Where(quest => quest.SceneAssetPath != "");

    /// <summary>Shows the title, with every box in the collection.</summary>
    public static void Open()
    {
        Log.Written += entry =>
        {
            if (entry.Severity != LogSeverity.Log) Console.Error.WriteLine($"{entry.Severity}: {entry.Text}");
        };
        ContentTypes.Register(typeof(ModelBase).Assembly);
        HouseStyle.Register();
        Application.Start();
        if (!Window.Open("Benchmark", 1280, 720)) throw new InvalidOperationException("There is no screen.");
        Display.Quality = Display.UsualQuality;
        BuiltIn.LoadScene("Start");
        RunUntil(() => TitlesceneController.IsInitialized && !LevelLoader.Instance.IsLoading);
        foreach (ProductModel product in UserCollectionManager.GetProducts(ownedOnly: false))
        {
            UserCollectionManager.SetIsOwned(product, true);
            UserCollectionManager.AddProductContent(product, isOwned: true);
        }
    }

    public static void EnterQuest(QuestModel quest)
    {
        BeginQuest(quest);
        RunUntil(() => !LevelLoader.Instance.IsLoading);
    }

    public static void BeginQuest(QuestModel quest)
    {
        var game = new SerializedGame(quest.Act.AsCampaignId()!);
        game.Initialize();
        foreach (SerializedPlayer player in game.AllPlayers.Take(PartySize)) game.AddActivePlayer(player.HeroId, game.ActivePlayerCount);
        LevelLoader.Instance.LoadLevel(quest, game, displayGameFact: false, isReload: false);
    }

    public static void EnterMap()
    {
        LevelLoader.Instance.LoadWorldMap(
            GameData.Game, displayGameFact: false, isReload: false, fromLoadGame: true, endGameTempLoad: false);
        RunUntil(() => !LevelLoader.Instance.IsLoading);
    }

    /// <summary>Shows all that the present quest ever puts on its board, without a message before it.</summary>
    public static void ShowWholeBoard()
    {
        GameEncounter board = GameController.Instance.CurrentEncounter!;
        GameController.Instance.EndEncounter();
        UIGame.Instance.StoryMessageDialog.Hide(tween: false);
        GameSceneController.Instance.CameraBlur.Enabled = false;
        foreach (GameVisibility thing in board.Object.FindAllBelow<GameVisibility>(includeInactive: true))
            thing.SetVisibility(true, animate: false);
    }

    /// <summary>Runs the game at its own pace.</summary>
    public static void Run(float seconds)
    {
        float end = Clock.RealNow + seconds;
        RunUntil(() => Clock.RealNow >= end);
    }

    private static void RunUntil(Func<bool> condition)
    {
        while (!condition())
        {
            Window.RunFrame();
            FramePace.WaitForNextFrame();
        }
    }
}
