namespace Orvik.Core;

/// <summary>A question with up to five answers. With the keys of two virtues, it asks which of them a hero follows.</summary>
public sealed class MultipleChoiceMessageRequest : MessageRequestBase
{
    [Saved] private string _virtueOneKey = "";
    [Saved] private string _virtueTwoKey = "";
    [Parts] public List<MessageChoice> Choices = [];

    /// <summary>Leaves out the answers that can't be given, in place of showing them grey.</summary>
    public bool OmitsClosedChoices;

    /// <summary>It goes to each hero in turn, and what one has answered is as good as new for the next.</summary>
    public bool IsForEachHero;

    /// <summary>Hears the number of the chosen answer.</summary>
    public Action<int>? CallbackChoice;

    public MultipleChoiceMessageRequest() : this("") { }

    public MultipleChoiceMessageRequest(string key, List<MessageArgument>? arguments = null)
        : base(key, arguments, showContinue: false) { }

    public string VirtueOneKey
    {
        get => _virtueOneKey;
        set => _virtueOneKey = value;
    }

    public string VirtueTwoKey
    {
        get => _virtueTwoKey;
        set => _virtueTwoKey = value;
    }
}
