namespace Orvik.Qelm;

/// <summary>The moments at which a model's own rules can run. Content stores the numbers.</summary>
public enum LogicDTTimings
{
    None = 0,
    DTActivations = 1,
    DTDefeated = 2,
    DTPreemptive = 3,
    DTPostWeaponSelect = 4,
    DTTacticSelection = 5,
    DTPostAttackPreDamageEnemyReaction = 6,
    DTPostAttackPostDamageEnemyReaction = 7,
    DTPostAttackWeaponTrigger = 8,
    DTTimePasses = 9,
    DTInteractionComplete = 10,
}
