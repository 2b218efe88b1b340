namespace Orvik.Qelm;

/// <summary>The last step of a set-up: lets the first round begin.</summary>
public sealed class StartCurrentEncounterAfterSetup : StartCurrentEncounterTree
{
    protected override string TreeName => "after setup";

    protected override DialogueTreeController? GetTree(GameEncounter encounter) => encounter.AfterSetupTree;
}
