namespace Orvik.Qelm;

/// <summary>
/// Finds the rules that enemies, weapon parts and trinkets bring along. A quest can give one enemy other rules than its kind.
/// </summary>
public sealed class QuestLogic
{
    /// <summary>By the hash of the model's id. Whoever comes first for a model stays.</summary>
    public Dictionary<int, ModelsGameLogic> ModelLogicMap { get; } = [];

    public bool IsLogicLoaded(ModelBase? model) => model != null && ModelLogicMap.ContainsKey(SavedHash.Of(model.Id));

    public DialogueTreeController? GetDefaultActivationDT(ModelBase? model) => FindLogic(model)?.DTActivations;

    public DialogueTreeController? GetDefaultPreemptiveDT(ModelBase? model) => FindLogic(model)?.DTPreemptive;

    public DialogueTreeController? GetDefaultPostWeaponSelectDT(ModelBase? model) => FindLogic(model)?.DTPostWeaponSelect;

    public DialogueTreeController? GetEnemyDefeatedDT(SerializedEnemy enemy) =>
        FindOwnLogic(enemy.DefeatLogicOverrideGUID, "defeat") ?? FindLogic(enemy.Model)?.DTDefeated;

    public DialogueTreeController? GetEnemyTacticsSelectionDT(SerializedEnemy enemy) =>
        FindTree(enemy.EnemyTacticSelectionLogicOverrideGUID) ?? FindLogic(enemy.Model)?.DTTacticSelection;

    /// <summary>The trees of these models for one moment, in their order.</summary>
    public List<DialogueTreeController> GetAllLogicDTTimings(IEnumerable<ModelBase> models, LogicDTTimings timing)
    {
        var trees = new List<DialogueTreeController>();
        foreach (ModelBase model in models)
        {
            if (FindLogic(model) is not { } logic) continue;
            if (timing == LogicDTTimings.None || !Enum.IsDefined(timing))
                OrvikDebug.LogWarningFormat("Failed to find a enemy logic DT for {0}", model.Name);
            else if (logic.GetTree(timing) is { } tree) trees.Add(tree);
        }
        return trees;
    }

    /// <param name="tree">What to run.</param>
    /// <param name="heroIndex">The place in the party of the hero whom it is about; below 0 for nobody.</param>
    /// <param name="parent">Hears when the tree has ended.</param>
    /// <param name="startRunning">Otherwise the tree waits until what runs now has ended.</param>
    public static void RunLogic(DialogueTreeController tree, int heroIndex, IProcess? parent, bool startRunning)
    {
        tree.Context = heroIndex >= 0 ? GameData.Game.ActivePlayers[heroIndex] : null;
        tree.ParentProcess = parent;
        PersistentGameObject.Instance.ProcessStack.Schedule(tree, tree, startRunning);
    }

    /// <summary>The tree that a quest gave one enemy in place of that of its kind; null when there is none.</summary>
    public static DialogueTreeController? FindOwnLogic(string? guid, string kind)
    {
        if (string.IsNullOrEmpty(guid)) return null;
        if (FindTree(guid) is { } own) return own;
        OrvikDebug.LogError($"Unable to find custom {kind} logic with entity {guid}. Default will be used.", GameController.TAG_LOG);
        return null;
    }

    private static DialogueTreeController? FindTree(string guid) =>
        (GameEntity.GetEntity(guid) as Component)?.Get<DialogueTreeController>();

    private ModelsGameLogic? FindLogic(ModelBase? model) =>
        model == null ? null : ModelLogicMap.GetValueOrDefault(SavedHash.Of(model.Id)).OrNone();
}
