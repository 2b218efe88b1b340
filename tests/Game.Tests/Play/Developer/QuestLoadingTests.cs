/*
 * Starts every listed quest as a player would get it, without the developer mode, and checks that
 * the right scene comes up. The two theories only build the full path from a short one and hand it
 * to CheckModelAndScene, which compares the model's path, sets up a campaign with two heroes and
 * loads the level. A last test breaks a path on purpose, to prove that the check notices a missing
 * scene.
 */
using Xunit.Sdk;

namespace Rendmark.Game.Tests.Play.Developer;

/// <summary>Every quest's scene lies where it belongs, and loads from the built packs without an error.</summary>
public sealed class QuestLoadingTests : IDisposable
{
    private readonly DeveloperDesk _desk = new(isDeveloper: false);

    public void Dispose() => _desk.Dispose();

    /// <summary>
    /// The second value is the path between the act's folder and the ending: "Story/Q1/Q1" becomes
    /// "Qelm/Quests/Act1/Story/Q1/Q1.scene", and the scene must then be named "Q1".
    /// </summary>
    [Theory]
    [InlineData("STORY_QUEST_1", "Story/Q1/Q1")]
    [InlineData("STORY_QUEST_2", "Story/Q2/Q2")]
    [InlineData("STORY_QUEST_3", "Story/Q3 - Dorrin 1/Q3 - Dorrin 1")]
    [InlineData("STORY_QUEST_4_S", "Story/Q4 - Meruvel 1/Q4 - Meruvel 1")]
    [InlineData("STORY_QUEST_5", "Story/Q5/Q5")]
    [InlineData("STORY_QUEST_6", "Story/Q6 - Hedgework/Q6 - Hedgework")]
    [InlineData("STORY_QUEST_7", "Story/Q7 - What Orrast Heard/Q7 - What Orrast Heard")]
    [InlineData("STORY_QUEST_8", "Story/Q8/Q8")]
    [InlineData("STORY_QUEST_9", "Story/Q9/Q9")]
    [InlineData("STORY_QUEST_10", "Story/Q10/Q10")]
    [InlineData("STORY_QUEST_11", "Story/Q11 - Ilvaine's Cellar/Q11 - Ilvaine's Cellar")]
    [InlineData("STORY_QUEST_12", "Story/Q12/Q12")]
    [InlineData("STORY_QUEST_13", "Story/Q13 - Quillon 2/Q13 - Quillon 2")]
    [InlineData("STORY_QUEST_14", "Story/Q14 - We Are Done Here/Q14 - We Are Done Here")]
    [InlineData("SIDE_QUEST_1", "Side/S1/S1")]
    [InlineData("SIDE_QUEST_2", "Side/S2/S2")]
    public void A_quest_of_act_one_loads(string id, string scene) => CheckModelAndScene(id, $"Qelm/Quests/Act1/{scene}.scene");

    /// <summary>
    /// Folder and scene may differ in name here: "A2Q02 - Princess Overland/A2Q02" must bring up a
    /// scene named "A2Q02".
    /// </summary>
    [Theory]
    [InlineData("ACT2_QUEST_1", "A2Q01 - Introduction/A2Q01 - Introduction")]
    [InlineData("ACT2_QUEST_2", "A2Q02 - Princess Overland/A2Q02")]
    [InlineData("ACT2_QUEST_3", "A2Q03/A2Q03")]
    [InlineData("ACT2_QUEST_4", "A2Q04 - The Bridge That Asks/A2Q04")]
    [InlineData("ACT2_QUEST_5", "A2Q05 - Hearing Day/A2Q05")]
    [InlineData("ACT2_QUEST_6", "A2Q06 - Dravmir's Breath/A2Q06")]
    [InlineData("ACT2_QUEST_7", "A2Q07 - Bitter Harvest/A2Q07")]
    [InlineData("ACT2_QUEST_8", "A2Q08 - The Second Half/A2Q08")]
    [InlineData("ACT2_QUEST_9", "A2Q09 - Hanging Woods/A2Q09")]
    [InlineData("ACT2_QUEST_10", "A2Q10/A2Q10")]
    [InlineData("ACT2_QUEST_11", "A2Q11/A2Q11")]
    public void A_quest_of_act_two_loads(string id, string scene) => CheckModelAndScene(id, $"Qelm/Quests/Act2/{scene}.scene");

    [Fact]
    public void The_check_fails_when_the_scene_is_taken_away()
    {
        QuestModel quest = UserCollectionManager.GetQuest("STORY_QUEST_1", true)!;
        string path = quest.SceneAssetPath;
        // CheckModelAndScene looks the quest up again and must meet this changed path, so its
        // first comparison passes and the failure can only come from loading.
        quest.SceneAssetPath = "Qelm/Quests/Act1/Story/Gone/Gone.scene";
        Exception? failure = Record.Exception(() => CheckModelAndScene(quest.Id, quest.SceneAssetPath));
        // Record.Exception has caught the failure, so this line is reached and later tests find
        // the quest's own path again.
        quest.SceneAssetPath = path;

        // The game stays at the title when the scene is missing, so the failed comparison names
        // Titlescene as the scene it found.
        Assert.Contains("Titlescene", Assert.IsType<EqualException>(failure).Message);
    }

    private void CheckModelAndScene(string id, string path)
    {
        QuestModel quest = UserCollectionManager.GetQuest(id, true)!;
        Assert.Equal(path, quest.SceneAssetPath);
        var game = new SerializedGame(quest.Act.AsCampaignId()!);
        game.Initialize();
        // The count of active players serves as the next free place: the first hero goes to 0, the
        // second to 1.
        foreach (SerializedPlayer player in game.AllPlayers.Take(2)) game.AddActivePlayer(player.HeroId, game.ActivePlayerCount);

        LevelLoader.Instance.LoadLevel(quest, game, displayGameFact: true, isReload: false);
        // Either end will do: a level that loads stops at the loading screen for a key, and one
        // that gives up is no longer loading. Waiting for the key alone would hang on a failure.
        _desk.Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput || !LevelLoader.Instance.IsLoading);

        // A pack or scene that is missing costs only a warning.
        Assert.Equal(Path.GetFileNameWithoutExtension(path), Stage.SceneName);
        Assert.Empty(_desk.Engine.Errors);
    }
}
