namespace Orvik.Qelm;

/// <summary>How far the campaign has come, as a number on the global board. Random enemies grow stronger with it.</summary>
public static class CampaignProgression
{
    private const string Variable = "CampaignProgression";
    private const int SecondTierFrom = 30;
    private const int ThirdTierFrom = 36;

    /// <summary>The values that it can have in a quest, by the order in which quests were played.</summary>
    public static int[] ValuesIn(string questId) => questId switch
    {
        "STORY_QUEST_2" or "STORY_QUEST_3" or "STORY_QUEST_4_S" or "STORY_QUEST_5" => [22, 24, 26, 28],
        "STORY_QUEST_6" or "STORY_QUEST_7" or "STORY_QUEST_8" or "SIDE_QUEST_1" => [30],
        "STORY_QUEST_9" or "SIDE_QUEST_2" => [32],
        "STORY_QUEST_10" => [34],
        "STORY_QUEST_11" or "STORY_QUEST_12" or "STORY_QUEST_13" => [36, 38, 40],
        "STORY_QUEST_14" => [42],
        "ACT2_QUEST_1" => [46, 50],
        "ACT2_QUEST_2" or "ACT2_QUEST_3" => [48, 50, 52, 54],
        "ACT2_QUEST_4" => [52, 56],
        "ACT2_QUEST_5" or "ACT2_QUEST_8" or "ACT2_QUEST_9" => [54, 58, 60, 64],
        "ACT2_QUEST_6" or "ACT2_QUEST_7" => [56, 60, 62, 66],
        "ACT2_QUEST_10" => [58, 64, 70],
        "ACT2_QUEST_11" => [66, 70],
        _ => [0],
    };

    /// <summary>Takes the next value that the quest can have. It never falls, even for a quest that was left for later.</summary>
    public static void Advance(string questId)
    {
        int now = GameData.GlobalBB?.GetValue<int>(Variable) ?? 0;
        Set(ValuesIn(questId).FirstOrDefault(value => value > now, now));
    }

    public static void Set(int progression)
    {
        GameData.GlobalBB?.SetValue(Variable, progression);
        GameData.GlobalBB?.SetValue("MaximumTierSpawn", progression switch { < SecondTierFrom => 1, < ThirdTierFrom => 2, _ => 3 });
    }
}
