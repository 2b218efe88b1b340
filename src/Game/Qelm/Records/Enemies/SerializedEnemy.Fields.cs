/*
 * Numbers the values of an enemy and passes reads and writes to the tables in EnemyFields: Numbers
 * for integers, Texts for strings and Flags for booleans. A number has a meaning only together
 * with its enum: 3 is TargetPlayerIndex, ActivationId or IsSlowed. SetBoolField also refreshes the
 * enemy's views.
 */
namespace Orvik.Qelm;

// The numbers under which trees know the values of an enemy.
public sealed partial class SerializedEnemy
{
    public static int GetIntField(SerializedEnemy enemy, IntFields field) => EnemyFields.Numbers.Get(enemy, field);

    public static void SetIntField(SerializedEnemy enemy, IntFields field, int value) => EnemyFields.Numbers.Set(enemy, field, value);

    public static string? GetStringField(SerializedEnemy enemy, StringFields field) => EnemyFields.Texts.Get(enemy, field);

    public static void SetStringField(SerializedEnemy enemy, StringFields field, string value) =>
        EnemyFields.Texts.Set(enemy, field, value);

    public static bool GetBoolField(SerializedEnemy enemy, BoolFields field) => EnemyFields.Flags.Get(enemy, field);

    public static void SetBoolField(SerializedEnemy enemy, BoolFields field, bool value)
    {
        EnemyFields.Flags.Set(enemy, field, value);
        // Comes after the write, so that the figure and tab are synced to the new value.
        enemy.RefreshViews();
    }

    /// <summary>
    /// Trees refer to these by number, so renumbering an entry would make them reach another value.
    /// A new entry needs an unused number; gaps are fine, as from 12 to 100.
    /// </summary>
    public enum IntFields
    {
        Health = 0,
        Defense = 1,
        Shield = 2,
        TargetPlayerIndex = 3,
        BaseAttack = 4,
        StrongAgainstValue = 5,
        WeakAgainstValue = 6,
        StartingHealth = 7,
        Index = 8,
        ConditionImmunities = 9,
        TemporaryDefense = 10,
        DefenseDisableCount = 11,
        Tier = 12,
        ActivationSpeedDelta = 100,
        ActivationDamageDelta = 101,
        ActivationAimDelta = 102,
        ActivationAttackDelta = 103,
        ActivationRangeDelta = 104,
        ActivationHealingDelta = 105,
        ActivationShieldDelta = 106,
        TemporaryRoundDefense = 107
    }

    public enum StringFields
    {
        Name = 0,
        AttackLogicOverrideGUID = 1,
        DefeatLogicOverrideGUID = 2,
        ActivationId = 3,
        PrevActivationId = 4,
        ActivationBonusId_NOT_USED = 5,
        BonusTargetId_NOT_USED = 6,
        ModelId = 7,
        DefenseKeyOverride = 8,
        Type = 9,
        PreemptiveLogicOverrideGUID = 10,
        /// <summary>
        /// Named apart from DefenseKeyOverride, which holds just the replacement.
        /// </summary>
        CurrentDefenseKey = 11,
        TempTargetOverride = 100
    }

    /// <summary>
    /// Plain numbers, not bits to combine: IsSlowed is 3, which doesn't mean IsEnfeebled and
    /// IsAfflicted together.
    /// </summary>
    public enum BoolFields
    {
        IsDazed = 0,
        IsEnfeebled = 1,
        IsAfflicted = 2,
        IsSlowed = 3,
        IsExposed = 4,
        IsDoomed = 5,
        IsNamed = 6,
        HasActivated = 100,
        HasDefended = 101,
        HasTactic = 102,
        WasAttackedThisRound = 103,
        ShowDefenseAfterAttack = 104,
        IsSpecial = 105,
        IsConfused = 106,
        IsUnkillableByManualDefeat = 107
    }

    /// <summary>The trees of an enemy that a quest can replace.</summary>
    public enum LogicOverrideFields
    {
        AttackLogic = 0,
        DefeatLogic = 1,
        PreemptiveLogic = 2
    }

    /// <summary>
    /// One kind for each of IntFields, BoolFields and StringFields, though not in the order in
    /// which those are declared.
    /// </summary>
    public enum SeralizeEnemyFieldTypes
    {
        Integer = 0,
        Boolean = 1,
        String = 2
    }
}
