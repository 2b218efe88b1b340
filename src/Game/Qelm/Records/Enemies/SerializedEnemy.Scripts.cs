/*
 * Lets dialogue trees read and write an enemy's values by field number, with a getter and a setter
 * for each of integers, strings and booleans. Plain fields are written through Change, while the
 * place in the list of enemies goes through MoveTo, which marks the game data dirty itself.
 * Conditions have no fields of their own: GetCondition turns their numbers into flags of
 * CurrentConditions. The Refresh methods then carry changes to the figures and the enemy menu, as
 * far as these exist.
 */
namespace Orvik.Qelm;

// What dialogue trees can read and write by number.
public sealed partial class SerializedEnemy
{
    /// <summary>
    /// The floor for health set by number, so health may go below 0 but not below this.
    /// </summary>
    private const int LeastHealth = -99;

    /// <summary>
    /// An unknown number reads as 0, just like a value that is 0. Index is looked up in the list of
    /// enemies and is -1 for an enemy that isn't in it.
    /// </summary>
    public static int GetIntField(SerializedEnemy enemy, IntFields field) => field switch
    {
        IntFields.Health => enemy.Health,
        IntFields.Defense => enemy.Defense,
        IntFields.Shield => enemy.Shield,
        IntFields.TargetPlayerIndex => enemy.TargetPlayerIndex,
        IntFields.BaseAttack => enemy.BaseAttack,
        IntFields.StrongAgainstValue => enemy.StrongAgainstValue,
        IntFields.WeakAgainstValue => enemy.WeakAgainstValue,
        IntFields.StartingHealth => enemy.StartingHealth,
        IntFields.Index => GameData.Game.Enemies.IndexOf(enemy),
        IntFields.ConditionImmunities => (int)enemy.ConditionImmunities,
        IntFields.TemporaryDefense => enemy.TemporaryDefense,
        IntFields.DefenseDisableCount => enemy.DefenseDisableCount,
        IntFields.Tier => enemy.Tier,
        IntFields.ActivationSpeedDelta => enemy.ActivationDeltas.Speed,
        IntFields.ActivationDamageDelta => enemy.ActivationDeltas.Damage,
        IntFields.ActivationAimDelta => enemy.ActivationDeltas.Aim,
        IntFields.ActivationAttackDelta => enemy.ActivationDeltas.Attack,
        IntFields.ActivationRangeDelta => enemy.ActivationDeltas.Range,
        IntFields.ActivationHealingDelta => enemy.ActivationDeltas.Healing,
        IntFields.ActivationShieldDelta => enemy.ActivationDeltas.Shield,
        IntFields.TemporaryRoundDefense => enemy.TemporaryRoundDefense,
        _ => 0
    };

    /// <summary>The tier stays what it was when the enemy appeared.</summary>
    public static void SetIntField(SerializedEnemy enemy, IntFields field, int value)
    {
        // A number without a case changes nothing and reports nothing.
        switch (field)
        {
            // With a StartingHealth of 10, 15 becomes 10, 4 stays 4 and -150 becomes -99. The
            // floor is applied last, so it wins over the upper limit.
            case IntFields.Health: Change(ref enemy.Health, Math.Max(LeastHealth, Math.Min(value, enemy.StartingHealth))); break;
            case IntFields.Defense: Change(ref enemy.Defense, Math.Max(0, value)); break;
            case IntFields.Shield: Change(ref enemy.Shield, Math.Max(0, value)); break;
            case IntFields.TargetPlayerIndex: Change(ref enemy.TargetPlayerIndex, value); break;
            case IntFields.BaseAttack: Change(ref enemy.BaseAttack, value); break;
            case IntFields.StrongAgainstValue: Change(ref enemy.StrongAgainstValue, value); break;
            case IntFields.WeakAgainstValue: Change(ref enemy.WeakAgainstValue, value); break;
            // Leaves Health as it is. To raise both, write this one first, or the old value still
            // caps Health.
            case IntFields.StartingHealth: Change(ref enemy.StartingHealth, value); break;
            case IntFields.Index: MoveTo(enemy, value); break;
            // Replaces the whole set of the enemy's own immunities, with the number read as
            // combined flags. Those of the model still apply, and conditions it already has stay.
            case IntFields.ConditionImmunities: Change(ref enemy.ConditionImmunities, (EnemyConditions)value); break;
            // May be negative, unlike Defense: PresentDefense adds both and stops at 0, so 2 and
            // -5 give 0.
            case IntFields.TemporaryDefense: Change(ref enemy.TemporaryDefense, value); break;
            // While this is above 0, PresentDefense is 0 whatever the other defence values are.
            case IntFields.DefenseDisableCount: Change(ref enemy.DefenseDisableCount, value); break;
            case IntFields.ActivationSpeedDelta: Change(ref enemy.ActivationDeltas.Speed, value); break;
            // CalculateDamageBasedOnEnfeeblment stores the whole damage here, so it overwrites
            // what a tree has set.
            case IntFields.ActivationDamageDelta: Change(ref enemy.ActivationDeltas.Damage, value); break;
            case IntFields.ActivationAimDelta: Change(ref enemy.ActivationDeltas.Aim, value); break;
            case IntFields.ActivationAttackDelta: Change(ref enemy.ActivationDeltas.Attack, value); break;
            case IntFields.ActivationRangeDelta: Change(ref enemy.ActivationDeltas.Range, value); break;
            case IntFields.ActivationHealingDelta: Change(ref enemy.ActivationDeltas.Healing, value); break;
            case IntFields.ActivationShieldDelta: Change(ref enemy.ActivationDeltas.Shield, value); break;
            case IntFields.TemporaryRoundDefense: Change(ref enemy.TemporaryRoundDefense, value); break;
        }
    }

    /// <summary>
    /// Name is the key of the name, not the text that players see. CurrentDefenseKey is worked out
    /// from the override and the model. Type is null without a model, as is any unknown field.
    /// </summary>
    public static string? GetStringField(SerializedEnemy enemy, StringFields field) => field switch
    {
        StringFields.Name => enemy.KeyName,
        StringFields.AttackLogicOverrideGUID => enemy.AttackLogicOverrideGUID,
        StringFields.DefeatLogicOverrideGUID => enemy.DefeatLogicOverrideGUID,
        StringFields.ActivationId => enemy.ActivationId,
        StringFields.PrevActivationId => enemy.PrevActivationId,
        StringFields.ModelId => enemy.ModelId,
        StringFields.DefenseKeyOverride => enemy.DefenseKeyOverride,
        StringFields.Type => enemy.Model?.Type.ToString(),
        StringFields.PreemptiveLogicOverrideGUID => enemy.PreemptiveLogicOverrideGUID,
        StringFields.CurrentDefenseKey => enemy.GetDefenseKey(),
        StringFields.TempTargetOverride => enemy.TempTargetOverride,
        _ => null
    };

    public static void SetStringField(SerializedEnemy enemy, StringFields field, string value)
    {
        // CurrentDefenseKey has no case, as it is derived; DefenseKeyOverride is the way to change
        // it.
        switch (field)
        {
            case StringFields.Name: Change(ref enemy.KeyName, value); break;
            case StringFields.AttackLogicOverrideGUID: Change(ref enemy.AttackLogicOverrideGUID, value); break;
            case StringFields.DefeatLogicOverrideGUID: Change(ref enemy.DefeatLogicOverrideGUID, value); break;
            // Activation looks its card up by this id, so the enemy has another card at once,
            // while ActivationDeltas keep their values.
            case StringFields.ActivationId: Change(ref enemy.ActivationId, value); break;
            case StringFields.PrevActivationId: Change(ref enemy.PrevActivationId, value); break;
            case StringFields.ModelId: OrvikDebug.LogError("You cannot set an enemy's ModelId."); break;
            case StringFields.DefenseKeyOverride: Change(ref enemy.DefenseKeyOverride, value); break;
            case StringFields.Type: OrvikDebug.LogError("You cannot set an enemy's Type."); break;
            case StringFields.PreemptiveLogicOverrideGUID: Change(ref enemy.PreemptiveLogicOverrideGUID, value); break;
            case StringFields.TempTargetOverride: Change(ref enemy.TempTargetOverride, value); break;
        }
    }

    /// <summary>
    /// Fields that aren't conditions are listed; the rest go through GetCondition, and a number it
    /// doesn't know reads as false.
    /// </summary>
    public static bool GetBoolField(SerializedEnemy enemy, BoolFields field) => field switch
    {
        BoolFields.IsNamed => enemy.IsNamed,
        BoolFields.HasActivated => enemy.HasActivated,
        BoolFields.HasDefended => enemy.HasDefended,
        BoolFields.HasTactic => enemy.HasTactic,
        BoolFields.WasAttackedThisRound => enemy.WasAttackedThisRound,
        BoolFields.ShowDefenseAfterAttack => enemy.Model?.ShowDefenseAfterAttack == true,
        BoolFields.IsSpecial => enemy.IsSpecial,
        BoolFields.IsUnkillableByManualDefeat => enemy.IsUnkillableByManualDefeat,
        _ => GetCondition(field) is { } condition && enemy.Has(condition)
    };

    /// <summary>A condition that the enemy is immune to stays away. What the model says can't be changed.</summary>
    public static void SetBoolField(SerializedEnemy enemy, BoolFields field, bool value)
    {
        switch (field)
        {
            case BoolFields.HasActivated: Change(ref enemy.HasActivated, value); break;
            case BoolFields.HasDefended: Change(ref enemy.HasDefended, value); break;
            case BoolFields.HasTactic: Change(ref enemy.HasTactic, value); break;
            case BoolFields.WasAttackedThisRound: Change(ref enemy.WasAttackedThisRound, value); break;
            case BoolFields.IsSpecial: Change(ref enemy.IsSpecial, value); break;
            case BoolFields.IsUnkillableByManualDefeat: Change(ref enemy.IsUnkillableByManualDefeat, value); break;
            default:
                // Immunity blocks only the giving, so a condition can be taken from an immune
                // enemy too. With returns the complete set with one flag changed: Dazed and Slowed
                // without Slowed leaves Dazed.
                if (GetCondition(field) is { } condition && !(value && enemy.IsImmuneTo(condition)))
                    Change(ref enemy.CurrentConditions, enemy.With(condition, value));
                break;
        }
        // Runs after every call, also when the value was refused or the same as before.
        enemy.RefreshViews();
    }

    /// <summary>
    /// Takes the field by reference, so that SavedRecords.Change can write to the enemy itself. New
    /// cases in the setters should use it rather than assign directly.
    /// </summary>
    private static void Change<T>(ref T field, T value) => SavedRecords.Change(ref field, value);

    /// <summary>
    /// Null means that the field is no condition; the getter then answers false and the setter does
    /// nothing. A new condition needs its entry here to be reachable by number.
    /// </summary>
    private static EnemyConditions? GetCondition(BoolFields field) => field switch
    {
        BoolFields.IsDazed => EnemyConditions.Dazed,
        BoolFields.IsEnfeebled => EnemyConditions.Enfeebled,
        BoolFields.IsAfflicted => EnemyConditions.Afflicted,
        BoolFields.IsSlowed => EnemyConditions.Slowed,
        BoolFields.IsExposed => EnemyConditions.Exposed,
        BoolFields.IsDoomed => EnemyConditions.Doomed,
        BoolFields.IsConfused => EnemyConditions.Confused,
        _ => null
    };

    /// <summary>
    /// The index is the place that the enemy has after the move: in A, B, C, D, moving B to 3 gives
    /// A, C, D, B.
    /// </summary>
    private static void MoveTo(SerializedEnemy enemy, int index)
    {
        List<SerializedEnemy> enemies = GameData.Game.Enemies;
        // Nothing is marked as changed or redrawn if the enemy already stands there.
        if (enemies.IndexOf(enemy) == index) return;
        // An order in a list is no single field that Change could take, so the change is reported
        // here.
        GameData.Instance.SetDirty();
        enemies.Remove(enemy);
        // Clamped after the removal, when the list is one shorter: among four enemies, 9 becomes
        // 3, the last place, and -2 becomes 0.
        enemies.Insert(Math.Clamp(index, 0, enemies.Count), enemy);
        RefreshAllViews();
    }

    /// <summary>For when the enemies have another order, or are new records.</summary>
    public static void RefreshAllViews()
    {
        // The two views are checked separately, as either may not exist yet.
        if (EnemyView.IsInitialized) EnemyView.Instance.SyncTo(GameData.Game.Enemies);
        if (UIGame.IsInitialized) UIGame.Instance.EnemyMenu.SyncTo(GameData.Game.Enemies);
    }

    /// <summary>Shows a change on the enemy's figure and tab.</summary>
    public void RefreshViews()
    {
        // An enemy without a figure or a tab is passed over.
        if (EnemyView.IsInitialized) EnemyView.Instance.GetPreview(this)?.SyncTo(this);
        if (UIGame.IsInitialized) UIGame.Instance.EnemyMenu.GetMiniTab(this)?.SyncTo(this);
    }
}
