namespace Orvik.Core;

/// <summary>Asks a question. Each answer has a way on of its own.</summary>
public class MultipleChoiceMessageNode : PlayerMessageNode, ISubTasks
{
    [Saved, Inlined] private protected MultipleChoiceMessageRequest _message = new();

    public MultipleChoiceMessageNode() { }

    public MultipleChoiceMessageNode(string key, params List<MessageChoice> choices) =>
        (_message.Key, _message.Choices) = (key, choices);

    public override int MaxOutConnections => _message.Choices.Count;

    /// <summary>How many answers an author can write.</summary>
    public virtual int MaxChoiceCount => MessageController.MAX_NUM_CHOICES;

    /// <summary>Whether an author can take answers away.</summary>
    public virtual bool CanDeleteChoices => true;

    protected override IReadOnlyList<Outcome> Outcomes => _message.Choices;

    protected sealed override IMessageRequest Request => _message;

    public IEnumerable<TreeTask> GetSubTasks() => _message.Choices.Select(choice => choice.Condition).OfType<TreeTask>();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (OutConnections.Count == 0) return Error("There are no connections to the MultipleChoiceMessage Node!");
        Prepare();
        if (_message.IsForEachHero) ForgetAnswers();
        _message.CallbackChoice = IfWaiting(OnChoice);
        _message.Settings.ShowContinue = false;
        foreach (MessageChoice choice in _message.Choices) choice.ConditionMet = choice.Condition?.Check() ?? true;
        Display();
        return NodeStatus.Running;
    }

    protected override void OnReset() => ForgetAnswers();

    protected virtual void OnChoice(int index)
    {
        AcceptAnswer();
        // Below 0 the players have skipped the question. An answer that only leads to another question has told nothing.
        if (index >= 0) _message.Choices[index].WasChosen = FindWay(index) is not MultipleChoiceMessageNode;
        Continue(index);
    }

    private void ForgetAnswers()
    {
        foreach (MessageChoice choice in _message.Choices) choice.WasChosen = false;
    }
}
