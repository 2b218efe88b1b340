namespace Orvik.Qelm;

/// <summary>The country that a travel event belongs to. None is a trait of its own.</summary>
[Flags]
public enum TravelEventTraits
{
    None = 1,
    Civilized = 2,
    Elevation = 4,
    Forest = 8,
    Water = 16,
    Dragon = 32,
    Grevask = 64,
    Nolbrith = 128
}
