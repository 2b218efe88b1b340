namespace Orvik.Core;

/// <summary>A variable of a tree that another tree starts, and what the starting tree gives for it.</summary>
public sealed class SubTreeVariable
{
    /// <summary>The variable's identifier.</summary>
    public string Variable = "";
    public Parameter<object> Value = Parameter<object>.Of("");

    /// <summary>When the tree has ended, its value comes back.</summary>
    public bool Returns;
}
