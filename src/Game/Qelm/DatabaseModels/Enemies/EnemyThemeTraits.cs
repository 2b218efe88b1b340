namespace Orvik.Qelm;

/// <summary>Where an enemy belongs in the story; random spawns choose by it.</summary>
[Flags]
public enum EnemyThemeTraits
{
    Intelligent = 1,
    Creature = 2,
    Undead = 4,
    Dragonkind = 8,
    Grevask = 16,
    Otherworldly = 32,
    Construct = 64,
    Wild = 128,
    Fire = 256,
    Cold = 512,
    Civilized = 1024,
    Subterranean = 2048,
    Water = 4096,
    MagicUser = 8192,
    Raider = 16384,
    Mercenary = 32768,
    Stealthy = 65536,
    Incorporeal = 131072,
    Humanoid = 262144,
    UndeadFaction = 524288,
    GrevaskFaction = 1048576,
    DragonFaction = 2097152,
    BaronialFaction = 4194304
}
