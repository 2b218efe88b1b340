namespace Orvik.Qelm.Tasks;

/// <summary>Tells the players what to do.</summary>
public sealed class SetObjective : ActionTask, ISubParameters
{
    [Saved] private Parameter<bool> _finalObjective = new();
    [Saved, Inlined] private MessageRequest _message = new();

    public IEnumerable<Parameter> GetSubParameters() => MessageRequestUtils.GetDefaultSubParameters(_message);

    protected override void OnExecute()
    {
        string text = _message.GetResolvedMessage() ?? "";
        GameData.Game.CurrentObjectiveData = new GameObjectiveData
        {
            CurrentObjective = text,
            IsFinalObjective = _finalObjective.Value,
            Key = _message.Key ?? "",
            Arguments = _message.Arguments ?? []
        };
        UIGame.Instance.SetDirty();
        UIGame.Instance.SetObjectiveText(text, _finalObjective.Value, _message.Key, _message.Arguments);
        EndAction();
    }
}
