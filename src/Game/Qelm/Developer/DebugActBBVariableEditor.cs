/*
 * Keeps the blackboards of the acts, shows their variables as rows and remembers which ones were
 * edited. Initialize empties it, LoadActBBVariableEditor fills it once, and each row then reports
 * an edit to ChangeValueForDebugActBBVariable. An edit is written to the loaded board at once and
 * also noted in the dictionary of its act. HandChangesTo passes only those noted variables to a
 * game, so untouched ones are not overridden.
 */
namespace Orvik.Qelm.Developer;

/// <summary>Lists the variables of the acts, and records what a developer changes before a quest or story starts.</summary>
public sealed class DebugActBBVariableEditor : Component
{
    public const string LastQuest = "LastQuest";
    /// <summary>
    /// The editor looks for this anywhere in a name, not just at its start. "LastQuest" does not
    /// contain it and is tested separately.
    /// </summary>
    public const string ResultPrefix = "Quest_";
    public const string Unplayed = "UNPLAYED";
    public const string Won = "WIN";

    public PrefabPool BBVariableItemPool = null!;
    public SceneObject BBVariableLoading = null!;
    public ScrollView BBVariableScroll = null!;

    /// <summary>One for each act.</summary>
    public Toggle[] BBVariableActFilters = [];

    /// <summary>
    /// The position in this list serves as the number of the act, so boards must be added in the
    /// order of the acts.
    /// </summary>
    private readonly List<DebugActBB> _debugActBBs = [];

    public Dictionary<string, Variable> UpdatedAct1BBVars { get; } = [];

    public Dictionary<string, Variable> UpdatedAct2BBVars { get; } = [];

    public bool HasChanges => UpdatedAct1BBVars.Count + UpdatedAct2BBVars.Count > 0;

    /// <summary>
    /// A load that found no boards leaves this false, so the next load may try again.
    /// </summary>
    public bool IsLoaded => _debugActBBs.Count > 0;

    /// <summary>
    /// With no filter on, the list is not narrowed, so it shows the boards of all acts instead of
    /// none.
    /// </summary>
    public bool ShowAllActBBsByDefault => !BBVariableActFilters.Any(filter => filter.IsOn);

    /// <summary>Forgets the blackboards and all changes.</summary>
    public void Initialize()
    {
        UpdatedAct1BBVars.Clear();
        UpdatedAct2BBVars.Clear();
        _debugActBBs.Clear();
        BBVariableItemPool.ReturnAll();
    }

    /// <summary>Takes one blackboard for each act, unless it has some already.</summary>
    public void LoadActBBVariableEditor(IEnumerable<DebugActBB> debugBBs)
    {
        // Boards that are already here win over the new ones, because they may carry edits. Call
        // Initialize first to replace them.
        if (!IsLoaded) _debugActBBs.AddRange(debugBBs);
        SetUpActBBVariablesDebugDisplay();
    }

    public void SetUpActBBVariablesDebugDisplay()
    {
        BBVariableItemPool.ReturnAll();
        foreach ((int act, DebugActBB board) in _debugActBBs.Index())
        {
            // If only the second filter is on, act 0 is skipped and act 1 is listed. An act
            // without a filter is hidden as soon as any filter is on.
            if (!ShowAllActBBsByDefault && BBVariableActFilters.ElementAtOrDefault(act)?.IsOn != true) continue;
            foreach (Variable variable in board.Variables.Values) AddRow(act, variable);
        }
        // A filter is offered only where a board with the same index is loaded. With one board,
        // just the first filter is shown.
        foreach ((int act, Toggle filter) in BBVariableActFilters.Index()) filter.Object.IsSwitchedOn = act < _debugActBBs.Count;
    }

    public void OnStoryActFilterClicked()
    {
        SetUpActBBVariablesDebugDisplay();
        BBVariableScroll.Position = Vector2.UnitY;
    }

    /// <summary>Null also while the act's blackboard is not loaded.</summary>
    public Variable? FindVariable(Act act, string name) => _debugActBBs.ElementAtOrDefault((int)act)?.GetVariable(name);

    /// <summary>A variable that the act lacks is left alone.</summary>
    public void ChangeValueForDebugActBBVariable(int varAct, string varName, object varValue, bool updateActOnly)
    {
        if (FindVariable((Act)varAct, varName) is not { } variable) return;
        variable.Value = varValue;
        // The dictionary holds the same Variable object as the board, so a second edit replaces
        // its value and adds no second entry.
        if (!updateActOnly && ChangesOf((Act)varAct) is { } changes) changes[varName] = variable;
    }

    /// <summary>Takes back how quests were said to have ended. All other changes stay.</summary>
    public void ResetChangedQuestVariables()
    {
        foreach (Act act in (Act[])[Act.ActI, Act.ActII])
        {
            Dictionary<string, Variable> changes = ChangesOf(act)!;
            // The names are copied into a list first, because the loop removes entries from the
            // dictionary they come from.
            foreach (string name in changes.Keys.Where(name => name == LastQuest || name.Contains(ResultPrefix)).ToList())
            {
                // The value on the board is put back as well, or the row would go on showing an
                // ending that is no longer handed to the game.
                ChangeValueForDebugActBBVariable((int)act, name, name == LastQuest ? DebugLists.None : Unplayed, updateActOnly: true);
                changes.Remove(name);
            }
        }
        SetUpActBBVariablesDebugDisplay();
    }

    /// <summary>The game writes them into its blackboards once a scene has brought those.</summary>
    public void HandChangesTo(SerializedGame game)
    {
        game.Act1BBVarsOverriden.AddRange(UpdatedAct1BBVars.Values);
        game.Act2BBVarsOverriden.AddRange(UpdatedAct2BBVars.Values);
    }

    public static List<string> SetDebugActBBLastQuestDropdownOptions(Act currentAct) =>
    [
        DebugLists.None,
        .. UserCollectionManager.GetQuestsByAct(ownedOnly: true, currentAct).Where(quest => quest.NameKey != "").Select(quest => quest.Id),
    ];

    private Dictionary<string, Variable>? ChangesOf(Act act) => act switch
    {
        Act.ActI => UpdatedAct1BBVars,
        Act.ActII => UpdatedAct2BBVars,
        _ => null,
    };

    private void AddRow(int act, Variable variable)
    {
        // A variable of another type than int, bool or string gets no row, but stays on the board.
        if (KindOf(variable.Type) is not { } kind) return;
        BBVariableItemPool.SpawnLast<DebugActBBVariableItem>().SetUpChoice(variable.Name, variable.Value, act, CategoryOf(variable.Name),
            kind, ChoicesFor((Act)act, variable.Name), ChangeValueForDebugActBBVariable);
    }

    private static BlackboardValueType? KindOf(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 when !type.IsEnum => BlackboardValueType.Int,
        TypeCode.Boolean => BlackboardValueType.Bool,
        TypeCode.String => BlackboardValueType.String,
        _ => null,
    };

    private static DebugActBBVariableType CategoryOf(string name)
    {
        // Quest is tested first, so a name such as "Quest_Faction" counts as Quest and not as
        // Faction.
        if (name.Contains("Quest")) return DebugActBBVariableType.Quest;
        return name.Contains("Faction") || name.Contains("Reputation") ? DebugActBBVariableType.Faction : DebugActBBVariableType.Story;
    }

    private static List<string> ChoicesFor(Act act, string name)
    {
        if (name == LastQuest) return SetDebugActBBLastQuestDropdownOptions(act);
        // An empty list makes the row offer a text field instead of a dropdown.
        return name.Contains(ResultPrefix) ? [Unplayed, "STARTED", Won, "LOSE"] : [];
    }
}
