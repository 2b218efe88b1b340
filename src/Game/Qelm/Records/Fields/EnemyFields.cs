/*
 * Maps the fields that dialogue trees ask for onto the values of an enemy, with one table each for
 * numbers, texts and flags. An entry that hands out a ref is read in place and written through
 * SavedRecords.Change, after a limit has corrected the value if there is one. An entry with a
 * plain getter is written by its own action, or not at all if it has none. Conditions, immunities
 * and the place in the list have such actions, as they aren't plain fields of the table's type.
 */
using static Orvik.Qelm.SerializedEnemy;

namespace Orvik.Qelm;

/// <summary>What dialogue trees read and write of an enemy.</summary>
internal static class EnemyFields
{
    /// <summary>
    /// Binds only what is written through the table; code that sets the Health field directly can
    /// go lower.
    /// </summary>
    private const int LeastHealth = -99;

    /// <summary>
    /// With a StartingHealth of 12, writing 20 to Health stores 12, and -150 stores -99. A write to
    /// StartingHealth doesn't touch Health, which meets the new limit only when it is next written
    /// itself.
    /// </summary>
    public static readonly FieldTable<SerializedEnemy, IntFields, int> Numbers = new()
    {
        { IntFields.Health, enemy => ref enemy.Health, (enemy, value) => Math.Max(LeastHealth, Math.Min(value, enemy.StartingHealth)) },
        { IntFields.Defense, enemy => ref enemy.Defense, (_, value) => Math.Max(0, value) },
        { IntFields.Shield, enemy => ref enemy.Shield, (_, value) => Math.Max(0, value) },
        { IntFields.TargetPlayerIndex, enemy => ref enemy.TargetPlayerIndex },
        { IntFields.BaseAttack, enemy => ref enemy.BaseAttack },
        { IntFields.StrongAgainstValue, enemy => ref enemy.StrongAgainstValue },
        { IntFields.WeakAgainstValue, enemy => ref enemy.WeakAgainstValue },
        { IntFields.StartingHealth, enemy => ref enemy.StartingHealth },
        { IntFields.Index, enemy => GameData.Game.Enemies.IndexOf(enemy), MoveTo },
        { IntFields.ConditionImmunities, enemy => (int)enemy.ConditionImmunities, SetImmunities },
        { IntFields.TemporaryDefense, enemy => ref enemy.TemporaryDefense },
        { IntFields.DefenseDisableCount, enemy => ref enemy.DefenseDisableCount },
        // It stays what it was when the enemy appeared.
        { IntFields.Tier, enemy => enemy.Tier },
        { IntFields.ActivationSpeedDelta, enemy => ref enemy.ActivationDeltas.Speed },
        { IntFields.ActivationDamageDelta, enemy => ref enemy.ActivationDeltas.Damage },
        { IntFields.ActivationAimDelta, enemy => ref enemy.ActivationDeltas.Aim },
        { IntFields.ActivationAttackDelta, enemy => ref enemy.ActivationDeltas.Attack },
        { IntFields.ActivationRangeDelta, enemy => ref enemy.ActivationDeltas.Range },
        { IntFields.ActivationHealingDelta, enemy => ref enemy.ActivationDeltas.Healing },
        { IntFields.ActivationShieldDelta, enemy => ref enemy.ActivationDeltas.Shield },
        { IntFields.TemporaryRoundDefense, enemy => ref enemy.TemporaryRoundDefense },
    };

    /// <summary>
    /// A write to ModelId or Type logs an error and leaves the enemy as it is; one to
    /// CurrentDefenseKey is ignored silently. Type reads as null while there is no model.
    /// </summary>
    public static readonly FieldTable<SerializedEnemy, StringFields, string> Texts = new()
    {
        { StringFields.Name, enemy => ref enemy.KeyName },
        { StringFields.AttackLogicOverrideGUID, enemy => ref enemy.AttackLogicOverrideGUID },
        { StringFields.DefeatLogicOverrideGUID, enemy => ref enemy.DefeatLogicOverrideGUID },
        { StringFields.ActivationId, enemy => ref enemy.ActivationId },
        { StringFields.PrevActivationId, enemy => ref enemy.PrevActivationId },
        { StringFields.ModelId, enemy => enemy.ModelId, (_, _) => OrvikDebug.LogError("You cannot set an enemy's ModelId.") },
        { StringFields.DefenseKeyOverride, enemy => ref enemy.DefenseKeyOverride },
        { StringFields.Type, enemy => enemy.Model?.Type.ToString(), (_, _) => OrvikDebug.LogError("You cannot set an enemy's Type.") },
        { StringFields.PreemptiveLogicOverrideGUID, enemy => ref enemy.PreemptiveLogicOverrideGUID },
        { StringFields.CurrentDefenseKey, enemy => enemy.GetDefenseKey() },
        { StringFields.TempTargetOverride, enemy => ref enemy.TempTargetOverride },
    };

    /// <summary>
    /// The conditions share the one value CurrentConditions, so there is no bool to hand out by ref
    /// and Inflict writes them. IsNamed and ShowDefenseAfterAttack have no write action, so setting
    /// them does nothing.
    /// </summary>
    public static readonly FieldTable<SerializedEnemy, BoolFields, bool> Flags = new()
    {
        { BoolFields.IsDazed, enemy => enemy.IsDazed, Inflict(EnemyConditions.Dazed) },
        { BoolFields.IsEnfeebled, enemy => enemy.IsEnfeebled, Inflict(EnemyConditions.Enfeebled) },
        { BoolFields.IsAfflicted, enemy => enemy.IsAfflicted, Inflict(EnemyConditions.Afflicted) },
        { BoolFields.IsSlowed, enemy => enemy.IsSlowed, Inflict(EnemyConditions.Slowed) },
        { BoolFields.IsExposed, enemy => enemy.IsExposed, Inflict(EnemyConditions.Exposed) },
        { BoolFields.IsDoomed, enemy => enemy.IsDoomed, Inflict(EnemyConditions.Doomed) },
        { BoolFields.IsNamed, enemy => enemy.IsNamed },
        { BoolFields.HasActivated, enemy => ref enemy.HasActivated },
        { BoolFields.HasDefended, enemy => ref enemy.HasDefended },
        { BoolFields.HasTactic, enemy => ref enemy.HasTactic },
        { BoolFields.WasAttackedThisRound, enemy => ref enemy.WasAttackedThisRound },
        { BoolFields.ShowDefenseAfterAttack, enemy => enemy.Model?.ShowDefenseAfterAttack == true },
        { BoolFields.IsSpecial, enemy => ref enemy.IsSpecial },
        { BoolFields.IsConfused, enemy => enemy.IsConfused, Inflict(EnemyConditions.Confused) },
        { BoolFields.IsUnkillableByManualDefeat, enemy => ref enemy.IsUnkillableByManualDefeat },
    };

    /// <summary>A condition that the enemy is immune to stays away.</summary>
    private static Action<SerializedEnemy, bool> Inflict(EnemyConditions condition) => (enemy, value) =>
    {
        // Immunity stops only the setting of a condition. Clearing goes through, so one that came
        // before the immunity can still be removed.
        if (!(value && enemy.IsImmuneTo(condition))) SavedRecords.Change(ref enemy.CurrentConditions, enemy.With(condition, value));
    };

    /// <summary>
    /// The number replaces the whole value, so a tree that wants to keep the old immunities has to
    /// include them. Conditions that the enemy already has stay.
    /// </summary>
    private static void SetImmunities(SerializedEnemy enemy, int value) =>
        SavedRecords.Change(ref enemy.ConditionImmunities, (EnemyConditions)value);

    private static void MoveTo(SerializedEnemy enemy, int index)
    {
        List<SerializedEnemy> enemies = GameData.Game.Enemies;
        // Writing the place it already has must not mark the game dirty or refresh the views.
        if (enemies.IndexOf(enemy) == index) return;
        GameData.Instance.SetDirty();
        enemies.Remove(enemy);
        // The count is taken after the removal, so index is the final place. In A, B, C, D, moving
        // A to 2 gives B, C, A, D; moving it to 9 is clamped to 3, the end.
        enemies.Insert(Math.Clamp(index, 0, enemies.Count), enemy);
        RefreshAllViews();
    }
}
