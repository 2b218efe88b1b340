/*
 * Starts the game on a headless engine and gives tests the moves of a developer: opening the
 * launcher, choosing from lists, setting variables and launching. The constructor returns once the
 * title screen is ready for clicks. Game time passes as the engine is stepped, so the helpers step
 * it until a condition holds. Much of the state is static and outlives the desk, which is why
 * Dispose resets it; use one desk at a time.
 */
using System.Collections;
using Orvik.Qelm.Developer;
using Rendmark.Engine.Notation;

namespace Rendmark.Game.Tests.Play.Developer;

/// <summary>The whole game without a window, on its title screen, owning every product.</summary>
public sealed class DeveloperDesk : IDisposable
{
    public DeveloperDesk(bool isDeveloper = true)
    {
        // Set before the start scene loads, so the title is built for the right kind of user.
        DeveloperMode.IsOn = isDeveloper;
        Player = new TestPlayer(Engine);
        ContentTypes.Register(typeof(ModelBase).Assembly);
        Rendmark.Look.HouseStyle.Register();
        // Turned off before the title appears, so that no reminder gets in the way of the clicks.
        foreach (string reminder in (string[])["PREF_COMPANION_REMINDER", "PREF_CONTENT_UPDATE", "PREF_ZORVATH_NET_REMINDER"])
            OrvikPlayerPrefs.SetBool(reminder, false);
        BuiltIn.LoadScene("Start");
        AwaitTitle();
        Screen.Resize(1280, 720);
        foreach (ProductModel product in UserCollectionManager.GetProducts(ownedOnly: false))
        {
            UserCollectionManager.SetIsOwned(product, true);
            UserCollectionManager.AddProductContent(product, isOwned: true);
        }
        UITitleAnimationController.Instance.SkipAnimation();
        Player.WaitFor("Quit");
        Engine.Step(60);
    }

    /// <summary>
    /// Initialised before the constructor's body runs, which needs it to make the player.
    /// </summary>
    public Headless Engine { get; } = new();

    public TestPlayer Player { get; }

    /// <summary>
    /// Looked up at each use, so it still finds the launcher after the title has been loaded again.
    /// </summary>
    public static DebugEncounterSelect Launcher => UIGame.Instance.Find<DebugEncounterSelect>();

    public void AwaitTitle() =>
        Engine.StepUntil(() => LevelLoader.IsInitialized && LevelLoader.CurrentScene == Scene.Titlescene
            && !LevelLoader.Instance.IsLoading);

    public void Run(IEnumerator routine)
    {
        Routine running = RoutineRunner.Start(routine);
        Engine.StepUntil(() => !running.IsRunning);
    }

    /// <summary>Opens a list and presses its first line that contains the text.</summary>
    public void Choose(DropDown list, string text)
    {
        // A line equal to the text wins over an earlier one that merely contains it. Without any
        // match, First throws.
        string line = list.Lines.Contains(text) ? text : list.Lines.First(line => line.Contains(text));
        Player.Click(list.Object);
        Player.Click(Stage.FindObject("Menu")!.FindAllBelow<Button>().First(row => row.Object.Name == line).Object);
        Assert.Equal(line, list.Caption);
    }

    /// <summary>The row of a variable, as in "ActI Tide".</summary>
    public DebugActBBVariableItem Variable(string name)
    {
        // The row is looked up again after one more step, so the caller gets the one that stands
        // then.
        Engine.StepUntil(() => Stage.FindAll<DebugActBBVariableItem>().Any(row => row.Object.Name == name));
        Engine.Step();
        return Stage.FindAll<DebugActBBVariableItem>().First(row => row.Object.Name == name);
    }

    public void Type(TextField field, string text)
    {
        Player.Click(field.Object);
        // Selects what the field holds, so that typing replaces it instead of adding to it.
        Player.Press(Key.A, Key.Control);
        Player.Type(text);
    }

    public void OpenLauncher(string questId, params string[] heroes)
    {
        Player.Click("Start a quest");
        // The brackets keep ids apart: "(STORY_QUEST_1)" is not part of "(STORY_QUEST_10)", while
        // the bare id would be.
        Choose(Launcher.DebugQuestDropdown, $"({questId})");
        // Heroes fill the rows from the top, so there can be no more of them than rows.
        foreach ((int row, string hero) in heroes.Index()) Choose(Launcher.Party.PlayerSetups[row].DropdownHero, hero);
    }

    public void Launch()
    {
        Player.Click(Launcher.Object.FindAllBelow<Button>().First(button => button.Object.Name == "Start").Object);
        PassLoadingScreen();
    }

    /// <summary>Waits until everything is there, and leaves the screen for it.</summary>
    public void PassLoadingScreen()
    {
        // The button counts once the screen waits for input; after it, both the level and the save
        // have to finish loading.
        Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput);
        new Playthroughs.TablePlayer(Engine).Press(UIGame.Instance.LoadingScreen.ButtonLoadingContinue.Object);
        Engine.StepUntil(() => !LevelLoader.Instance.IsLoading && !SaveLoadController.Instance.IsLoading);
        Engine.Step(60);
    }

    /// <summary>Presses the switch beside a text.</summary>
    public void Switch(string text) => Player.Click(ScreenWatch.Find(text)!.FindBelow<Toggle>()!.Object);

    /// <summary>Draws the screen into build/gallery, for people to look at.</summary>
    public void Draw(string name)
    {
        Engine.Step(30);
        string folder = Directory.CreateDirectory(Path.Combine(Repository.Root, "build", "gallery")).FullName;
        Screenshot.Save(Path.Combine(folder, $"developer-{name}.png"), 1280, 720);
    }

    public void Dispose()
    {
        // The engine goes first, then the static state that the next test would otherwise inherit.
        Engine.Dispose();
        GameEntity.ClearAll();
        EnemyTierCostModel.Instance = null;
        DeveloperMode.IsOn = Settings.SkipIntroSequences = false;
    }
}
