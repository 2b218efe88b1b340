/*
 * Builds the world in which quest tests run: a test campaign, its heroes, and a quest that comes
 * from a scene file or is put together from bare components. A test then adds trees, encounters
 * and enemies here and hands the stage to a QuestPlayer, which drives it. Much of the state sits
 * in static instances such as GameController.Instance, so a stage must be disposed before the next
 * one is made.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.Quests;

/// <summary>A campaign with two heroes in the scene of a quest, whose encounters and trees a test adds.</summary>
public sealed class QuestStage : IDisposable
{
    /// <summary>
    /// SkirmishTests count on the 6 health of the Hand: one hit of 4 leaves 2.
    /// </summary>
    private const string Foes = """
        <ProductModel id="FOES">
          <Enemies>
            <EnemyModel id="HAND" type="Reanimate" keyNameSingular="Late Hand">
              <Tiers><EnemyTier tier="1" startingHealth="6" defense="1" baseAttack="3"/></Tiers>
              <Activations>
                <EnemyActivationModel id="CARRY" initiative="6" speed="2" attack="1"/>
                <EnemyActivationModel id="MIND" initiative="7" damage="1"/>
              </Activations>
            </EnemyModel>
          </Enemies>
          <EnemyLimits><EnemyCounts type="Reanimate" count="4"/></EnemyLimits>
          <PlasticIdLimits><PlasticIdCounts plasticId="Orange" count="4"/><PlasticIdCounts plasticId="Green" count="4"/></PlasticIdLimits>
          <Quests><QuestModel id="STORY_QUEST_1" requireWin="true"/></Quests>
        </ProductModel>
        """;

    /// <param name="scene">A file with the scene of a quest; without one, the quest is empty.</param>
    /// <param name="moreBoxes">Further products that the players own.</param>
    public QuestStage(string? scene = null, params string[] moreBoxes)
        : this(new TestCampaign([Foes, .. moreBoxes]), ["HERO_OSTRA", "HERO_PELLAM"])
    {
        // The chained constructor has run by now, so the campaign with its products and heroes is
        // there before the quest is read.
        Campaign.Story.AddBoard();
        Stage.Create("enemy view").Add<EnemyView>();
        if (scene != null) ReadScene(scene);
        else AddEmptyQuest();
    }

    /// <summary>A campaign of a test's own, whose quest the test brings.</summary>
    public QuestStage(TestCampaign campaign, string[] heroes)
    {
        Campaign = campaign;
        for (int i = 0; i < heroes.Length; i++) Game.AddActivePlayer(heroes[i], i);
        Game.QuestId = "STORY_QUEST_1";
        // Costs that are already set are kept; Dispose clears them, so the next stage reads them
        // anew.
        EnemyTierCostModel.Instance ??= TestContent.Read<EnemyTierCostModel>("<EnemyTierCostModel tierCosts='1, 2, 4'/>");
    }

    public TestCampaign Campaign { get; }

    public SerializedGame Game => Campaign.Game;

    /// <summary>
    /// Looked up at each call, because the controller comes only with the quest. After the second
    /// constructor, a test must bring one before it uses this.
    /// </summary>
    public GameController Quest => GameController.Instance;

    public GameDefaultDialogueTrees Defaults => GameDefaultDialogueTrees.Instance;

    public DialogueTreeController AddTree(string name, params List<DTNode> steps) => Campaign.Story.AddTree(name, steps);

    /// <summary>Makes a tree from its notation, about an enemy, or with a GUID by which enemies find it.</summary>
    public static DialogueTreeController ReadTree(string steps, SerializedEnemy? enemy = null, string guid = "")
    {
        // The steps go into the XML as they are, so they must be well formed. The wrapper declares
        // EnemyGUID, which the steps can then refer to, and only a given GUID makes the tree an
        // entity.
        DialogueTreeController tree = TestContent.ReadObject($"""
            <Object name="tree">
              {(guid == "" ? "" : $"<GameEntity guid='{guid}'/>")}
              <DialogueTreeController><Tree><Variable name="EnemyGUID" type="string"/>{steps}</Tree></DialogueTreeController>
            </Object>
            """).Get<DialogueTreeController>()!;
        // Without an enemy the variable is set to null.
        tree.Blackboard!.SetValue("EnemyGUID", enemy?.GUID);
        return tree;
    }

    /// <summary>Adds an encounter with a lamp on its board.</summary>
    public GameEncounter AddEncounter(DialogueTreeController? setup = null)
    {
        GameEncounter encounter = Stage.Create("encounter").Add<GameEncounter>();
        encounter.SetupTree = setup;
        var lamp = new SceneObject("lamp");
        lamp.Add<GameVisibility>();
        lamp.SetParent(encounter.Object);
        // The list may still be null before the first encounter. New ones go to the end, so their
        // index is the order of adding, and QuestPlayer.Begin starts the one at 0.
        Quest.Encounters = [.. Quest.Encounters ?? [], encounter];
        return encounter;
    }

    public SerializedEnemy AddHand()
    {
        EnemyModel hand = UserCollectionManager.GetEnemy("HAND", true)!;
        return Quest.AddEnemy(Quest.CreateEnemy(hand, hand.Tiers[0]));
    }

    public void Dispose()
    {
        EnemyTierCostModel.Instance = null;
        Campaign.Dispose();
    }

    private static void AddEmptyQuest()
    {
        SceneObject quest = Stage.Create("Quest");
        quest.Add<GlobalBlackboard>();
        quest.Add<GameDefaultDialogueTrees>();
        quest.Add<GameController>();
    }

    private static void ReadScene(string path)
    {
        // Enemy ids are looked up among the products of the campaign, which must therefore exist
        // already. A problem in the scene throws, so the test stops there and not at some later
        // check.
        var reader = new ContentReader(
            (id, _) => UserCollectionManager.GetEnemy(id, true), problem => throw new FormatException(problem.ToString()));
        using FileStream file = File.OpenRead(path);
        foreach (SceneObject root in reader.ReadObjects(path, reader.Parse(path, file)!)) Stage.Add(root);
    }
}
