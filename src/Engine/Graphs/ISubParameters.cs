namespace Rendmark.Engine.Graphs;

/// <summary>A node or task with parameters inside its records, where its tree would not look for them.</summary>
public interface ISubParameters
{
    IEnumerable<Parameter> GetSubParameters();
}
