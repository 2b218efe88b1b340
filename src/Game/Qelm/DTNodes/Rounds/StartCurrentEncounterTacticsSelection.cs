namespace Orvik.Qelm;

/// <summary>Lets the enemies choose their tactics for the coming round.</summary>
public sealed class StartCurrentEncounterTacticsSelection : StartCurrentEncounterTree
{
    protected override string TreeName => "tactics selection";

    protected override DialogueTreeController? GetTree(GameEncounter encounter) => encounter.TacticsSelectionTree;
}
