namespace Rendmark.Engine.Graphs;

/// <summary>
/// Turns the nested steps of a script into nodes and connections. After a step comes the next one; after the last
/// step of a branch comes what follows the node that branched.
/// </summary>
internal sealed class StoryScript
{
    private readonly GraphSerializationData _data;
    private readonly List<DTNode> _nodes = [];
    private EndNode? _end;

    private StoryScript(GraphSerializationData data) => _data = data;

    public static void Connect(GraphSerializationData data)
    {
        var script = new StoryScript(data);
        script.Connect(data.Nodes, null);
        if (script._end != null) script._nodes.Add(script._end);
        data.Nodes = script._nodes;
        foreach (DTNode node in data.Nodes) node.ForgetScript();
    }

    private void Connect(List<DTNode> steps, DTNode? after)
    {
        for (int i = 0; i < steps.Count; i++)
        {
            DTNode node = steps[i];
            DTNode? next = node.Next ?? (i + 1 < steps.Count ? steps[i + 1] : after);
            _nodes.Add(node);
            // Where all branches may be closed, the script goes on with the next step.
            if (node is ConditionNode { Branches: [.., { Condition: not null }] }) node.Branches.Add(new Branch());
            if (node.Outcomes.Count == 0 && next != null && node.MaxOutConnections != 0) Connect(node, next, null);
            foreach (Outcome outcome in node.Outcomes)
            {
                outcome.EndBefore(next);
                // Each outcome keeps its number, so one that leads nowhere gets an end of its own to lead to.
                Connect(node, outcome.Steps.FirstOrDefault() ?? outcome.Next ?? (_end ??= new EndNode()), outcome.Gate);
            }
            foreach (Outcome outcome in node.Outcomes) Connect(outcome.Steps, outcome.Next);
        }
    }

    private void Connect(DTNode source, DTNode target, ConditionTask? condition)
    {
        int most = source.MaxOutConnections;
        if (most >= 0 && _data.Connections.Count(connection => connection.Source == source) >= most)
            throw new InvalidDataException($"A {source.GetType().Name} can have {most} ways on, not more.");
        _data.Connections.Add(new DTConnection { Source = source, Target = target, Condition = condition });
    }
}
