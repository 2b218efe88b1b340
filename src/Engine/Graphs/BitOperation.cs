namespace Rendmark.Engine.Graphs;

/// <summary>What a task does to a set of flags.</summary>
public enum BitOperation
{
    Set = 0,
    And = 1,
    Or = 2,
    AndNot = 3,
    Xor = 4,
}
