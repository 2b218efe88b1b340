namespace Orvik.Qelm;

/// <summary>Runs one of the trees that every encounter has, and goes on when that has ended.</summary>
public abstract class StartCurrentEncounterTree : DTNode
{
    /// <summary>How the log calls the tree.</summary>
    protected abstract string TreeName { get; }

    protected abstract DialogueTreeController? GetTree(GameEncounter encounter);

    protected virtual void Prepare(SerializedGame game) { }

    protected sealed override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        GameEncounter? encounter = GameController.Instance.CurrentEncounter;
        if (encounter != null && GetTree(encounter) is { } tree)
        {
            Prepare(GameData.Game);
            tree.Run(context: null);
            return NodeStatus.Running;
        }
        OrvikDebug.Log($"No {TreeName} DTC found for encounter {encounter?.Object.Name}");
        Continue();
        return NodeStatus.Success;
    }
}
