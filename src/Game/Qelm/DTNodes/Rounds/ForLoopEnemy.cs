namespace Orvik.Qelm;

/// <summary>
/// One enemy after the other: the first way is for each of them and leads back here, the second for when all had their turn.
/// </summary>
public sealed class ForLoopEnemy : DTNode
{
    private const int ForEach = 0;
    private const int WhenDone = 1;

    /// <summary>Gets the enemy whose turn it is.</summary>
    [Saved, Output] private Parameter<string> _enemyGUID = new();

    /// <summary>Counts the enemies.</summary>
    [Saved, Output(IsRead = true)] private Parameter<int> _index = new();

    public ForLoopEnemy() { }

    public ForLoopEnemy(string enemyVariable, string indexVariable) =>
        (_enemyGUID, _index) = (Parameter<string>.Of(enemyVariable), Parameter<int>.Of(indexVariable));

    public override int MaxOutConnections => 2;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (OutConnections.Count != MaxOutConnections) return Error("2 out connections are required for the ForLoopEnemy Node!");
        List<SerializedEnemy> enemies = GameData.Game.Enemies;
        int index = _index.Value;
        bool isThere = index >= 0 && index < enemies.Count;
        _enemyGUID.Value = isThere ? enemies[index].GUID : null;
        if (isThere) _index.Value = index + 1;
        Continue(isThere ? ForEach : WhenDone);
        return NodeStatus.Success;
    }
}
