namespace Orvik.Qelm;

/// <summary>The objective on show, with what is needed to say it in another language.</summary>
public record struct GameObjectiveData : IBeforeWriting
{
    /// <summary>The text in the language in which it was set.</summary>
    public string CurrentObjective = "";

    public bool IsFinalObjective;
    public string Key = "";
    public List<MessageArgument> Arguments = [];

    public GameObjectiveData() { }

    /// <summary>Files can't hold the variables of a tree, so their present values take their place.</summary>
    void IBeforeWriting.BeforeWriting() =>
        Arguments = Arguments.ConvertAll(argument => argument.WithPresentValue());
}
