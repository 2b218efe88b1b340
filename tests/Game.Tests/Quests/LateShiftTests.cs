/*
 * Runs the shipped files of one story quest to a win, to a loss and through a fight. OpenShipped
 * copies the packs into a ContentFolder without scenery and saving steps, builds and opens them,
 * and returns their products for the campaign. The constructor then puts the scene's objects on
 * the stage and answers the story up to Q01_ACTIONS, where the tests take over. Progress is read
 * from the game, from marks on the board of act 1 and from the complaints, of which those about
 * left-out figures and pictures are filtered away.
 */
using System.Xml.Linq;
using Rendmark.Game.Tests.Packs;
using Rendmark.Game.Tests.Records;
using Rendmark.Game.Tests.UI;

namespace Rendmark.Game.Tests.Quests;

/// <summary>Plays the first quest of the campaign with everything that ships but its scenery and its saves.</summary>
public sealed class LateShiftTests : IDisposable
{
    private const string Act = "qelm/act1", Folder = "Qelm/Quests/Act1/Story/Q1";

    private static readonly string[] Pictures = ["qelm/storymessagebackgrounds", "qelm/storymessagecharacters"];

    private readonly QuestStage _stage = new(new TestCampaign(OpenShipped),
        ["HERO_TESSALY", "HERO_PELLAM", "HERO_MERUVEL", "HERO_QUILLON"]);
    private readonly QuestPlayer _players;

    public LateShiftTests()
    {
        ShippedHub.ImportTerms();
        // The scene is read from the opened pack, and its roots have to stand on the stage before
        // Begin starts the quest.
        foreach (SceneObject root in Loader.GetBundle(Act)!.ReadScene($"{Folder}/Q1")!) Stage.Add(root);
        Stage.Create("saver").Add<SaveLoadController>();
        _players = new QuestPlayer(_stage);
        _players.Begin();
        // The same choice is given to each message until the actions are offered. If that question
        // stopped appearing, the loop would not end.
        const int goUpToTheLock = 4;
        while (_players.Question != "Q01_ACTIONS") _players.Answer(goUpToTheLock);
        // The players of tests answer the story without its buttons, which also put it away.
        UIGame.Instance.StoryMessageDialog.Hide(tween: false);
    }

    private static AssetBundleLoader Loader => PersistentGameObject.Instance.ABLoader;

    /// <summary>
    /// A name that the board of act 1 lacks throws here, while a mark without a value comes back as
    /// null.
    /// </summary>
    private static object? Mark(string name) => GameData.Act1BB!.Source.GetVariable(name)!.Value;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_gate_is_shut_when_the_keeper_is_relieved()
    {
        Assert.Equal("Q01_ACTIONS", _players.Question);
        _players.AnswerAll();
        _players.Use(0, "Q01_WHEEL");
        Assert.Equal("Q01_WHEEL", _players.Question);
        _players.AnswerAll();

        _players.Use(0, "Q01_LOOK");
        _players.AnswerAll();
        Assert.Equal(["ENEMY_REANIMATE_CORE", "ENEMY_REANIMATE_CORE"], _stage.Game.Enemies.Select(enemy => enemy.ModelId));
        _players.EndRound();
        _players.AnswerAll();
        _players.Damage = 9;
        // The attack goes to whoever is first in the list, which moves up as enemies are removed,
        // so the loop ends when the last one has fallen.
        while (_stage.Game.Enemies.Count > 0)
        {
            _players.Attack(1, 0);
            _players.AnswerAll();
        }
        Assert.NotEmpty(_stage.Game.CraftingMaterials);

        _players.Use(2, "Q01_CAP");
        _players.AnswerAll();
        _players.Use(2, "Q01_ODO");
        _players.AnswerAll(choice: 0);
        Assert.Equal("Q01_OBJECTIVE_WHEEL", _stage.Game.CurrentObjectiveData.Key);
        _players.Use(3, "Q01_WHEEL");
        // Choice 6 leaves the wheel with no further question, so it has to be used again before
        // the quest can be won.
        _players.Answer(6);
        Assert.Null(_players.Question);
        _players.Use(3, "Q01_WHEEL");
        _players.AnswerAll();

        Assert.Contains("Q01_WON", _stage.Campaign.Story.Shown);
        Assert.Equal(("RELIEVED", "WIN", 40), (Mark("Q1_Odo"), Mark("Quest_1"), _stage.Game.Gold));
        Assert.Equal(["STORY_QUEST_1"], _stage.Game.CompletedDestinationIds);
        Assert.DoesNotContain("HERO_DORRIN", _stage.Game.UnavailableHeroes);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void The_meadow_is_a_lake_after_ten_mornings()
    {
        _players.AnswerAll();
        // Rounds count from 1 and the check comes before the round is ended, so it is the end of
        // the tenth that brings the loss.
        for (int round = 1; round <= 10; round++)
        {
            Assert.Equal(round, _stage.Quest.RoundCount);
            _players.EndRound();
            _players.AnswerAll();
        }
        Assert.Null(_stage.Quest.CurrentEncounter);
        Assert.Contains("Q01_LOST", _stage.Campaign.Story.Shown);
        Assert.Equal(("LOSE", 1, 20), (Mark("Quest_1"), Mark("Tide"), _stage.Game.Gold));
        // Nobody has fought, so in the end all figures were on the board.
        Assert.All(Complaints, text => Assert.Contains("SpawnRandomEnemies", text));
    }

    /// <summary>What goes wrong, but for figures and pictures, which this test does without.</summary>
    private IEnumerable<string> Complaints =>
        _stage.Campaign.Complaints.Where(text => !text.Contains("Prefab Pool") && !text.Contains("assetName")
            && !text.Contains("Figures/") && !text.Contains("Textures/"));

    [Fact]
    public void A_blow_can_end_more_than_the_one_whom_it_hits()
    {
        _players.AnswerAll();
        _players.Use(0, "Q01_LOOK");
        _players.AnswerAll();
        // Before anyone can strike, the enemies' own rules are there.
        for (int frames = 0; !_stage.Quest.IsEnemyTypeLoaded(EnemyTypes.Reanimate) && frames < 600; frames++) _stage.Campaign.Engine.Step();
        string target = _stage.Game.Enemies[1].GUID;
        // This enemy is below zero but still in the list. The blow of 1 goes to the other one, yet
        // it is this one that leaves, and the target stays.
        _stage.Game.Enemies[0].Health = -1;
        _players.Damage = 1;
        _players.Attack(1, 1);
        _players.AnswerAll();
        Assert.Equal(target, Assert.Single(_stage.Game.Enemies).GUID);
    }

    private static ProductModel[] OpenShipped()
    {
        var content = new ContentFolder();
        string[] packs = [DataConstants.DATABASE_AB_NAME, DataConstants.RULES_AB_NAME, DataConstants.GAMEREQ_AB_NAME];
        content.CopyShipped(packs);
        string source = Path.Combine(Repository.Root, "content", Act + ".pack", Folder);
        // Each prefab is copied as text so that the SaveGame steps can be cut out. The match is
        // exact: a tag written in another way would stay in.
        foreach (string file in Directory.GetFiles(source, "*.prefab.xml"))
            content.Write($"{Act}.pack/{Folder}/{Path.GetFileName(file)}", File.ReadAllText(file).Replace("<SaveGame/>", ""));
        content.Write($"{Act}.pack/{Folder}/Q1.scene.xml", ReadWithoutScenery(Path.Combine(source, "Q1.scene.xml")));
        // The story waits for its pictures.
        foreach (string pictures in Pictures) content.Write($"{pictures}.pack/none.txt", "");
        // Building comes after the last Write and before loading, since the loader opens what has
        // been built.
        content.BuildFor(Loader);

        IEnumerator opening = Loader.LoadBundlesRoutine([.. packs, Act, .. Pictures]);
        Routine routine = RoutineRunner.Start(opening);
        while (routine.IsRunning) Application.Step(Headless.Frame);
        Pack data = Loader.GetBundle(DataConstants.DATABASE_AB_NAME)!;
        // The tier costs are reached through a static instance, so they are set here and not
        // returned with the products.
        EnemyTierCostModel.Instance = data.Load<EnemyTierCostModel>("_EnemyTierCosts.asset");
        return data.Load<DatabaseModel>("_Database.asset")!.Products;
    }

    private static string ReadWithoutScenery(string file)
    {
        XDocument scene = XDocument.Load(file);
        // Remove collects the matching nodes before it takes them out, so the tree is not changed
        // while it is being walked.
        scene.Descendants().Where(part =>
            part.Name.LocalName is "Surroundings" or "PlasticIdColors" or "Tile" or "Table" or "Mist" or "PrefabPool" or "Change").Remove();
        scene.Descendants().Attributes().Where(field => field.Name.LocalName is "poolGridHighlights" or "materialRanges" or "target")
            .Remove();
        // Single throws unless exactly one object is named Board. Of its children only the
        // GameEncounter stays.
        scene.Descendants("Object").Single(part => (string?)part.Attribute("name") == "Board").Elements()
            .Where(part => part.Name != nameof(GameEncounter)).Remove();
        return scene.ToString();
    }
}
