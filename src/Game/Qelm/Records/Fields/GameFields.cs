/*
 * Maps the fields that dialogue trees ask for onto the campaign, with one table for numbers and
 * one for texts. The entries pair a getter with a write action instead of handing out a ref, so a
 * write goes straight to the members of the game and not through SavedRecords.Change. Gold and
 * experience have methods of their own, since writing them takes more than an assignment.
 */
using static Orvik.Qelm.SerializedGame;

namespace Orvik.Qelm;

/// <summary>What dialogue trees read and write of a campaign. They mark the game dirty themselves.</summary>
internal static class GameFields
{
    /// <summary>
    /// A write to one of the counted values only logs a warning. With no active hero, PossibleMoves
    /// is 0 because DefaultIfEmpty supplies one; Max would throw on an empty sequence of numbers.
    /// </summary>
    public static readonly FieldTable<SerializedGame, IntFields, int> Numbers = new()
    {
        { IntFields.EnemyCount, game => game.Enemies.Count, (_, _) => OrvikDebug.LogWarning("Cannot set EnemyCount") },
        { IntFields.PlayerCount, game => game.ActivePlayerCount, (_, _) => OrvikDebug.LogWarning("Cannot set PlayerCount") },
        { IntFields.EncounterIndex, game => game.EncounterIndex, (game, value) => game.EncounterIndex = value },
        { IntFields.Gold, game => game.Gold, SetGold },
        { IntFields.LootRemaining, game => game.LootRemaining, (game, value) => game.LootRemaining = value },
        { IntFields.PartyXP, game => game.PartyXP, SetPartyXP },
        { IntFields.UpgradedParts, CountUpgradedParts, (_, _) => OrvikDebug.LogWarning("Cannot set UpgradedParts") },
        { IntFields.PossibleMoves, CountPossibleMoves, (_, _) => OrvikDebug.LogWarning("Cannot set PossibleMoves") },
        {
            IntFields.ExcludedEnemyMechanicalTraits,
            game => game.DynamicExcludedEnemyMechanicalTraits, (game, value) => game.DynamicExcludedEnemyMechanicalTraits = value
        },
        {
            IntFields.ExcludedEnemyThemeTraits,
            game => game.DynamicExcludedEnemyThemeTraits, (game, value) => game.DynamicExcludedEnemyThemeTraits = value
        },
        { IntFields.FeatRerollsRemaining, game => game.FeatRerollsRemaining, (game, value) => game.FeatRerollsRemaining = value },
    };

    /// <summary>
    /// PendingQuestId and QuestId stand for the same value, so a write to either shows in both.
    /// Writing CurrentObjective changes the text alone, not the Key or Arguments beside it.
    /// </summary>
    public static readonly FieldTable<SerializedGame, StringFields, string> Texts = new()
    {
        {
            StringFields.CurrentObjective,
            game => game.CurrentObjectiveData.CurrentObjective, (game, value) => game.CurrentObjectiveData.CurrentObjective = value
        },
        { StringFields.PendingQuestId, game => game.QuestId, (game, value) => game.QuestId = value },
        { StringFields.QuestId, game => game.QuestId, (game, value) => game.QuestId = value },
        { StringFields.PartyName, game => game.PartyName, (game, value) => game.PartyName = value },
        { StringFields.CurrentDestinationId, game => game.CurrentDestinationId, (game, value) => game.CurrentDestinationId = value },
    };

    /// <summary>How well the heroes on the board are armed: each carries six parts, in two weapons.</summary>
    private static int CountUpgradedParts(SerializedGame game) => game.ActivePlayers.SelectMany(hero => hero.EquippedWeapons)
        .Sum(weapon => Enum.GetValues<WeaponPartSlots>().Count(slot => weapon.GetPart(slot)?.IsUpgrade == true));

    /// <summary>The most that any hero can have made in this round.</summary>
    private static int CountPossibleMoves(SerializedGame game) =>
        game.ActivePlayers.Select(hero => ActionPrice.CountPossibleMoves(hero.HeroId)).DefaultIfEmpty().Max();

    private static void SetGold(SerializedGame game, int value)
    {
        // During a quest the change is wanted, not the total: with 30 gold, writing 50 passes 20
        // and writing 10 passes -20. IsInitialized is asked first, so CurrentScene isn't read
        // before the loader is ready.
        if (LevelLoader.IsInitialized && LevelLoader.CurrentScene == Scene.Game) game.ChangeGoldDuringQuest(value - game.Gold);
        else game.Gold = value;
    }

    private static void SetPartyXP(SerializedGame game, int value)
    {
        game.PartyXP = value;
        // Gets no number of its own, so the new experience has to be stored in the game before
        // this call.
        game.AddAllAvailableItemsBasedOnXP();
    }
}
