using Orvik.Qelm.Extension;

namespace Orvik.Qelm;

/// <summary>The classes of weapon. Each belongs to one hero, but for the runes that all heroes share.</summary>
public enum WeaponClasses
{
    [EnumString("HAMMER")] Hammer = 0,
    [EnumString("CROSSBOW")] Crossbow = 1,
    [EnumString("SWORD")] Sword = 2,
    [EnumString("WAR_HAMMER")] Warhammer = 3,
    [EnumString("WARBELL")] Warbell = 4,
    [EnumString("SPEAR")] Spear = 5,
    [EnumString("WAND")] Wand = 6,
    [EnumString("STAFF")] Staff = 7,
    [EnumString("GAUNTLET")] Gauntlet = 8,
    [EnumString("THROWING_KNIVES")] ThrowingKnives = 9,
    [EnumString("DUAL_BLADES")] DualBlades = 10,
    [EnumString("BOW")] Bow = 11,
    [EnumString("RUNE")] Rune = 12
}
