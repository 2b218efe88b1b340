namespace Rendmark.Engine.Graphs;

/// <summary>Marks a parameter that its node or task writes, so that tools know what sets a variable.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OutputAttribute : Attribute
{
    /// <summary>The node or task also goes by the value that it finds there.</summary>
    public bool IsRead { get; init; }
}
