namespace Rendmark.Engine.Graphs;

/// <summary>How a condition compares what it finds with its value.</summary>
public enum Comparison
{
    Equal = 0,
    Greater = 1,
    Less = 2,
    GreaterOrEqual = 3,
    LessOrEqual = 4,
}
