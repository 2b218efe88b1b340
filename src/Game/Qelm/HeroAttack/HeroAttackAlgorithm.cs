namespace Orvik.Qelm;

/// <summary>
/// Turns the hits that the players rolled into damage. An attack that was taken back and is entered again must come out
/// the same, so each draw has its fixed place in the order.
/// </summary>
public static class HeroAttackAlgorithm
{
    /// <summary>Names the ability of part B that acted, for the tree of the attack: it carries out what only a tree can.</summary>
    public const string ABILITY_B_VARIABLE = "Secondary Ability B";

    public const string ABILITY_C_VARIABLE = "Secondary Ability C";

    /// <summary>Tells the tree that the ability of part C acts twice.</summary>
    public const string ABILITY_C_AGAIN_VARIABLE = "Secondary Ability C Second Trigger";

    private const string ZealotRuneDefense = "ENEMY_DEFEND_ZEALOT_RUNE";

    /// <summary>To be called when an encounter begins, or goes on from a save.</summary>
    public static void ResetAttackAlgorithm(bool isResuming)
    {
        if (!isResuming) ShadowBracerUses.Reset();
    }

    /// <summary>To be called before an attack: only the abilities that happen note themselves.</summary>
    /// <param name="heroAttackBB">The variables of the attack's tree.</param>
    public static void ForgetAbilities(IBlackboard heroAttackBB)
    {
        heroAttackBB.SetValue(ABILITY_B_VARIABLE, "");
        heroAttackBB.SetValue(ABILITY_C_VARIABLE, "");
        heroAttackBB.SetValue(ABILITY_C_AGAIN_VARIABLE, false);
    }

    /// <summary>Whether the hero's shadow bracers will help in the next attack.</summary>
    public static bool IsShadowBracerActive(SerializedPlayer player) => ShadowBracerUses.AreActive(player);

    /// <summary>What an exposed enemy takes on top of the damage of all hits.</summary>
    public static int GetDamageFromExposure(int damage) => (int)MathF.Ceiling(GameConstants.DEFAULT_EXPOSE_MODIFIER * damage);

    /// <param name="dialog">Where the players may have said which abilities happen.</param>
    /// <param name="player">The attacker.</param>
    /// <param name="conditions">What the attack inflicted on the table.</param>
    /// <param name="weapon">The weapon used.</param>
    /// <param name="hitCount">What the players rolled.</param>
    /// <param name="enemy">The target. It keeps its health: the tree of the attack takes that.</param>
    /// <param name="heroAttackBB">The variables of that tree.</param>
    public static HeroAttackData PerformHeroAttack(
        UIHeroAttackDialog dialog, SerializedPlayer player, EnemyConditions conditions, SerializedWeapon weapon, int hitCount,
        SerializedEnemy enemy, IBlackboard heroAttackBB)
    {
        var attack = new AttackInProgress(player, weapon, hitCount, enemy);
        var abilities = new AttackAbilities(attack, heroAttackBB);
        var trinkets = new AttackTrinkets(attack);
        HeroAttackData data = attack.Data;

        SavedRecords.Change(ref enemy.CurrentConditions, enemy.CurrentConditions | conditions);
        data.TrinketExtraDamagePerHit = trinkets.UseForHits();
        if (hitCount > 0) abilities.Roll(dialog);
        ResolveHits(attack, abilities);
        if (enemy.IsExposed) data.TotalDamageFromEffects = GetDamageFromExposure(data.TotalDamage);
        attack.Deal(data.TotalDamageFromEffects);
        abilities.CheckForApplyEffect(EffectTiming.AfterHitLoop);
        attack.Deal(data.DamageFromWeaponAbilityPartB + data.DamageFromWeaponAbilityPartC);
        trinkets.AddDamage();
        data.TotalDefense = RollDefense(enemy);
        abilities.CheckForApplyEffect(EffectTiming.AfterDefenseCalculation);
        AttackDiscoveries.DiscoverVulnerabilities(attack);
        abilities.CheckForApplyEffect(EffectTiming.None);
        Conclude(attack);
        AttackSounds.Play(attack);
        return data;
    }

    /// <summary>Abilities can add hits while they are worked out.</summary>
    private static void ResolveHits(AttackInProgress attack, AttackAbilities abilities)
    {
        for (int i = 0; i < attack.HitCount; i++)
        {
            abilities.CheckForApplyEffect(EffectTiming.HitLoopBeforeDamageCalculation);
            attack.DamageOfHit = attack.Damage + attack.Data.TrinketExtraDamagePerHit + attack.Player.DamageBonus;
            abilities.CheckForApplyEffect(EffectTiming.HitLoopAfterDamageCalculation);
            int weakness = attack.WeaknessModifier * attack.Enemy.GetWeakAgainstCount(attack.AllTraits);
            int resistance = attack.Enemy.GetResistAgainstCount(attack.AllTraits);
            attack.Data.TotalDamageFromWeakness += weakness;
            attack.Data.TotalDefenseFromResistance += resistance;
            attack.DealAsHit(Math.Max(0, attack.DamageOfHit + weakness - resistance));
        }
    }

    private static int RollDefense(SerializedEnemy enemy)
    {
        int defense = 0;
        if (enemy.DefenseDisableCount > 0) enemy.DefenseDisableCount--;
        else defense = Math.Max(GameConstants.ENEMY_DEFENSE_MIN, enemy.Defense + enemy.TemporaryDefense + enemy.TemporaryRoundDefense);
        OrvikDebug.LogFormat("Defence {0} in difficulty {1}", defense, GameData.Game.GameDifficulty);
        if (GameData.Game.GameDifficulty == DifficultySetting.Warfare) defense *= GameConstants.WARFARE_DEFENSE_MULTIPLIER;
        return defense > 0 ? RandomGenerator.Rules.Int(0, defense + 1) : 0;
    }

    private static void Conclude(AttackInProgress attack)
    {
        HeroAttackData data = attack.Data;
        bool isUnharmed = attack.Enemy.GetDefenseKey() == ZealotRuneDefense && attack.AllTraits.Contains(DamageTraits.Slash);
        data.NetDamage = isUnharmed ? 0 : Math.Max(0, data.TotalDamage - data.TotalDefense);
        data.ThreatGenerated = Math.Max(0, data.ThreatGenerated - data.TotalDefense);
        data.HitCount = attack.HitCount;
        data.HitDamage = attack.HitCount * (attack.Damage + attack.Player.DamageBonus);
        data.ExcessDamageFromWeakness = Math.Clamp(data.NetDamage - attack.Enemy.Health, 0, data.TotalDamageFromWeakness);
    }
}
