namespace Orvik.Qelm;

/// <summary>An attack while it is worked out, and what the weapon's abilities and the heroes' trinkets have made of it so far.</summary>
internal sealed class AttackInProgress(SerializedPlayer player, SerializedWeapon weapon, int hitCount, SerializedEnemy enemy)
{
    public readonly SerializedPlayer Player = player;
    public readonly SerializedWeapon Weapon = weapon;
    public readonly SerializedEnemy Enemy = enemy;
    public readonly HeroAttackData Data = new();

    public int HitCount = hitCount;

    private readonly EnemyConditions _conditionsBefore = enemy.CurrentConditions;

    /// <summary>Of each hit, before the hero's own bonus.</summary>
    public int Damage = weapon.PartA?.Damage ?? 0;

    /// <summary>Of the hit that is being worked out, before weaknesses and resistances.</summary>
    public int DamageOfHit;

    /// <summary>What each weakness adds to a hit.</summary>
    public int WeaknessModifier = GameConstants.DEFAULT_WEAKNESS_MODIFIER;

    /// <summary>The ability of the weapon's part B makes that of part C act once more.</summary>
    public bool IsAbilityCRepeated;

    public DamageTraits[] WeaponTraits => Weapon.PartA?.Traits ?? [];

    /// <summary>With what this attack has gained. A trait can stand there twice, and then counts twice.</summary>
    public IEnumerable<DamageTraits> AllTraits => WeaponTraits.Concat(Data.TemporaryDamageTraits);

    public bool IsEnemyWeak => Enemy.IsWeakAgainst(AllTraits);

    public bool WasEnemyAttackedThisRound => GameData.Game.FeatsData.WasEnemyAttackedThisRound(Enemy.GUID);

    /// <summary>What the heroes' cards and abilities add in this attack doesn't count.</summary>
    public bool HadBefore(EnemyConditions condition) => (_conditionsBefore & condition) != 0;

    /// <summary>Damage adds as much threat.</summary>
    public void Deal(int damage)
    {
        Data.TotalDamage += damage;
        Data.ThreatGenerated += damage;
    }

    /// <summary>The players see it beside the hits that they rolled.</summary>
    public void DealAsHit(int damage)
    {
        Data.HitsResults.Add(damage);
        Deal(damage);
    }

    public void AddTrait(DamageTraits trait)
    {
        if (!WeaponTraits.Contains(trait)) Data.TemporaryDamageTraits.AddUniqueItem(trait);
    }

    public void Inflict(params ReadOnlySpan<SerializedEnemy.BoolFields> conditions) => InflictOn(Enemy, conditions);

    public static void InflictOn(SerializedEnemy enemy, ReadOnlySpan<SerializedEnemy.BoolFields> conditions)
    {
        foreach (SerializedEnemy.BoolFields condition in conditions) SerializedEnemy.SetBoolField(enemy, condition, true);
    }
}
