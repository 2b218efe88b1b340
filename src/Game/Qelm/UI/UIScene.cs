namespace Orvik.Qelm;

/// <summary>The places for which the hub arranges its screens.</summary>
public enum UIScene
{
    Title = 0,
    Game = 1,
    World = 2,
    City = 3,
    DebugEncounterSelect = 4,
}
