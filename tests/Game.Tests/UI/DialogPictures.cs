using Rendmark.Game.Tests.Look;

namespace Rendmark.Game.Tests.UI;

/// <summary>Draws the dialogs into build/gallery as players see them, in three windows.</summary>
[Trait("Category", "Slow")]
public sealed class DialogPictures : IDisposable
{
    private const string Told = "Odo sits with his boots on, watching the clock. His tea has a skin on it. On a nail above him hangs <b>half a hazel stick</b>.\n\n"
        + "“Not six yet,” he says, without turning round. “Is there somebody to take over?”";

    private readonly Headless _engine = new();
    private readonly UIGame _hub;

    public DialogPictures()
    {
        GameRoot.Create();
        Stage.Find<UndoController>()!.Object.Add<GameData>();
        _hub = ShippedHub.Create();
        ShippedHub.ImportTerms();
        ComponentsSheet.Build();
        Screenshot.Save(_engine.PathOf("behind.png"), 1920, 1080);
        Settings.SkipAnimations = false;
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Message()
    {
        Show(new MessageRequest(Told) { TitleKey = "Odo Marrable" });
        Save("message-continue");
    }

    [Fact]
    public void Choices()
    {
        Show(new MultipleChoiceMessageRequest(Told) { TitleKey = "Odo Marrable", Choices = [new("“You’re relieved, Mr Marrable.”"), new("Break the stick."), new("Take the stick, whole.")] });
        Save("message-choices");
    }

    [Fact]
    public void Options()
    {
        _hub.SettingsDialog.Show();
        Save("options");
    }

    [Fact]
    public void Difficulty()
    {
        _hub.DifficultySelectDialog.Show();
        _hub.DifficultySelectDialog.HighlightCurrentDifficulty(DifficultySetting.Standard);
        Save("difficulty");
    }

    private void Show(IMessageRequest request) => PersistentGameObject.Instance.Messages.DisplayMessage(request, _hub.MessageDialog);

    private void Save(string name)
    {
        _engine.Step(60);
        string folder = Path.Combine(Repository.Root, "build", "gallery");
        Directory.CreateDirectory(folder);
        foreach ((int width, int height) in new[] { (1920, 1080), (1280, 720), (900, 1600) })
            Screenshot.Save(Path.Combine(folder, $"{name}-{width}.png"), width, height);
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity == LogSeverity.Error);
    }
}
