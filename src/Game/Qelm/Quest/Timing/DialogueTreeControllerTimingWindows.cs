namespace Orvik.Qelm;

/// <summary>The moments of a quest on which content can hang trees of its own. Content stores the numbers.</summary>
public enum DialogueTreeControllerTimingWindows
{
    None = 0,
    PostTimers = 1,
    TacticsSelection = 2,
    PreEnemyActivation = 3,
    PostEnemyDeath = 4,
    PostSetup = 5,
    PostHeroAttack = 6,
    PreShadowPhase = 7,
    PostEnemyRemove = 8,
    PostEndOfRound = 9,
    PreWin = 10,
    PreLose = 11,
    PostAttackPreDamage = 12,
    PostTimePasses = 13,
}
