namespace Rendmark.Engine.Graphs;

/// <summary>
/// What is stored of a dialogue tree. Content files write it as a script: steps follow each other, and steps inside
/// a branch belong to it. The first reader turns that into connections.
/// </summary>
public sealed class GraphSerializationData
{
    public string Comments = "";
    [Inlined] public BlackboardSource LocalBlackboard = new();
    [Parts] public List<ActorRole> Actors = [];
    [Parts] public List<DTNode> Nodes = [];
    public List<DTConnection> Connections = [];

    /// <summary>Gives the nodes their places in the graph and their ways on.</summary>
    public void Reconstruct(DialogueTree graph)
    {
        if (Connections.Count == 0) StoryScript.Connect(this);
        for (int i = 0; i < Nodes.Count; i++) Nodes[i].Join(graph, i);
        foreach (DTConnection connection in Connections) connection.Source.Add(connection);
    }
}
