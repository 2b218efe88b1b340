namespace Orvik.Qelm;

/// <summary>Lets happen what happens by itself as the rounds pass.</summary>
public sealed class StartCurrentEncounterTimers : StartCurrentEncounterTree
{
    protected override string TreeName => "timers";

    protected override DialogueTreeController? GetTree(GameEncounter encounter) => encounter.TimersTree;
}
