namespace Orvik.Qelm;

/// <summary>
/// Turns the hits that the players rolled into damage. An attack that was taken back and is entered again must come out
/// the same, so each draw has its fixed place in the order.
/// </summary>
public sealed partial class HeroAttackAlgorithm
{
    private const string ZealotRuneDefense = "ENEMY_DEFEND_ZEALOT_RUNE";

    private readonly SerializedPlayer _player;
    private readonly SerializedEnemy _enemy;
    private readonly SerializedWeapon _weapon;
    private readonly IBlackboard _heroAttackBB;
    private readonly HeroAttackData _data = new();

    // What abilities can change while the attack goes on
    private int _dmg;
    private int _dmgForHit;
    private int _hitCount;
    private int _weaknessModifier = GameConstants.DEFAULT_WEAKNESS_MODIFIER;

    private HeroAttackAlgorithm(
        SerializedPlayer player, SerializedWeapon weapon, int hitCount, SerializedEnemy enemy, IBlackboard heroAttackBB)
    {
        (_player, _weapon, _enemy, _heroAttackBB) = (player, weapon, enemy, heroAttackBB);
        (_hitCount, _dmg) = (hitCount, weapon.PartA?.Damage ?? 0);
        _abilityB = new PartAbility(weapon.PartB?.Ability, ABILITY_B_VARIABLE);
        _abilityC = new PartAbility(weapon.PartC?.Ability, ABILITY_C_VARIABLE);
    }

    private DamageTraits[] WeaponTraits => _weapon.PartA?.Traits ?? [];

    /// <summary>With what this attack has gained. A trait can stand there twice, and then counts twice.</summary>
    private IEnumerable<DamageTraits> AllTraits => WeaponTraits.Concat(_data.TemporaryDamageTraits);

    private bool IsEnemyWeak => _enemy.IsWeakAgainst(AllTraits);

    private bool WasEnemyAttackedThisRound => GameData.Game.FeatsData.WasEnemyAttackedThisRound(_enemy.GUID);

    /// <param name="dialog">Where the players may have said which abilities happen.</param>
    /// <param name="player">The attacker.</param>
    /// <param name="conditions">What the attack inflicted on the table.</param>
    /// <param name="weapon">The weapon used.</param>
    /// <param name="hitCount">What the players rolled.</param>
    /// <param name="enemy">The target. It keeps its health: the tree of the attack takes that.</param>
    /// <param name="heroAttackBB">The variables of that tree.</param>
    public static HeroAttackData PerformHeroAttack(
        UIHeroAttackDialog dialog, SerializedPlayer player, EnemyConditions conditions, SerializedWeapon weapon, int hitCount,
        SerializedEnemy enemy, IBlackboard heroAttackBB) =>
        new HeroAttackAlgorithm(player, weapon, hitCount, enemy, heroAttackBB).Resolve(dialog, conditions);

    private HeroAttackData Resolve(UIHeroAttackDialog dialog, EnemyConditions conditions)
    {
        SavedRecords.Change(ref _enemy.CurrentConditions, _enemy.CurrentConditions | conditions);
        _data.TrinketExtraDamagePerHit = UseTrinketForHits();
        if (_hitCount > 0) RollAbilities(dialog);
        ResolveHits();
        if (_enemy.IsExposed) _data.TotalDamageFromEffects = (int)MathF.Ceiling(GameConstants.DEFAULT_EXPOSE_MODIFIER * _data.TotalDamage);
        Deal(_data.TotalDamageFromEffects);
        CheckForApplyEffect(EffectTiming.AfterHitLoop);
        Deal(_data.DamageFromWeaponAbilityPartB + _data.DamageFromWeaponAbilityPartC);
        AddTrinketDamage();
        _data.TotalDefense = RollDefense();
        CheckForApplyEffect(EffectTiming.AfterDefenseCalculation);
        DiscoverVulnerabilities();
        CheckForApplyEffect(EffectTiming.None);
        Conclude();
        PlaySounds();
        return _data;
    }

    private void ResolveHits()
    {
        for (int i = 0; i < _hitCount; i++)
        {
            CheckForApplyEffect(EffectTiming.HitLoopBeforeDamageCalculation);
            _dmgForHit = _dmg + _data.TrinketExtraDamagePerHit + _player.DamageBonus;
            CheckForApplyEffect(EffectTiming.HitLoopAfterDamageCalculation);
            int weakness = _weaknessModifier * _enemy.GetWeakAgainstCount(AllTraits);
            int resistance = _enemy.GetResistAgainstCount(AllTraits);
            _data.TotalDamageFromWeakness += weakness;
            _data.TotalDefenseFromResistance += resistance;
            DealAsHit(Math.Max(0, _dmgForHit + weakness - resistance));
        }
    }

    private int RollDefense()
    {
        int defense = 0;
        if (_enemy.DefenseDisableCount > 0) _enemy.DefenseDisableCount--;
        else defense = Math.Max(GameConstants.ENEMY_DEFENSE_MIN, _enemy.Defense + _enemy.TemporaryDefense + _enemy.TemporaryRoundDefense);
        OrvikDebug.LogFormat("Defence {0} in difficulty {1}", defense, GameData.Game.GameDifficulty);
        if (GameData.Game.GameDifficulty == DifficultySetting.Warfare) defense *= GameConstants.WARFARE_DEFENSE_MULTIPLIER;
        return defense > 0 ? RandomGenerator.Rules.Int(0, defense + 1) : 0;
    }

    private void Conclude()
    {
        bool isUnharmed = _enemy.GetDefenseKey() == ZealotRuneDefense && AllTraits.Contains(DamageTraits.Slash);
        _data.NetDamage = isUnharmed ? 0 : Math.Max(0, _data.TotalDamage - _data.TotalDefense);
        _data.ThreatGenerated = Math.Max(0, _data.ThreatGenerated - _data.TotalDefense);
        _data.HitCount = _hitCount;
        _data.HitDamage = _hitCount * (_dmg + _player.DamageBonus);
        _data.ExcessDamageFromWeakness = Math.Clamp(_data.NetDamage - _enemy.Health, 0, _data.TotalDamageFromWeakness);
    }

    /// <summary>Whoever does damage draws as much attention.</summary>
    private void Deal(int damage)
    {
        _data.TotalDamage += damage;
        _data.ThreatGenerated += damage;
    }

    /// <summary>The players see it beside the hits that they rolled.</summary>
    private void DealAsHit(int damage)
    {
        _data.HitsResults.Add(damage);
        Deal(damage);
    }
}
