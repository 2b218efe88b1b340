/*
 * Pairs each quest id of the act with its folder and its scene, and lets QuestLoadingCheck compare
 * that path with what loads. Folder and scene are given separately because they often differ, and
 * there is no part for story or side quests in the path.
 */
namespace Rendmark.Game.Tests.Play.Developer;

/// <summary>The same for the second act. Most scenes have a shorter name than their folder.</summary>
public sealed class Act2QuestTests : OrvikTest
{
    [Fact] public void CheckAct2Quest1Loading() => Act2QuestLoadingCheck("ACT2_QUEST_1", "A2Q01 - Introduction", "A2Q01 - Introduction");
    [Fact] public void CheckAct2Quest2Loading() => Act2QuestLoadingCheck("ACT2_QUEST_2", "A2Q02 - Princess Overland", "A2Q02");
    [Fact] public void CheckAct2Quest3Loading() => Act2QuestLoadingCheck("ACT2_QUEST_3", "A2Q03", "A2Q03");
    [Fact] public void CheckAct2Quest4Loading() => Act2QuestLoadingCheck("ACT2_QUEST_4", "A2Q04 - The Bridge That Asks", "A2Q04");
    [Fact] public void CheckAct2Quest5Loading() => Act2QuestLoadingCheck("ACT2_QUEST_5", "A2Q05 - Hearing Day", "A2Q05");
    [Fact] public void CheckAct2Quest6Loading() => Act2QuestLoadingCheck("ACT2_QUEST_6", "A2Q06 - Dravmir's Breath", "A2Q06");
    [Fact] public void CheckAct2Quest7Loading() => Act2QuestLoadingCheck("ACT2_QUEST_7", "A2Q07 - Bitter Harvest", "A2Q07");
    [Fact] public void CheckAct2Quest8Loading() => Act2QuestLoadingCheck("ACT2_QUEST_8", "A2Q08 - The Second Half", "A2Q08");
    [Fact] public void CheckAct2Quest9Loading() => Act2QuestLoadingCheck("ACT2_QUEST_9", "A2Q09 - Hanging Woods", "A2Q09");
    [Fact] public void CheckAct2Quest10Loading() => Act2QuestLoadingCheck("ACT2_QUEST_10", "A2Q10", "A2Q10");
    [Fact] public void CheckAct2Quest11Loading() => Act2QuestLoadingCheck("ACT2_QUEST_11", "A2Q11", "A2Q11");

    /// <summary>
    /// The folder comes before the scene, and swapping them still compiles. For ACT2_QUEST_2 the
    /// result is Qelm/Quests/Act2/A2Q02 - Princess Overland/A2Q02.scene.
    /// </summary>
    private void Act2QuestLoadingCheck(string questId, string questDirectoryName, string questName) =>
        QuestLoadingCheck(questId, $"Qelm/Quests/Act2/{questDirectoryName}/{questName}.scene");
}
