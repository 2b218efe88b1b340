namespace Orvik.Qelm.Tasks;

/// <summary>Tells a new act what the party has done in the one before.</summary>
public sealed class ApplyActBBOverridenValues : ActionTask
{
    public override string Info => "Apply <b>Overriden Values</b> to <b>Global Act BBs</b>";

    /// <summary>Also for those who have no tree to do it: a loaded quest is past its set-up.</summary>
    public static void Apply(SerializedGame game)
    {
        Apply(game.Act1BBVarsOverriden, GameData.Act1BB);
        Apply(game.Act2BBVarsOverriden, GameData.Act2BB);
    }

    protected override void OnExecute()
    {
        Apply(GameData.Game);
        EndAction();
    }

    private static void Apply(List<Variable> variables, GlobalBlackboard? board)
    {
        if (board == null) return;
        foreach (Variable variable in variables)
        {
            if (variable.Name == "") OrvikDebug.LogError($"Overriden Act BB variable in {board.Name} had a null or empty name.");
            else if (variable.Value == null)
                OrvikDebug.LogError($"Overriden Act BB variable in {board.Name} with name of {variable.Name} had a null value.");
            else board.SetValue(variable.Name, variable.Value);
        }
        variables.Clear();
    }
}
