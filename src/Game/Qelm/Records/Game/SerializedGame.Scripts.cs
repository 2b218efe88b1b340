/*
 * Maps numbered fields onto the campaign record, so that dialogue trees can read and change it. A
 * number without a case reads as 0 or null, and writing to it does nothing. Counts refuse to be
 * written, gold inside a quest changes through ChangeGoldDuringQuest, and new party experience
 * also widens the shop's offer; the other writes assign directly.
 */
namespace Orvik.Qelm;

// What dialogue trees can read and write by number.
public sealed partial class SerializedGame
{
    public static int GetIntField(SerializedGame game, IntFields field) => field switch
    {
        IntFields.EnemyCount => game.Enemies.Count,
        IntFields.PlayerCount => game.ActivePlayerCount,
        IntFields.EncounterIndex => game.EncounterIndex,
        IntFields.Gold => game.Gold,
        IntFields.LootRemaining => game.LootRemaining,
        IntFields.PartyXP => game.PartyXP,
        IntFields.ExcludedEnemyMechanicalTraits => game.DynamicExcludedEnemyMechanicalTraits,
        IntFields.ExcludedEnemyThemeTraits => game.DynamicExcludedEnemyThemeTraits,
        IntFields.FeatRerollsRemaining => game.FeatRerollsRemaining,
        _ => 0
    };

    /// <summary>The tree marks the game dirty itself.</summary>
    public static void SetIntField(SerializedGame game, IntFields field, int value)
    {
        switch (field)
        {
            // This count and the next are lengths of lists, so only adding or removing entries
            // changes them.
            case IntFields.EnemyCount: OrvikDebug.LogWarning("Cannot set EnemyCount"); break;
            case IntFields.PlayerCount: OrvikDebug.LogWarning("Cannot set PlayerCount"); break;
            case IntFields.EncounterIndex: game.EncounterIndex = value; break;
            // Passes the difference, not the total: with 50 gold, writing 30 passes -20. Outside a
            // quest the guard fails and the plain case below applies.
            case IntFields.Gold when IsInQuest: game.ChangeGoldDuringQuest(value - game.Gold); break;
            case IntFields.Gold: game.Gold = value; break;
            case IntFields.LootRemaining: game.LootRemaining = value; break;
            // Stored first, because the call compares PartyXP with what each item requires. It
            // only adds, so a lower value withdraws nothing from the offer.
            case IntFields.PartyXP:
                game.PartyXP = value;
                game.AddAllAvailableItemsBasedOnXP();
                break;
            case IntFields.ExcludedEnemyMechanicalTraits: game.DynamicExcludedEnemyMechanicalTraits = value; break;
            case IntFields.ExcludedEnemyThemeTraits: game.DynamicExcludedEnemyThemeTraits = value; break;
            case IntFields.FeatRerollsRemaining: game.FeatRerollsRemaining = value; break;
        }
    }

    public static string? GetStringField(SerializedGame game, StringFields field) => field switch
    {
        StringFields.CurrentObjective => game.CurrentObjectiveData.CurrentObjective,
        StringFields.PendingQuestId or StringFields.QuestId => game.QuestId,
        StringFields.PartyName => game.PartyName,
        StringFields.CurrentDestinationId => game.CurrentDestinationId,
        _ => null
    };

    public static void SetStringField(SerializedGame game, StringFields field, string value)
    {
        switch (field)
        {
            case StringFields.CurrentObjective: game.CurrentObjectiveData.CurrentObjective = value; break;
            // Both numbers share one field, so writing either changes what the other reads.
            case StringFields.PendingQuestId or StringFields.QuestId: game.QuestId = value; break;
            case StringFields.PartyName: game.PartyName = value; break;
            case StringFields.CurrentDestinationId: game.CurrentDestinationId = value; break;
        }
    }

    /// <summary>
    /// The order matters: CurrentScene is not read until the loader is initialized.
    /// </summary>
    private static bool IsInQuest => LevelLoader.IsInitialized && LevelLoader.CurrentScene == Scene.Game;

    /// <summary>
    /// Trees hold these numbers, so changing one would point them at another field.
    /// </summary>
    public enum IntFields
    {
        EnemyCount = 0,
        PlayerCount = 1,
        EncounterIndex = 2,
        Gold = 3,
        LootRemaining = 4,
        PartyXP = 5,
        ExcludedEnemyMechanicalTraits = 100,
        ExcludedEnemyThemeTraits = 101,
        FeatRerollsRemaining = 102
    }

    public enum StringFields
    {
        /// <summary>
        /// Reads as null, and a write to it is dropped.
        /// </summary>
        CurrentAreaGUID_NOT_USED = 0,
        CurrentObjective = 1,
        PendingQuestId = 2,
        QuestId = 3,
        PartyName = 4,
        CurrentDestinationId = 5
    }
}
