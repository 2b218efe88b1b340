/*
 * Records what the message system loads into the viewer instead of drawing it. A message arrives
 * through LoadMessage, followed by its options, charm and settings, and tests read the result from
 * the properties.
 */
namespace Rendmark.Game.Tests.Trees;

/// <summary>Stands in for the message box and remembers what it was told to show.</summary>
public sealed class ListeningViewer : UIMessageViewer
{
    /// <summary>Every text that was shown, in order.</summary>
    public List<string?> Shown { get; } = [];

    /// <summary>
    /// Null before the first message, and also when the latest text itself was null.
    /// </summary>
    public string? Text => Shown.Count > 0 ? Shown[^1] : null;

    public string?[] Options { get; private set; } = [];

    public bool[] OpenOptions { get; private set; } = [];

    public MessageTypes Type { get; private set; }

    public int Charm { get; private set; }

    public MessageSettings? Settings { get; private set; }

    public override void LoadMessage(string? text)
    {
        // Each text starts with no options and a charm of -1, so both must be loaded after it.
        // OpenOptions is not reset and keeps the values of the last LoadOptions.
        Shown.Add(text);
        (Options, Charm) = ([], -1);
    }

    public override void LoadTitle(string? text) { }

    public override void LoadPortrait(Texture? sprite) { }

    public override void LoadVirtueNames(string[] names) { }

    public override void LoadOptions(string?[] texts, bool[] enabled, bool hideIneligible, MessageTypes type) =>
        (Options, OpenOptions) = ([.. texts], [.. enabled]);

    public override void ShowLuckyCharm(int value) => Charm = value;

    public override void LoadSettings(MessageSettings settings) => Settings = settings;

    public override void Show(MessageTypes type, bool tween) => Type = type;

    protected override void OnCreated()
    {
        // Supplies the child objects that the base class expects; some of them share one object.
        MiniTabParent = FactionTabParent = new SceneObject("illustrations");
        ParentChallengeControls = ParentLuckyCharm = new SceneObject("number");
        TextMessage = LayoutRect.Create("text").Object.Add<Label>();
        ButtonContinue = LayoutRect.Create("continue").Object.Add<Button>();
    }
}
