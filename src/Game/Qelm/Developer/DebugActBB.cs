namespace Orvik.Qelm.Developer;

/// <summary>An act's blackboard as a developer edits it. The blackboard that it was taken from stays as it is.</summary>
public sealed class DebugActBB
{
    private const string NameStart = "@Act_";

    public DebugActBB(string name, IEnumerable<Variable> variables)
    {
        Name = name;
        foreach (Variable variable in variables.Where(variable => variable.Type != typeof(SceneObject)))
            Variables[variable.Name] = variable;
    }

    public string Name { get; }

    public OrderedDictionary<string, Variable> Variables { get; } = [];

    public Variable? GetVariable(string variableName) => Variables.GetValueOrDefault(variableName);

    /// <summary>Needs the pack <see cref="DataConstants.GAMEREQ_AB_NAME"/>.</summary>
    public static SceneObject? FindTemplate(Act act) =>
        PersistentGameObject.Instance.ABLoader.LoadAsset<SceneObject>(DataConstants.GAMEREQ_AB_NAME, $"{NameStart}{(int)act + 1}.prefab");

    /// <summary>The blackboards of both acts as a new campaign has them.</summary>
    public static List<DebugActBB> FromTemplates() =>
    [
        .. new[] { Act.ActI, Act.ActII }.Select(act => FindTemplate(act)?.Get<GlobalBlackboard>()).OfType<GlobalBlackboard>()
            .Select(board => new DebugActBB(board.Name, board.Source.Variables.Select(CloudSaveTools.DeepClone))),
    ];

    /// <summary>The blackboards that a save holds, in the order of their acts.</summary>
    public static List<DebugActBB> FromSave(SerializedSaveData? save)
    {
        List<DebugActBB> boards = [];
        foreach (SerializedSceneEntity entity in save?.GameSceneData?.SceneEntities ?? [])
        {
            var source = new BlackboardSource();
            if (entity.Name.Contains(NameStart) && BlackboardText.TryMerge(entity.SerializedBlackboard, source, _ => null))
                boards.Add(new DebugActBB(entity.Name + "_BB", source.Variables));
        }
        return [.. boards.OrderBy(board => board.Name)];
    }
}
