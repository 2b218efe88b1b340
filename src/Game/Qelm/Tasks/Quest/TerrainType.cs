namespace Orvik.Qelm.Tasks;

/// <summary>Pieces of terrain. Each carries the name of its type as its tag.</summary>
public enum TerrainType
{
    None = 0,
    Altar = 1,
    Archway = 2,
    Bookshelf = 3,
    Cauldron = 4,
    Chest = 5,
    Door = 6,
    DragonArch = 7,
    DragonHead = 8,
    Gate = 9,
    Pillar = 10,
    RoundTable = 11,
    Staircase = 12,
    StoneTable = 13,
    Tree = 14,
    Well = 15,
    SpikedBarricade = 16,
    Bell = 17,
    BloodShrine = 18,
    Bridge = 19,
    Fire = 20,
    Ladder = 21,
    Statue = 22,
    Wagon = 23,
    Vault = 24,
    Platform = 25
}
