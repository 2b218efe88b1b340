namespace Orvik.Qelm;

/// <summary>A card that tells what an enemy does when it activates.</summary>
public sealed class EnemyActivationModel : ModelBase
{
    public int Speed;
    public int Damage;
    public int Aim;
    public int Attack;
    public int Range;
    public int Healing;
    public int Shield;
    public int Initiative;
    public TargetRanges RangeType;

    /// <summary>The card that follows this one.</summary>
    public EnemyActivationModel? NextActivation;

    /// <summary>A dialogue tree tells a further text later in the activation.</summary>
    public bool HasDelayedText;

    /// <summary>For authors; no rule reads it.</summary>
    public bool DisplayTarget;

    public bool IsRanged => RangeType is TargetRanges.Near or TargetRanges.Far;

    public static int GetIntField(EnemyActivationModel model, IntFields field) => field switch
    {
        IntFields.Speed => model.Speed,
        IntFields.Damage => model.Damage,
        IntFields.Aim => model.Aim,
        IntFields.Attack => model.Attack,
        IntFields.Range => model.Range,
        IntFields.Healing => model.Healing,
        IntFields.Shield => model.Shield,
        _ => 0
    };

    public static string? GetStringField(EnemyActivationModel model, StringFields field) =>
        field == StringFields.NextActivationId ? model.NextActivation?.Id : null;

    /// <summary>The numbers that scripts can read.</summary>
    public enum IntFields
    {
        Speed = 0,
        Damage = 1,
        Aim = 2,
        Attack = 3,
        Range = 4,
        Healing = 5,
        Shield = 6
    }

    /// <summary>The texts that scripts can read.</summary>
    public enum StringFields
    {
        NextActivationId = 0
    }
}
