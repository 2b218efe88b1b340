/*
 * Works out which quests, events and destinations a game must contain for a chosen quest to be
 * reachable. Before walks the quests up to the chosen one, finds the milestone that opens each and
 * gathers its ids without duplicates. The result can be shown as lines, written into a serialized
 * game, or used to set the quest results in the variable editor. The table of milestones is the
 * only source of these ids, so a new quest needs an entry there to have any prerequisites.
 */
namespace Orvik.Qelm.Developer;

/// <summary>How far a campaign has come when a quest is played: what lies behind the party, and what is open to it.</summary>
public sealed class DebugQuestProgress
{
    public const string FirstQuest = "STORY_QUEST_1";
    public const string FirstQuestOfAct2 = "ACT2_QUEST_1";

    private const string LateSideQuest = "SIDE_QUEST_2";

    /// <summary>A quest presupposes the milestone that opens it.</summary>
    private static readonly Milestone[] Milestones =
    [
        new(Story("1"), Story("2", "3")),
        new(Story("2", "3"), Story("4_S", "5")),
        new(Story("4_S", "5"), Story("6", "7", "8"), "CITY_EVENT_1"),
        new(Story("6", "7", "8"), Story("9"), "CITY_EVENT_6") { OnlySideQuests = [LateSideQuest] },
        new(Story("9"), Story("10"), "CITY_EVENT_2") { OnlySideQuests = [LateSideQuest] },
        new(Story("10"), Story("11", "12", "13"), "CITY_EVENT_5") { OnlySideQuests = [] },
        new(Story("11", "12", "13"), Story("14"), "CITY_EVENT_5") { OnlySideQuests = [] },
        new([], ["SIDE_QUEST_1"], "CITY_EVENT_1"),
        new(Story("10"), [LateSideQuest]),
        new(Act2(1), Act2(2, 3), "A2_S01_CITADEL"),
        new(Act2(2, 3), Act2(4), "A2_S02_ELDER_BRIDGE"),
        new(Act2(4), Act2(5), "A2_S03_LORDS_LOYALISTS"),
        new(Act2(5), Act2(6, 7), "A2_S04_DRAGON_QUEEN"),
        new(Act2(6, 7), Act2(8, 9), "A2_S05_DRAGONSBANE"),
        new(Act2(8, 9), Act2(10), "A2_S06_MONSTERS_BALL"),
        new(Act2(10), Act2(11), NarrativeEvent: "SS07_DEATH_AND_BETRAYAL"),
    ];

    /// <summary>
    /// Open quests that are not completed: each milestone collected removes the completed ones
    /// again.
    /// </summary>
    public List<string> ActiveDestinations { get; } = [];

    public List<string> CompletedQuests { get; } = [];

    public List<string> CityEvents { get; } = [];

    public List<string> NarrativeEvents { get; } = [];

    public IEnumerable<string> Lines =>
    [
        .. ActiveDestinations.Select(id => $"[Active Destination] {id}"), .. CompletedQuests.Select(id => $"[Completed Quest] {id}"),
        .. CityEvents.Select(id => $"[City Event] {id}"), .. NarrativeEvents.Select(id => $"[Narrative Event] {id}"),
    ];

    public static int[] MakeProgressOverrides(string questId) => CampaignProgression.ValuesIn(questId);

    /// <summary>What the named quests of its act presuppose, up to and including the chosen one.</summary>
    public static DebugQuestProgress Before(QuestModel chosen, IEnumerable<QuestModel> quests)
    {
        var progress = new DebugQuestProgress();
        // The order of the list decides what counts as before. If the chosen quest is not in it,
        // the whole list is walked and the chosen one added at the end.
        foreach (QuestModel quest in quests.TakeWhile(quest => quest != chosen).Append(chosen))
            if (quest.NameKey != "" && quest.Act == chosen.Act) progress.CollectRequiredIDsByQuestId(quest.Id, chosen.Id);
        return progress;
    }

    public void AddTo(SerializedGame game)
    {
        // Ids that the game already has are not added a second time.
        AddOnce(game.ActiveDestinationIds, ActiveDestinations);
        AddOnce(game.CompletedDestinationIds, CompletedQuests);
        AddOnce(game.CompletedCityEventIds, CityEvents);
        AddOnce(game.CompletedNarrativeEventIds, NarrativeEvents);
    }

    /// <summary>Marks the completed quests as won, unless a developer has said how they ended.</summary>
    public void MarkAsPlayed(Act act, DebugActBBVariableEditor editor)
    {
        void Set(string name, object value) => editor.ChangeValueForDebugActBBVariable((int)act, name, value, updateActOnly: false);
        foreach (string id in CompletedQuests)
        {
            // Passes over a quest whose variable is missing or already holds a result. The last
            // quest is therefore the last one marked here, not always the last completed.
            if (editor.FindVariable(act, ResultNameOf(id))?.Value is not DebugActBBVariableEditor.Unplayed) continue;
            Set(ResultNameOf(id), DebugActBBVariableEditor.Won);
            Set(DebugActBBVariableEditor.LastQuest, id);
        }
        // Acts count from 0, so the second act sets "Number of A2 Quests Played". The number
        // includes quests whose result was set by hand.
        if (act != Act.ActI && CompletedQuests.Count > 0) Set($"Number of A{(int)act + 1} Quests Played", CompletedQuests.Count);
    }

    private void CollectRequiredIDsByQuestId(string questId, string chosenId)
    {
        // The first milestone that opens the quest is taken. A quest that none opens, such as
        // STORY_QUEST_1, presupposes nothing.
        if (Array.Find(Milestones, milestone => milestone.Open.Contains(questId)) is not { } reached) return;
        // Keeps late story out of a side quest's past. For SIDE_QUEST_1 the milestone that opens
        // STORY_QUEST_9 is skipped, while SIDE_QUEST_2 keeps it. An empty list skips the milestone
        // for every side quest; null compares as not false and skips none.
        if (chosenId.Contains("SIDE") && reached.OnlySideQuests?.Contains(chosenId) == false) return;
        AddOnce(CompletedQuests, reached.Completed);
        AddOnce(ActiveDestinations, reached.Open);
        if (reached.CityEvent != null) CityEvents.AddUniqueItem(reached.CityEvent);
        if (reached.NarrativeEvent != null) NarrativeEvents.AddUniqueItem(reached.NarrativeEvent);
        // Quests opened by an earlier milestone may be completed by a later one. After
        // STORY_QUEST_2 and then STORY_QUEST_4_S, 2 and 3 were opened first and are now completed,
        // which leaves 4_S and 5.
        ActiveDestinations.RemoveAll(CompletedQuests.Contains);
    }

    /// <summary>STORY_QUEST_4_S ends in the variable Quest_4.</summary>
    private static string ResultNameOf(string questId) => DebugActBBVariableEditor.ResultPrefix + questId.Split('_')[2];

    private static void AddOnce(List<string> list, IEnumerable<string> ids)
    {
        foreach (string id in ids) list.AddUniqueItem(id);
    }

    /// <summary>
    /// Takes text because some numbers have a suffix: "4_S" becomes STORY_QUEST_4_S.
    /// </summary>
    private static string[] Story(params string[] numbers) => [.. numbers.Select(number => $"STORY_QUEST_{number}")];

    private static string[] Act2(params int[] numbers) => [.. numbers.Select(number => $"ACT2_QUEST_{number}")];

    private sealed record Milestone(string[] Completed, string[] Open, string? CityEvent = null, string? NarrativeEvent = null)
    {
        /// <summary>The side quests that come after it; null for all of them.</summary>
        public string[]? OnlySideQuests { get; init; }
    }
}
