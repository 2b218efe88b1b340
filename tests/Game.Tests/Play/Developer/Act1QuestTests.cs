/*
 * Checks that each quest of the act loads the scene it should, by pairing a quest id with the
 * names its scene path is built from. The facts all go through Act1QuestLoadingCheck, which hands
 * the finished path to QuestLoadingCheck. One more test points a quest at a missing scene, to
 * prove that the check can fail at all.
 */
using Xunit.Sdk;

namespace Rendmark.Game.Tests.Play.Developer;

/// <summary>A check for each quest of the first act, which also says where its scene belongs.</summary>
public sealed class Act1QuestTests : OrvikTest
{
    [Fact] public void CheckAct1Quest1Loading() => Act1QuestLoadingCheck("STORY_QUEST_1", "Q1", "Story");
    [Fact] public void CheckAct1Quest2Loading() => Act1QuestLoadingCheck("STORY_QUEST_2", "Q2", "Story");
    [Fact] public void CheckAct1Quest3Loading() => Act1QuestLoadingCheck("STORY_QUEST_3", "Q3 - Dorrin 1", "Story");
    [Fact] public void CheckAct1Quest4Loading() => Act1QuestLoadingCheck("STORY_QUEST_4_S", "Q4 - Meruvel 1", "Story");
    [Fact] public void CheckAct1Quest5Loading() => Act1QuestLoadingCheck("STORY_QUEST_5", "Q5", "Story");
    [Fact] public void CheckAct1Quest6Loading() => Act1QuestLoadingCheck("STORY_QUEST_6", "Q6 - Hedgework", "Story");
    [Fact] public void CheckAct1Quest7Loading() => Act1QuestLoadingCheck("STORY_QUEST_7", "Q7 - What Orrast Heard", "Story");
    [Fact] public void CheckAct1Quest8Loading() => Act1QuestLoadingCheck("STORY_QUEST_8", "Q8", "Story");
    [Fact] public void CheckAct1Quest9Loading() => Act1QuestLoadingCheck("STORY_QUEST_9", "Q9", "Story");
    [Fact] public void CheckAct1Quest10Loading() => Act1QuestLoadingCheck("STORY_QUEST_10", "Q10", "Story");
    [Fact] public void CheckAct1Quest11Loading() => Act1QuestLoadingCheck("STORY_QUEST_11", "Q11 - Ilvaine's Cellar", "Story");
    [Fact] public void CheckAct1Quest12Loading() => Act1QuestLoadingCheck("STORY_QUEST_12", "Q12", "Story");
    [Fact] public void CheckAct1Quest13Loading() => Act1QuestLoadingCheck("STORY_QUEST_13", "Q13 - Quillon 2", "Story");
    [Fact] public void CheckAct1Quest14Loading() => Act1QuestLoadingCheck("STORY_QUEST_14", "Q14 - We Are Done Here", "Story");
    [Fact] public void CheckSideQuest1Loading() => Act1QuestLoadingCheck("SIDE_QUEST_1", "S1", "Side");
    [Fact] public void CheckSideQuest2Loading() => Act1QuestLoadingCheck("SIDE_QUEST_2", "S2", "Side");

    [Fact]
    public void A_check_fails_when_its_scene_is_taken_away()
    {
        // This model is what the check itself looks up by id, so the change below reaches it and
        // has to be undone.
        QuestModel quest = UserCollectionManager.GetQuest("STORY_QUEST_1", true)!;
        string path = quest.SceneAssetPath;
        quest.SceneAssetPath = "Qelm/Quests/Act1/Story/Gone/Gone.scene";
        // Recording the exception instead of letting it through makes sure the path is put back.
        // The expected path is built from "Gone" too and equals the changed one, so a mere
        // difference between the two paths cannot be the cause.
        Exception? failure = Record.Exception(() => Act1QuestLoadingCheck(quest.Id, "Gone", "Story"));
        quest.SceneAssetPath = path;

        Assert.Contains("Titlescene", Assert.IsType<EqualException>(failure).Message);
    }

    /// <summary>
    /// Folder and scene share one name here: "S1" and "Side" give
    /// Qelm/Quests/Act1/Side/S1/S1.scene.
    /// </summary>
    private void Act1QuestLoadingCheck(string questId, string questName, string qType) =>
        QuestLoadingCheck(questId, $"Qelm/Quests/Act1/{qType}/{questName}/{questName}.scene");
}
