namespace Orvik.Qelm;

/// <summary>
/// In which attacks of its hero a card helps, as far as the program knows. What only the players know, as whether the hero has
/// moved, the card's term with _WHEN tells.
/// </summary>
public enum HelpedAttacks
{
    None,
    All,
    FirstInRound,

    /// <summary>On an enemy that nobody has attacked in this round.</summary>
    FirstOnEnemy,
    WithKnives,

    /// <summary>After the blow, when nothing else can change it.</summary>
    Finished,
}
