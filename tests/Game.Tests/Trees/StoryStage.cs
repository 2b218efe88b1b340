using Rendmark.Game.Tests.UI;

namespace Rendmark.Game.Tests.Trees;

/// <summary>The services that trees need, with a message box that only listens, and players who answer it.</summary>
public sealed class StoryStage : IDisposable
{
    private readonly StoryMessageController _story;
    private int _readCount;

    /// <param name="isOnScreen">Shows everything in the real dialogs, for a <see cref="TestPlayer"/>.</param>
    public StoryStage(bool isOnScreen = false)
    {
        LevelLoader.CurrentScene = Scene.Game;
        SceneObject root = GameRoot.Create();
        UndoController.Instance.IsListening = true;
        _story = PersistentGameObject.Instance.StoryMessages;
        var game = new SerializedGame("Campaign_1") { AllPlayers = [new SerializedPlayer(new HeroModel(), -1)] };
        root.Add<GameData>().SetData(game, isLoading: false);
        var dice = new Dice();
        Stack.ProcessScheduled += () => UndoController.Enrol(dice);
        UIGame hub = ShippedHub.Create();
        Viewer = Stage.Create("viewer").Add<ListeningViewer>();
        StoryDialog = AddStoryDialog();
        StoryDialog.Shown = Viewer.Shown;
        if (isOnScreen) return;
        hub.Substitute<UIMessageViewer>(Viewer);
        hub.Substitute<UIStoryMessageDialog>(StoryDialog);
    }

    public Headless Engine { get; } = new();

    public ListeningViewer Viewer { get; }

    public ListeningStoryDialog StoryDialog { get; }

    /// <summary>Every text of both dialogs, in order.</summary>
    public List<string?> Shown => Viewer.Shown;

    public ProcessingStack Stack => PersistentGameObject.Instance.ProcessStack;

    public SerializedGame Game => GameData.Current!;

    public MessageController Messages => PersistentGameObject.Instance.Messages;

    /// <summary>These heroes are the campaign's, and all of them go along.</summary>
    public void Gather(HeroModel[] heroes)
    {
        Game.AllPlayers = heroes.Select((hero, place) => new SerializedPlayer(hero, place)).ToArray();
        Game.ActivePlayers.AddRange(Game.AllPlayers);
    }

    /// <summary>Puts a tree on an object of its own, as a scene does.</summary>
    public DialogueTreeController AddTree(string name, params List<DTNode> steps)
    {
        DialogueTreeController controller = Stage.Create(name).Add<DialogueTreeController>();
        controller.Tree = new DialogueTree(steps) { Name = name };
        return controller;
    }

    public DialogueTreeController Play(string name, params List<DTNode> steps)
    {
        DialogueTreeController controller = AddTree(name, steps);
        Stack.Schedule(controller, controller, startRunning: true);
        return controller;
    }

    /// <summary>Answers the message on screen. The dialog takes a few frames to hide.</summary>
    public void Answer(int data = 0) => Submit(isBack: false, data);

    public void Back() => Submit(isBack: true, -1);

    /// <summary>A board with a camera that looks along z from its middle.</summary>
    public InputController AddBoard()
    {
        SceneObject board = Stage.Create("board");
        board.Add<Camera>();
        InputController input = board.Add<InputController>();
        input.InputCamera = board.Add<GameCamera>();
        GameSceneController controller = board.Add<GameSceneController>();
        (controller.InputSystem, controller.CameraEncounter, controller.CameraBlur) = (input, input.InputCamera, board.Add<CameraBlur>());
        return input;
    }

    /// <summary>Presses the board where the players see this place.</summary>
    public void Touch(Vector3 place)
    {
        InputController input = GameSceneController.Instance.InputSystem;
        Vector3 at = input.InputCamera!.Get<Camera>()!.ToScreen(place);
        input.ClickHandler!(new Vector2(at.X, at.Y), true);
    }

    public void Dispose()
    {
        LevelLoader.CurrentScene = Scene.Start;
        Engine.Dispose();
    }

    /// <summary>What the players read now. The story dialog loads its pictures before it shows a text.</summary>
    public string? ReadText()
    {
        Engine.StepUntil(() => !_story.IsShowingMessage || Shown.Count != _readCount);
        return Shown[^1];
    }

    private static ListeningStoryDialog AddStoryDialog()
    {
        SceneObject screen = LayoutRect.Create("story").Object;
        screen.Add<Canvas>();
        screen.IsSwitchedOn = false;
        ListeningStoryDialog dialog = screen.Add<ListeningStoryDialog>();
        dialog.IsModal = false;
        return dialog;
    }

    private void Submit(bool isBack, int data)
    {
        ReadText();
        _readCount = Shown.Count;
        if (_story.IsShowingMessage) _story.SubmitMessageFinish(isBack, data, 3 * Headless.Frame);
        else Messages.SubmitMessageFinish(isBack, data, 3 * Headless.Frame);
        Engine.Step(5);
    }
}
