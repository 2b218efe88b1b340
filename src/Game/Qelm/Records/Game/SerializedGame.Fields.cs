/*
 * Reads and writes a campaign's values by enum member, passing each call on to GameFields: Numbers
 * for whole numbers, Texts for strings.
 */
namespace Orvik.Qelm;

// The numbers under which trees know the values of a campaign.
public sealed partial class SerializedGame
{
    public static int GetIntField(SerializedGame game, IntFields field) => GameFields.Numbers.Get(game, field);

    public static void SetIntField(SerializedGame game, IntFields field, int value) => GameFields.Numbers.Set(game, field, value);

    public static string? GetStringField(SerializedGame game, StringFields field) => GameFields.Texts.Get(game, field);

    public static void SetStringField(SerializedGame game, StringFields field, string value) => GameFields.Texts.Set(game, field, value);

    /// <summary>
    /// Trees refer to these by number, so a member can move within the list, but changing its
    /// number would point existing trees at another value.
    /// </summary>
    public enum IntFields
    {
        EnemyCount = 0,
        PlayerCount = 1,
        EncounterIndex = 2,
        Gold = 3,
        LootRemaining = 4,
        PartyXP = 5,
        UpgradedParts = 6,
        PossibleMoves = 7,
        ExcludedEnemyMechanicalTraits = 100,
        ExcludedEnemyThemeTraits = 101,
        FeatRerollsRemaining = 102
    }

    /// <summary>
    /// Numbered apart from IntFields: 3 is QuestId here but Gold there, so a number means nothing
    /// without its enum.
    /// </summary>
    public enum StringFields
    {
        CurrentAreaGUID_NOT_USED = 0,
        CurrentObjective = 1,
        PendingQuestId = 2,
        QuestId = 3,
        PartyName = 4,
        CurrentDestinationId = 5
    }
}
