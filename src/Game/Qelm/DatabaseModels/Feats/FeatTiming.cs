namespace Orvik.Qelm;

/// <summary>The moment of the game at which a feat counts.</summary>
public enum FeatTiming
{
    None = 0,
    PostHeroAttack = 1,
    PostEnemyAttack = 2,
    HeroInjured = 3,
    EnemyDefeat = 4,
    TokenInteraction = 5,
    ItemGain = 6,
    EndOfRound = 7,
    EndOfQuest = 8,
    AfterAttackOrInteract = 9,
    PostHeroAttackPostRegister = 10
}
