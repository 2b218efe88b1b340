/*
 * Lets trees read and change a hero's values by number, through one switch for each direction. An
 * unknown number reads as 0, or as the hero's id among the strings, and writing to it changes
 * nothing.
 */
namespace Orvik.Qelm;

// What dialogue trees can read and write by number.
public sealed partial class SerializedPlayer
{
    public static int GetIntField(SerializedPlayer player, IntFields field) => field switch
    {
        IntFields.Index => player.Index,
        IntFields.HealthState => (int)player.HealthState,
        IntFields.DamageBonus => player.DamageBonus,
        IntFields.VirtueOne => player.VirtueOneValue,
        IntFields.VirtueTwo => player.VirtueTwoValue,
        _ => 0
    };

    public static void SetIntField(SerializedPlayer player, IntFields field, int value)
    {
        switch (field)
        {
            // The place is tied to the order of ActivePlayers, so it is assigned where the party
            // is formed or dissolved, not by a tree.
            case IntFields.Index: OrvikDebug.LogError("Player Index cannot be modified."); break;
            // Passed by ref, so that the helper can write the field itself. The cast accepts any
            // integer, even one that HeroHealth does not name.
            case IntFields.HealthState: SavedRecords.Change(ref player.HealthState, (HeroHealth)value); break;
            case IntFields.DamageBonus: SavedRecords.Change(ref player.DamageBonus, value); break;
            case IntFields.VirtueOne: SavedRecords.Change(ref player.VirtueOneValue, value); break;
            case IntFields.VirtueTwo: SavedRecords.Change(ref player.VirtueTwoValue, value); break;
        }
    }

    /// <summary>
    /// Null for the name when no Model is set, and for the weapon when EquippedWeaponIndex points
    /// outside the list. Without a trinket the result is an empty string, not null.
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
    /// The values must stay as they are, because trees address the fields by them.
    /// </summary>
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
