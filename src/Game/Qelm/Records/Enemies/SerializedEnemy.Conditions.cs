using System.Numerics;

namespace Orvik.Qelm;

// How an enemy fares.
public sealed partial class SerializedEnemy
{
    /// <summary>The most that its defence would stop of the next blow.</summary>
    public int PresentDefense => DefenseDisableCount > 0 ? 0 : Math.Max(0, Defense + TemporaryDefense + TemporaryRoundDefense);

    public bool IsDazed { get => Has(EnemyConditions.Dazed); set => Set(EnemyConditions.Dazed, value); }

    public bool IsEnfeebled { get => Has(EnemyConditions.Enfeebled); set => Set(EnemyConditions.Enfeebled, value); }

    public bool IsAfflicted { get => Has(EnemyConditions.Afflicted); set => Set(EnemyConditions.Afflicted, value); }

    public bool IsSlowed { get => Has(EnemyConditions.Slowed); set => Set(EnemyConditions.Slowed, value); }

    public bool IsExposed { get => Has(EnemyConditions.Exposed); set => Set(EnemyConditions.Exposed, value); }

    public bool IsDoomed { get => Has(EnemyConditions.Doomed); set => Set(EnemyConditions.Doomed, value); }

    public bool IsConfused { get => Has(EnemyConditions.Confused); set => Set(EnemyConditions.Confused, value); }

    public bool IsDamaged => Health < StartingHealth;

    public int GetConditionCount() => BitOperations.PopCount((uint)CurrentConditions);

    public bool IsImmuneTo(EnemyConditions condition) =>
        ((ConditionImmunities | (Model?.ImmuneTo ?? 0)) & condition) != 0;

    /// <summary>Inflicts conditions that the enemy neither has nor is immune to, as far as there are any.</summary>
    public void GiveRandomConditions(int count)
    {
        EnemyConditions[] conditions = Enum.GetValues<EnemyConditions>();
        OrvikTools.Randomize(conditions);
        int given = 0;
        foreach (EnemyConditions condition in conditions)
        {
            if (IsImmuneTo(condition)) continue;
            if (!Has(condition))
            {
                Set(condition, true);
                given++;
            }
            if (given >= count) break;
        }
    }

    public string GetDefenseKey() => DefenseKeyOverride != "" ? DefenseKeyOverride : Model?.DefensiveKey ?? "";

    /// <summary>Some traits show only in a hard game; while no game is played, they don't.</summary>
    public static bool TraitIsActive(AppliedDamageTrait trait) => trait.TraitIs switch
    {
        EnemyTraitActive.AlwaysOn => true,
        EnemyTraitActive.HighDifficultyOnly => GameData.Current?.GameDifficulty is DifficultySetting.Heroic or DifficultySetting.Warfare,
        _ => false
    };

    private bool Has(EnemyConditions condition) => (CurrentConditions & condition) != 0;

    private void Set(EnemyConditions condition, bool value) => CurrentConditions = With(condition, value);

    /// <summary>The present conditions, with or without this one.</summary>
    public EnemyConditions With(EnemyConditions condition, bool value) =>
        value ? CurrentConditions | condition : CurrentConditions & ~condition;
}
