namespace Orvik.Qelm.DTNodes.WorldMap;

/// <summary>Lets the mist rise or the land burn. The map shows it when the party comes back to it.</summary>
public sealed class ModifyWorldMap_Elbrath : DTNode
{
    [Saved] private Parameter<bool> _modifyMistLands = new();
    [Saved] private Parameter<bool> _modifyBurntLand = new();

    /// <summary>From 0 for a clear land to 1.</summary>
    [Saved] private Parameter<float> _mistlands = new();
    [Saved] private Parameter<bool> _burntland = new();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        SerializedWorldSetup land = GameData.Game.WorldSetup;
        if (_modifyMistLands.Value) land.mistland = Numbers.Clamp(_mistlands.Value, 0, 1);
        if (_modifyBurntLand.Value) land.burntland = _burntland.Value;
        Continue();
        return NodeStatus.Running;
    }
}
