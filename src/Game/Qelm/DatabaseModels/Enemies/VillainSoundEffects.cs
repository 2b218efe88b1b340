namespace Orvik.Qelm;

/// <summary>The moments at which a villain is heard.</summary>
public enum VillainSoundEffects
{
    None = 0,
    Spawn = 1,
    Attack = 2,
    Defend = 3,
    Defeat = 4
}
