namespace Rendmark.Game.Tests.Trees;

/// <summary>The services that trees need, with a message box that only listens, and players who answer it.</summary>
public sealed class StoryStage : IDisposable
{
    public StoryStage()
    {
        LevelLoader.CurrentScene = Scene.Game;
        SceneObject root = Stage.Create("root");
        root.Add<UndoController>().IsListening = true;
        root.Add<GameData>().SetData(new SerializedGame("Campaign_1"), isLoading: false);
        root.Add<PersistentGameObject>();
        UIGame hub = root.Add<UIGame>();
        hub.MessageDialog = Viewer = root.Add<ListeningViewer>();
        hub.EnemyMenu = root.Add<UIEnemyMenu>();
    }

    public Headless Engine { get; } = new();

    public ListeningViewer Viewer { get; }

    public ProcessingStack Stack => PersistentGameObject.Instance.ProcessStack;

    public SerializedGame Game => GameData.Current!;

    public MessageController Messages => PersistentGameObject.Instance.Messages;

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

    public void Dispose()
    {
        LevelLoader.CurrentScene = Scene.Start;
        Engine.Dispose();
    }

    private void Submit(bool isBack, int data)
    {
        Messages.SubmitMessageFinish(isBack, data, 3 * Headless.Frame);
        Engine.Step(5);
    }
}
