namespace Orvik.Qelm;

/// <summary>The six heroes, as cards and weapon parts name them.</summary>
public enum HeroEnum
{
    Tessaly = 0,
    Dorrin = 1,
    Meruvel = 2,
    Ostra = 3,
    Pellam = 4,
    Quillon = 5,
    NONE = 99
}
