/*
 * Checks a loaded game step by step and fills in feats, items, experience, skills, runes, weapon
 * parts, recipes, the campaign log and travel events. ValidateDataOnLoad is the way in and fixes
 * the order. Most steps compare the game's own lists with the models of UserCollectionManager,
 * while the steps tied to quests ask IsQuestSpawned, which reads the board of act 1 and the active
 * destinations. Each step adds only what it finds missing, so it can run on every load.
 */
namespace Orvik.Qelm;

/// <summary>
/// Gives a loaded game what earlier versions failed to give it. Runs after each load; a game that lacks nothing stays
/// as it is.
/// </summary>
public static partial class DataValidator
{
    /// <summary>
    /// Each quest has two names: its key on the act's board and its destination id on the world
    /// map. IsQuestSpawned needs both.
    /// </summary>
    public const string QUEST_10_ACT1BB_NAME = "Quest_10";
    public const string QUEST_10_DEST_ID = "STORY_QUEST_10";
    public const string QUEST_14_ACT1BB_NAME = "Quest_14";
    public const string QUEST_14_DEST_ID = "STORY_QUEST_14";
    public const string UNPLAYED = "UNPLAYED";

    public const string SKILL_TESSALY_5 = "SKILL_TESSALY_5";
    public const string SKILL_PELLAM_5 = "SKILL_PELLAM_5";
    public const string SKILL_MERUVEL_7 = "SKILL_MERUVEL_7";
    public const string SKILL_DORRIN_7 = "SKILL_DORRIN_7";
    public const string SKILL_QUILLON_6 = "SKILL_QUILLON_6";
    public const string SKILL_OSTRA_6 = "SKILL_OSTRA_6";

    /// <summary>
    /// Least values, not rewards: RaisePartyXP lifts the party to them and never adds them on top.
    /// </summary>
    private const int XPAfterQuest10 = 3;
    private const int XPBeforeQuest14 = 4;

    /// <summary>
    /// Some steps also use GameData.Act1BB or PersistentGameObject.Instance, so these must be ready
    /// as well as the game passed in.
    /// </summary>
    public static void ValidateDataOnLoad(SerializedGame data)
    {
        ValidateCompletedFeats(data);
        ValidateAvailableItems_PostRel(data);
        ValidatePartyXP_PostRel(data);
        ValidateSkills_PostRel(data);
        // Comes before the check of equipped weapons, because it may give a carried rune another
        // part A, which that check then looks up in the bags.
        ValidateSharedWeapons_PostRel(data);
        ValidateEquippedWeapons_PostRel(data);
        ValidateDiscoveredRecipes_PostRel(data);
        ValidateAct1BBData_PostRel();
        FillCampaignLogIfEmpty(data);
        AddNewTravelEvents(data);
    }

    public static void ValidateCompletedFeats(SerializedGame data)
    {
        OrvikDebug.Log("Validating Current Feats...");
        // Finishing a feat may offer new ones, which join the list.
        foreach (SerializedFeatProgress progress in data.FeatProgresses.ToArray())
        {
            string id = progress.RealFeatId;
            // Progress whose feat has no model is left untouched, as there is no goal to measure
            // it by.
            if (UserCollectionManager.GetFeat(id, true) is not { } feat) continue;
            // With a goal of 3, a count of 2 is skipped, and a count of 3 goes on only if the feat
            // is not yet among the completed ones.
            if (progress.Count < feat.Goal || data.RealCompletedFeats.Contains(id)) continue;
            // Goes through the controller instead of only adding the id, so that what follows from
            // finishing a feat happens too.
            PersistentGameObject.Instance.FeatController.FinishCompletedFeat(id);
            OrvikDebug.LogWarningFormat("Detected a completed feat missing from completed feats list. Adding {0} back to CompletedFeats",
                id);
        }
        OrvikDebug.Log("Current Feats Validation Completed");
    }

    public static void ValidatePartyXP_PostRel(SerializedGame data)
    {
        OrvikDebug.Log("Validating Party XP");
        // Both conditions can hold: a party with 1 XP that has reached both quests is raised to 3
        // and then to 4, while one with 6 keeps its 6.
        if (IsQuestSpawned(data, GameData.Act1BB, QUEST_10_ACT1BB_NAME, QUEST_10_DEST_ID))
            RaisePartyXP(data, XPAfterQuest10, "Detecting missing XP after Act 1 Q10. Restoring XP to {0}");
        if (IsQuestSpawned(data, GameData.Act1BB, QUEST_14_ACT1BB_NAME, QUEST_14_DEST_ID))
            RaisePartyXP(data, XPBeforeQuest14, "Detecting missing XP before Act 1 Q14. Restoring XP to {0}");
        OrvikDebug.Log("Party XP validated.");
    }

    public static void ValidateSkills_PostRel(SerializedGame data)
    {
        OrvikDebug.Log("Validating Skills...");
        // Reaching quest 10 unlocks all six skills at once, whichever heroes are in the party;
        // AddUniqueItem keeps a skill from being listed twice.
        if (IsQuestSpawned(data, GameData.Act1BB, QUEST_10_ACT1BB_NAME, QUEST_10_DEST_ID))
            foreach (string id in new[] { SKILL_TESSALY_5, SKILL_PELLAM_5, SKILL_MERUVEL_7, SKILL_DORRIN_7,
                SKILL_QUILLON_6, SKILL_OSTRA_6 })
                data.UnlockedSkills.AddUniqueItem(id);
        OrvikDebug.Log("Skill Validation completed.");
    }

    /// <summary>The quest was once noted as played, not as won.</summary>
    public static void ValidateAct1BBData_PostRel()
    {
        // Only the exact text "TRUE" is rewritten. Other values stay, and without a board nothing
        // happens.
        if (GameData.Act1BB is { } board && board.GetValue<string>("Quest_8") == "TRUE")
            board.SetValue("Quest_8", DataConstants.ACTBB_QUEST_WIN);
    }

    /// <summary>Nobody knows the days any more.</summary>
    public static void FillCampaignLogIfEmpty(SerializedGame data)
    {
        // A single entry is enough to leave the log alone, so gaps in a log that has been started
        // are not filled.
        if (data.CampaignLogEntries.Count > 0) return;
        foreach (string id in data.CompletedDestinationIds)
            data.CampaignLogEntries.Add(new SerializedCampaignLogEntry(id, LogEntryType.Quest, "-"));
    }

    /// <summary>What has been written since the act began can still happen on its roads.</summary>
    public static void AddNewTravelEvents(SerializedGame data)
    {
        // Takes events of the current act that the game has no record of. The array is complete
        // before AvailableTravelEvents changes, and gives Randomize something to shuffle in place.
        SerializedTravelEvent[] added = [.. UserCollectionManager.GetTravelEvents(true)
            .Where(model => model.Act == data.CurrentAct && data.GetTravelEvent(model) == null)
            .Select(model => new SerializedTravelEvent(model))];
        // Shuffles only the new events; those already waiting keep their order, and the new ones
        // go behind them.
        OrvikTools.Randomize(added);
        data.AvailableTravelEvents.AddRange(added);
    }

    /// <summary>
    /// Whether the party has reached a quest. A board that knows nothing of the quest leaves it to the world map to say.
    /// </summary>
    public static bool IsQuestSpawned(SerializedGame? data, GlobalBlackboard? actBB, string quest, string destId)
    {
        // Without a board the answer is false even if the destination is active, so the experience
        // and skill steps then do nothing.
        if (data == null || actBB == null) return false;
        // Any board value except null and UNPLAYED means reached. If Quest_10 is UNPLAYED, the
        // answer is true only when STORY_QUEST_10 is among the active destinations.
        return actBB.GetValue<string>(quest) is not (null or UNPLAYED) || data.ActiveDestinationIds.Contains(destId);
    }

    private static void RaisePartyXP(SerializedGame data, int least, string warning)
    {
        if (data.PartyXP >= least) return;
        SerializedGame.SetIntField(data, SerializedGame.IntFields.PartyXP, least);
        // PartyXP is read after it was set, so the message reports the restored value and not the
        // one that was too low.
        OrvikDebug.LogWarningFormat(warning, data.PartyXP);
    }
}
