namespace Orvik.Qelm.Developer;

/// <summary>What a variable of an act is about, as far as its name tells.</summary>
public enum DebugActBBVariableType
{
    Story = 0,
    Faction = 1,
    Quest = 2,
}
