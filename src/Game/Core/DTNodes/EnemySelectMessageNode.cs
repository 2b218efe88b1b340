namespace Orvik.Core;

/// <summary>Asks for an enemy.</summary>
public sealed class EnemySelectMessageNode : PlayerMessageNode
{
    [Saved, Inlined] private EnemySelectMessageRequest _message = new();

    /// <summary>Gets the enemy's place in the game's list; -1 when the players skip.</summary>
    [Saved, Output] private Parameter<int>? _storedResult;

    public EnemySelectMessageNode() { }

    public EnemySelectMessageNode(string key, Parameter<int>? storedResult = null) =>
        (_message.Key, _storedResult) = (key, storedResult);

    protected override IMessageRequest Request => _message;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Prepare();
        _message.CallbackSubmitResult = IfWaiting(OnMessageFinished);
        _message.Settings.ShowContinue = false;
        // Without an enemy there is no other way out.
        if (GameData.Current is { Enemies.Count: 0 }) _message.Settings.CanSkip = true;
        Display();
        return NodeStatus.Running;
    }

    private void OnMessageFinished(int enemyIndex)
    {
        AcceptAnswer();
        if (_storedResult != null) _storedResult.Value = enemyIndex;
        Continue();
    }
}
