/*
 * Checks that enemy and hero can take part, then hands a request to GameController and keeps
 * running until OnAttacked is called. A confirmed attack has its result copied to the outputs by
 * Keep and counted by CountFeats, before the tree goes on and can read them. The enemy's health
 * isn't changed here, so later steps have to apply the outputs.
 */
namespace Orvik.Qelm;

/// <summary>
/// Lets the players roll a hero's attack, and tells the tree what it came to. The second way is for when no attack took
/// place. The damage itself is done by the tree.
/// </summary>
public sealed class PerformHeroAttack : EnemyDTNode
{
    /// <summary>
    /// The common way out for a missing enemy, a defeated one, a missing hero and a cancelled
    /// attack.
    /// </summary>
    private const int WithoutAttack = 1;

    [Saved] private Parameter<int> _playerIndex = Parameter<int>.Of("PlayerIndex");

    /// <summary>The id of the weapon.</summary>
    [Saved] private Parameter<string> _usedWeapon = new();

    // What the attack came to
    [Saved, Output] private Parameter<bool> _wasCancelled = new();
    /// <summary>
    /// This and the outputs below are written only after a confirmed attack. After a cancelled one
    /// they keep their earlier values, so a tree should go by the way out or by _wasCancelled
    /// first.
    /// </summary>
    [Saved, Output] private Parameter<int> _hitCount = new();
    [Saved, Output] private Parameter<int> _deltaHealth = new();
    [Saved, Output] private Parameter<int> _deltaShield = new();
    [Saved, Output] private Parameter<int> _generatedThreat = new();
    [Saved, Output] private Parameter<int> _generatedGroupThreat = new();
    [Saved, Output] private Parameter<bool> _isEnemyStunned = new();
    [Saved, Output] private Parameter<int> _newTargetIndex = new();
    [Saved, Output] private Parameter<TargetRanges> _attackRange = new();

    public PerformHeroAttack() { }

    public PerformHeroAttack(string weaponVariable, string damageVariable) =>
        (_usedWeapon, _deltaHealth) = (Parameter<string>.Of(weaponVariable), Parameter<int>.Of(damageVariable));

    public override int MaxOutConnections => 2;

    protected override NodeStatus Skip() => GoOn(WithoutAttack);

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (enemy.Health <= 0)
        {
            OrvikDebug.LogWarning("Enemy is defeated, skipping...");
            return GoOn(WithoutAttack);
        }
        // An index outside the party gives null here instead of an exception.
        if (GameData.Game.ActivePlayers.ElementAtOrDefault(_playerIndex.Value) is not { } player)
        {
            OrvikDebug.LogWarning("No hero, skipping...");
            return GoOn(WithoutAttack);
        }
        // Must come before the attack is shown, because that works on the same blackboard.
        HeroAttackAlgorithm.ForgetAbilities(Tree.Blackboard);
        var request = new HeroAttackRequest
        {
            Player = player,
            Enemy = enemy,
            Weapon = player.GetWeapon(_usedWeapon.Value ?? ""),
            CallbackFinished = OnAttacked
        };
        GameController.Instance.ShowHeroAttack(request, Tree.Blackboard);
        return NodeStatus.Running;
    }

    /// <summary>
    /// Called when the players have finished or given up the attack. The result counts only if
    /// confirmed is true.
    /// </summary>
    private void OnAttacked(bool confirmed, HeroAttackResult result)
    {
        _wasCancelled.Value = !confirmed;
        if (confirmed)
        {
            Keep(result);
            // The enemy is looked up again by its GUID. If it has left meanwhile, the outputs are
            // still kept, but no feat is counted.
            if (GetEnemy() is { } enemy) CountFeats(enemy, result);
        }
        Status = NodeStatus.Success;
        Continue(confirmed ? 0 : WithoutAttack);
    }

    private void Keep(HeroAttackResult result)
    {
        _hitCount.Value = result.HitCount;
        _deltaHealth.Value = result.DeltaHealth;
        _deltaShield.Value = result.DeltaShield;
        _generatedThreat.Value = result.AttackerThreatGenerated;
        _generatedGroupThreat.Value = result.GroupThreatGenerated;
        _isEnemyStunned.Value = result.IsTargetStunned;
        _newTargetIndex.Value = result.NewTargetIndex;
        _attackRange.Value = result.WeaponRange;
    }

    /// <summary>Some feats ask what happened before this attack, others count it with the rest of the round.</summary>
    private void CountFeats(SerializedEnemy enemy, HeroAttackResult result)
    {
        SerializedGame game = GameData.Game;
        // Relies on Execute having found a hero at this index, as there is no check here.
        SerializedPlayer player = game.ActivePlayers[_playerIndex.Value];
        FeatsController feats = PersistentGameObject.Instance.FeatController;
        string weapon = _usedWeapon.Value ?? "";
        // Feats count damage without a sign: a health change of -5 counts as 5.
        int damage = Math.Abs(result.DeltaHealth);
        feats.ProgressEnemyAttacked(enemy, player, damage, result.TotalWeaknessDamage, result.ExcessWeaknessDamage);
        // Registering stands between the two feat calls on purpose: the first finds the records
        // without this attack, the second with it. Moving it would change what one of them counts.
        game.FeatsData.AddEnemyAttackedByHero(player.HeroId, weapon, enemy.GUID);
        game.FeatsData.WeaponsUsedThisRound.AddUniqueItem(weapon);
        feats.ProgressEnemyAttackedPostRegister(enemy, player, damage, result.TotalWeaknessDamage, result.ExcessWeaknessDamage);
        if (FeatsController.IsLoggingEnabled)
            OrvikDebug.LogFormat("Enemy {0} attacked this round by {1}", enemy.Model?.KeyNameSingular, player.Model?.KeyName);
    }
}
