namespace Orvik.Core;

/// <summary>What all kinds of messages have. Each kind adds what its players can answer.</summary>
public abstract class MessageRequestBase : IMessageRequest
{
    [Saved, LocalizedPreview] private string _key = "";
    [Saved, LocalizedPreview] private string _titleKey = "";
    [Saved, Inlined] private MessageSettings _settings = new();
    [Saved, Parts] private List<MessageArgument>? _arguments;

    protected MessageRequestBase(string key = "", List<MessageArgument>? arguments = null, bool showContinue = true)
    {
        _key = key;
        _arguments = arguments;
        _settings.ShowContinue = showContinue;
    }

    public string Key
    {
        get => _key;
        set => _key = value;
    }

    public string TitleKey
    {
        get => _titleKey;
        set => _titleKey = value;
    }

    public List<MessageArgument>? Arguments
    {
        get => _arguments;
        set => _arguments = value;
    }

    public MessageSettings Settings
    {
        get => _settings;
        set => _settings = value;
    }

    public IDialogueActor? Actor { get; set; }

    public object? Source { get; set; }

    public Action? CallbackUndo { get; set; }

    /// <summary>The text as the players read it. Each call draws anew where an argument stands for one of many keys.</summary>
    public string? GetResolvedMessage() => MessageRequestUtils.ResolveTerm(Key, Arguments, colorArguments: false, chooseRandomKeys: true);
}
