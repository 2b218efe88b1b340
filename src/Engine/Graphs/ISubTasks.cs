namespace Rendmark.Engine.Graphs;

/// <summary>A node with tasks inside its records, where its tree would not look for them.</summary>
public interface ISubTasks
{
    IEnumerable<TreeTask> GetSubTasks();
}
