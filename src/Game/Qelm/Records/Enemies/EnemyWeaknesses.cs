/*
 * Answers whether, and how often, an enemy is weak or resistant to kinds of damage. The questions
 * about weakness or resistance all come down to IsWeakOrResistAgainst for a single trait, which
 * looks at the active traits of the model first and then at those gained in play. The gained ones
 * stand in the enemy's own AdditionalWeaknessesAndResistances, and the Add methods write to that
 * list, not to the model.
 */
namespace Orvik.Qelm;

/// <summary>What hurts an enemy more, and what less: by its model, and by what it has gained in play.</summary>
public static class EnemyWeaknesses
{
    public static bool IsWeakAgainst(this SerializedEnemy enemy, DamageTraits trait) =>
        enemy.IsWeakOrResistAgainst(trait, EnemyTraitType.Weakness);

    public static bool IsResistAgainst(this SerializedEnemy enemy, DamageTraits trait) =>
        enemy.IsWeakOrResistAgainst(trait, EnemyTraitType.Resistance);

    /// <summary>
    /// Without a model the answer is false, even if a gained trait would match, because the check
    /// covers both sources.
    /// </summary>
    public static bool IsWeakOrResistAgainst(this SerializedEnemy enemy, DamageTraits trait, EnemyTraitType type) =>
        enemy.Model != null && (ListActiveOfModel(enemy).Any(own => own.TraitValue == trait && own.TraitType == type)
            || enemy.TraitIsTemporary(trait, type));

    public static bool IsWeakAgainst(this SerializedEnemy enemy, IEnumerable<DamageTraits>? traits) =>
        enemy.GetWeakAgainstCount(traits) > 0;

    public static bool IsResistAgainst(this SerializedEnemy enemy, IEnumerable<DamageTraits>? traits) =>
        enemy.GetResistAgainstCount(traits) > 0;

    public static bool IsWeakOrResistAgainst(this SerializedEnemy enemy, IEnumerable<DamageTraits>? traits, EnemyTraitType type) =>
        enemy.GetWeakOrResistAgainstCount(traits, type) > 0;

    public static int GetWeakAgainstCount(this SerializedEnemy enemy, IEnumerable<DamageTraits>? traits) =>
        enemy.GetWeakOrResistAgainstCount(traits, EnemyTraitType.Weakness);

    public static int GetResistAgainstCount(this SerializedEnemy enemy, IEnumerable<DamageTraits>? traits) =>
        enemy.GetWeakOrResistAgainstCount(traits, EnemyTraitType.Resistance);

    /// <summary>
    /// Counts entries, not different kinds: a trait listed twice counts twice. Three traits of
    /// which two match give 2, and null gives 0.
    /// </summary>
    public static int GetWeakOrResistAgainstCount(this SerializedEnemy enemy, IEnumerable<DamageTraits>? traits, EnemyTraitType type) =>
        traits?.Count(trait => enemy.IsWeakOrResistAgainst(trait, type)) ?? 0;

    /// <summary>
    /// Looks at the gained traits alone, so it needs no model.
    /// </summary>
    public static bool TraitIsTemporary(this SerializedEnemy enemy, DamageTraits trait, EnemyTraitType type) =>
        enemy.AdditionalWeaknessesAndResistances.Exists(gained => gained.TraitValue == trait && gained.TraitType == type);

    /// <summary>The players' discoveries count the places of this list.</summary>
    public static List<AppliedDamageTrait> GetAllWeaknessesAndResistances(this SerializedEnemy enemy) =>
        [.. ListActiveOfModel(enemy), .. enemy.AdditionalWeaknessesAndResistances];

    public static void AddTemporaryWeakness(this SerializedEnemy enemy, DamageTraits trait) =>
        enemy.AddTemporaryWeaknessOrResistance(trait, EnemyTraitType.Weakness);

    public static void AddTemporaryResistance(this SerializedEnemy enemy, DamageTraits trait) =>
        enemy.AddTemporaryWeaknessOrResistance(trait, EnemyTraitType.Resistance);

    /// <summary>
    /// Type and trait are kept as a pair, so a weakness and a resistance to the same trait are two
    /// different entries.
    /// </summary>
    public static void AddTemporaryWeaknessOrResistance(this SerializedEnemy enemy, DamageTraits trait, EnemyTraitType type) =>
        enemy.AdditionalWeaknessesAndResistances.AddUniqueItem(new AppliedDamageTrait(type, trait));

    /// <summary>
    /// Filtered anew whenever it is enumerated, so a change of difficulty can alter which traits
    /// count. No model gives an empty sequence.
    /// </summary>
    private static IEnumerable<AppliedDamageTrait> ListActiveOfModel(SerializedEnemy enemy) =>
        enemy.Model?.WeaknessesAndResistances.Where(SerializedEnemy.TraitIsActive) ?? [];
}
