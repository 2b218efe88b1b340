/*
 * Hands a burning object to the game's default fire tree and schedules that tree as a child of the
 * controller running this one; if either is missing, it logs a warning and goes on.
 */
namespace Orvik.Qelm;

/// <summary>Runs what happens when a hero uses something that burns.</summary>
public sealed class PerformOnFireInteractionLogic : DTNode
{
    public Parameter<GameVisibility> Visibility = new();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (Visibility.Value.OrNone() is not { } burning)
        {
            OrvikDebug.LogWarning("No object with visibility set, skipping...");
            Continue();
            return NodeStatus.Success;
        }
        if (GameDefaultDialogueTrees.Instance.OnFireInteractionTree is { } tree)
        {
            var starter = (DialogueTreeController)Tree.Owner!;
            // Object, context and parent are set before scheduling, so the tree has them from its
            // first step. Without a blackboard it still runs, but isn't told the object.
            tree.Blackboard?.SetValue("myGameVisibility", burning);
            (tree.Context, tree.ParentProcess) = (starter.Context, starter);
            PersistentGameObject.Instance.ProcessStack.Schedule(tree, starter, startRunning: true);
            return NodeStatus.Running;
        }
        OrvikDebug.LogWarning("No default on fire DT found, skipping...");
        Continue();
        // Continue has already been called, so only the status sets this apart from a missing
        // object, which counts as success.
        return NodeStatus.Failure;
    }
}
