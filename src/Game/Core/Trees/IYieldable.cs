namespace Orvik.Core;

/// <summary>
/// Marks the nodes at which a tree waits for the players. They can be brought back here, and a tree that resumes
/// enters such a node again.
/// </summary>
public interface IYieldable;
