/*
 * Gives each type of figure a fixed number, by which EnemyModel, EnemyCounts and the enemy filter
 * of feats refer to it.
 */
namespace Orvik.Qelm;

/// <summary>The figures of the boxes.</summary>
public enum EnemyTypes
{
    Berserker = 0,
    Bandit = 1,
    Zealot = 2,
    Golem = 3,
    Fae = 4,
    Wolf = 5,
    Specter = 6,
    Wight = 7,
    Harbinger = 8,
    Centurion = 9,
    Thornmaiden = 10,
    Gravecrier = 11,
    Dragon = 12,
    Salamander = 13,
    Vampire = 14,
    Reanimate = 15,
    Legionnaire = 16,
    Mercenary = 17
}
