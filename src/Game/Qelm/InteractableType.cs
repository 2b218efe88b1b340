namespace Orvik.Qelm;

/// <summary>The things on the board that heroes interact with.</summary>
public enum InteractableType
{
    None = 0,
    Chest = 1,
    Shelf = 2,
    Lectern = 3,
    Well = 4,
    Cauldron = 5,
    Door = 6,
    SightToken = 7,
    Bell = 8,
    BloodShrine = 9,
    Fire = 10,
    Ladder = 11,
    Statue = 12,
    Wagon = 13,
    Vault = 14,
    Platform = 15
}
