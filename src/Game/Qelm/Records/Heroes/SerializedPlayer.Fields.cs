/*
 * Gives trees numbered access to a hero's values. Integers go through one table that pairs each
 * number with its way of reading and writing, while strings and the injury flag are computed by
 * read-only methods.
 */
namespace Orvik.Qelm;

// The numbers under which trees know the values of a hero.
public sealed partial class SerializedPlayer
{
    /// <summary>
    /// A ref entry hands out the field itself, so one lambda serves both directions. HealthState
    /// needs a pair with casts, since an enum field cannot be passed as a ref int. Index can be
    /// read, but its setter only logs an error.
    /// </summary>
    private static readonly FieldTable<SerializedPlayer, IntFields, int> s_numbers = new()
    {
        { IntFields.Index, player => player.Index, (_, _) => OrvikDebug.LogError("Player Index cannot be modified.") },
        { IntFields.HealthState, player => (int)player.HealthState, SetHealth },
        { IntFields.DamageBonus, player => ref player.DamageBonus },
        { IntFields.VirtueOne, player => ref player.VirtueOneValue },
        { IntFields.VirtueTwo, player => ref player.VirtueTwoValue },
    };

    public static int GetIntField(SerializedPlayer player, IntFields field) => s_numbers.Get(player, field);

    public static void SetIntField(SerializedPlayer player, IntFields field, int value) => s_numbers.Set(player, field, value);

    /// <summary>
    /// Id has no case of its own: it and any unknown number give HeroId.
    /// </summary>
    public static string? GetStringField(SerializedPlayer player, StringFields field) => field switch
    {
        StringFields.Name => player.Model?.KeyName,
        StringFields.EquippedWeaponId => player.EquippedWeapon?.Id,
        StringFields.EquippedTrinketId => player.EquippedTrinketId,
        _ => player.HeroId
    };

    /// <summary>A defeated hero is past being injured.</summary>
    public static bool GetBoolField(SerializedPlayer player, BoolFields field) =>
        field == BoolFields.IsInjured && player.HealthState is HeroHealth.MinorInjury or HeroHealth.MajorInjury;

    /// <summary>
    /// The cast does not check the range, so the value must be a number that HeroHealth defines.
    /// </summary>
    private static void SetHealth(SerializedPlayer player, int value) =>
        SavedRecords.Change(ref player.HealthState, (HeroHealth)value);

    public enum IntFields
    {
        Index = 0,
        HealthState = 1,
        DamageBonus = 2,
        VirtueOne = 3,
        VirtueTwo = 4
    }

    public enum StringFields
    {
        Id = 0,
        Name = 1,
        EquippedWeaponId = 2,
        EquippedTrinketId = 3
    }

    public enum BoolFields
    {
        IsInjured = 0
    }
}
