namespace Rendmark.Engine.Graphs;

/// <summary>What actions and conditions share: they stand in a tree and work for the one who runs it.</summary>
public abstract class TreeTask
{
    /// <summary>The tree that the task belongs to.</summary>
    protected internal DialogueTree Tree { get; internal set; } = null!;

    protected IBlackboard Blackboard => Tree.Blackboard;

    /// <summary>The component that holds the tree.</summary>
    protected DialogueTreeOwner? Owner => Tree.Owner;

    /// <summary>One line that says what the task does.</summary>
    public virtual string Info => GetType().Name;

    public override string ToString() => Info;
}
