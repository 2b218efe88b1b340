namespace Orvik.Qelm;

// What happens in a quest that feats may count. None does yet.
public sealed partial class FeatsController
{
    /// <summary>Logs what is counted.</summary>
    public static bool IsLoggingEnabled { get; set; }

    public void ProgressEnemyAttacked(SerializedEnemy enemy, SerializedPlayer player, int damage, int weaknessDamage, int excessWeaknessDamage) { }

    /// <summary>The same attack once more, after the game's own records of the round know it.</summary>
    public void ProgressEnemyAttackedPostRegister(SerializedEnemy enemy, SerializedPlayer player, int damage, int weaknessDamage, int excessWeaknessDamage) { }

    public void ProgressEnemyDefeated(SerializedEnemy enemy, SerializedPlayer? player, bool diedFromAffliction) { }

    public void ProgressEndOfRound() { }

    public void ProgressHeroInjured(SerializedPlayer? player) { }

    public void ProgressPostEnemyAttack(SerializedEnemy? enemy) { }

    public void ProgressQuestCompleted(bool won) { }

    public void FinishCompletedFeats() { }
}
