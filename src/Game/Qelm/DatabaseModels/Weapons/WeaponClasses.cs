namespace Orvik.Qelm;

/// <summary>The classes of weapon. Each belongs to one hero, but for the runes that all heroes share.</summary>
public enum WeaponClasses
{
    Hammer = 0,
    Crossbow = 1,
    Sword = 2,
    Warhammer = 3,
    Warbell = 4,
    Spear = 5,
    Wand = 6,
    Staff = 7,
    Gauntlet = 8,
    ThrowingKnives = 9,
    DualBlades = 10,
    Bow = 11,
    Rune = 12
}
