namespace Orvik.Qelm;

/// <summary>The kinds of damage: three of the blade and ten elements.</summary>
public enum DamageTraits
{
    Crush = 0,
    Slash = 1,
    Pierce = 2,
    Cindra = 3,
    Zephyl = 4,
    Brinel = 5,
    Clodar = 6,
    Helcor = 7,
    Noctar = 8,
    Zoelan = 9,
    Lethvar = 10,
    Venrik = 11,
    Kairel = 12,
    Unknown = 13
}
