/*
 * Answers whether, and how often, damage traits meet a weakness or resistance of the enemy. There
 * are two sources: the traits of its model, filtered by difficulty, and the list gained in play.
 * The questions about weakness and resistance, for one trait or several, all end in the
 * single-trait IsWeakOrResistAgainst. The Add methods write to the gained list alone.
 */
namespace Orvik.Qelm;

// What hurts an enemy more, and what less.
public sealed partial class SerializedEnemy
{
    public bool IsWeakAgainst(DamageTraits trait) => IsWeakOrResistAgainst(trait, EnemyTraitType.Weakness);

    public bool IsResistAgainst(DamageTraits trait) => IsWeakOrResistAgainst(trait, EnemyTraitType.Resistance);

    /// <summary>
    /// Without a model this is false even for a gained trait, so AfterReading sets Model before it
    /// asks.
    /// </summary>
    public bool IsWeakOrResistAgainst(DamageTraits trait, EnemyTraitType type) =>
        Model != null && (ActiveTraitsOfModel.Any(own => own.TraitValue == trait && own.TraitType == type)
            || TraitIsTemporary(trait, type));

    public bool IsWeakAgainst(IEnumerable<DamageTraits>? traits) => GetWeakAgainstCount(traits) > 0;

    public bool IsResistAgainst(IEnumerable<DamageTraits>? traits) => GetResistAgainstCount(traits) > 0;

    public bool IsWeakOrResistAgainst(IEnumerable<DamageTraits>? traits, EnemyTraitType type) =>
        GetWeakOrResistAgainstCount(traits, type) > 0;

    public int GetWeakAgainstCount(IEnumerable<DamageTraits>? traits) =>
        GetWeakOrResistAgainstCount(traits, EnemyTraitType.Weakness);

    public int GetResistAgainstCount(IEnumerable<DamageTraits>? traits) =>
        GetWeakOrResistAgainstCount(traits, EnemyTraitType.Resistance);

    /// <summary>
    /// Counts the entries passed in, not those of the enemy: a matching trait passed twice counts
    /// 2, while one that both model and play supply counts 1. Null gives 0.
    /// </summary>
    public int GetWeakOrResistAgainstCount(IEnumerable<DamageTraits>? traits, EnemyTraitType type) =>
        traits?.Count(trait => IsWeakOrResistAgainst(trait, type)) ?? 0;

    /// <summary>Some traits show only in a hard game; while no game is played, they don't.</summary>
    public static bool TraitIsActive(AppliedDamageTrait trait) => trait.TraitIs switch
    {
        EnemyTraitActive.AlwaysOn => true,
        EnemyTraitActive.HighDifficultyOnly => GameData.Current?.GameDifficulty is DifficultySetting.Heroic or DifficultySetting.Warfare,
        _ => false
    };

    public bool TraitIsTemporary(DamageTraits trait, EnemyTraitType type) =>
        AdditionalWeaknessesAndResistances.Exists(gained => gained.TraitValue == trait && gained.TraitType == type);

    /// <summary>The players' discoveries count the places of this list.</summary>
    public List<AppliedDamageTrait> GetAllWeaknessesAndResistances() =>
        [.. ActiveTraitsOfModel, .. AdditionalWeaknessesAndResistances];

    public void AddTemporaryWeakness(DamageTraits trait) => AddTemporaryWeaknessOrResistance(trait, EnemyTraitType.Weakness);

    public void AddTemporaryResistance(DamageTraits trait) => AddTemporaryWeaknessOrResistance(trait, EnemyTraitType.Resistance);

    /// <summary>
    /// Nothing here looks at the model, so a trait that it already has can be gained as well.
    /// </summary>
    public void AddTemporaryWeaknessOrResistance(DamageTraits trait, EnemyTraitType type) =>
        AdditionalWeaknessesAndResistances.AddUniqueItem(new AppliedDamageTrait(type, trait));

    /// <summary>
    /// Filtered anew on each use, so the difficulty shifts places in the full list: with two
    /// constant traits and one for hard games, the first gained trait is at 2 on Standard and at 3
    /// on Heroic.
    /// </summary>
    private IEnumerable<AppliedDamageTrait> ActiveTraitsOfModel =>
        Model?.WeaknessesAndResistances.Where(TraitIsActive) ?? [];
}
