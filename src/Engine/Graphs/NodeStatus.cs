namespace Rendmark.Engine.Graphs;

/// <summary>How a node's last visit went. Content stores the numbers.</summary>
public enum NodeStatus
{
    Failure = 0,
    Success = 1,

    /// <summary>The node waits for something, mostly for the players.</summary>
    Running = 2,

    /// <summary>Not visited yet, or taken back.</summary>
    Resting = 3,

    /// <summary>The node could not do its work; this stops the tree.</summary>
    Error = 4,
    Optional = 5,
}
