/*
 * Fills the enemy's activation data in one step, without waiting for players. AddUp collects the
 * parts of the damage, then enfeeblement is reckoned in, a target is settled and the enemy menu is
 * brought up to date.
 */
namespace Orvik.Qelm;

/// <summary>Works out how hard the enemy's present activation hits, and whom.</summary>
public sealed class StartEnemyActivationResolutionTree : EnemyDTNode
{
    /// <summary>How many of a hundred attack points bring a point of damage.</summary>
    private const int AttackPointChance = 30;

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        SerializedGame game = GameData.Game;
        AddUp(enemy, game.GameDifficulty);
        enemy.CalculateDamageBasedOnEnfeeblment();
        // Only an index below 0 is replaced by a random hero; a target chosen earlier stays.
        if (enemy.TargetPlayerIndex < 0) enemy.TargetPlayerIndex = game.GetRandomPlayerIndex(-1);
        UIGame.Instance.EnemyMenu.SyncTo(game.Enemies);
        return GoOn();
    }

    private static void AddUp(SerializedEnemy enemy, DifficultySetting difficulty)
    {
        EnemyActivationModel? activation = enemy.Activation;
        EnemyActivationData damage = enemy.ActivationData;
        // Comes first, because the loop below only counts up from what it finds.
        damage.Reset();
        damage.BaseAttack = enemy.BaseAttack;
        damage.ActivationDamage = activation?.Damage ?? 0;
        damage.DamageDeltas = enemy.ActivationDeltas.Damage;
        damage.OriginalActivationBaseDamage = enemy.Model?.GetBaseAttackByTeir(enemy.Tier) ?? 0;
        // Each attack point is rolled by itself, so an attack of 4 adds 0 to 4 damage. Without an
        // activation the comparison with null is false, and nothing is rolled.
        for (int point = 0; point < activation?.Attack; point++)
            if (RandomGenerator.Rules.Int(0, 100) < AttackPointChance) damage.AdditionalAttackDamage++;
        damage.DifficultyAdjustment = EnemyActivationData.GetAdjustment(difficulty);
    }
}
