/*
 * Checks how LevelLoader changes between quests, the world map and the title, including what it
 * loads, keeps and throws away. The constructor writes a small set of packs and builds them for
 * the pack loader, then Load or a direct call starts a change and Finish steps the engine until it
 * is over. The tests compare the scene, the game data, the texts and the loaded packs afterwards.
 * Failed quests must end at the title, not on a dark screen.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Packs;
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.Scenes;

/// <summary>Changes scenes with packs of a small content, made for that.</summary>
public sealed class LevelLoaderTests : IDisposable
{
    /// <summary>
    /// The first quest has all that a test looks for: texts, music and a place on the map. The
    /// second lacks these, and its scene lacks the board too.
    /// </summary>
    private const string Quests = """
        <ProductModel id="QUESTS" productCode="QXV01">
          <Quests>
            <QuestModel id="STORY_QUEST_1" name="Ferry" sceneAssetPath="Scenes/Ferry" localizationAssetPath="Ferry.csv" mapCoordinates="3 4" questMusic="Mystery"/>
            <QuestModel id="STORY_QUEST_2" name="Ruin" sceneAssetPath="Scenes/Ruin"/>
          </Quests>
        </ProductModel>
        """;

    /// <summary>
    /// Objects shared by the quest scene and the map scene. A value such as #input refers to the
    /// element with that id in the same scene.
    /// </summary>
    private const string Board = """
        <Object name="@Game Scene Controller">
          <Camera/><InputController id="input"/><GameCamera id="camera"/><CameraBlur id="blur"/>
          <GameSceneController inputSystem="#input" cameraEncounter="#camera" cameraBlur="#blur"/>
        </Object>
        <Object><EnemyView/></Object>
        <Object name="@Game Defaults DTs"><GameDefaultDialogueTrees/></Object>
        """;

    /// <summary>
    /// Packs whose content doesn't matter here. Each gets one empty file so that it exists when the
    /// loader asks for it.
    /// </summary>
    private static readonly string[] NeededPacks =
    [
        "qelm/gamereq", "qelm/uitextures", "qelm/sharedmaterials", "qelm/data", "qelm/items", "qelm/rules", "qelm/enemies/_portraits",
        "qelm/travelevents", "qelm/cityevents", "qelm/narrativeevents", "qelm/storymessagecharacters", "qelm/collection",
    ];

    private readonly TestCampaign _campaign = new(Quests);
    private readonly LevelLoader _loader;

    public LevelLoaderTests()
    {
        SceneObject services = Stage.Create("services");
        services.Persist();
        _loader = services.Add<LevelLoader>();
        // Objects made before the first change must outlive it. Otherwise the loader and the
        // game's services would vanish with the old scene.
        foreach (SceneObject root in Stage.Roots.ToArray()) root.Persist();

        var content = new ContentFolder();
        foreach (string pack in NeededPacks) content.Write($"{pack}.pack/Empty.txt", "");
        // The one text of this pack shows whether a quest's texts are loaded: with them, FERRY
        // gives the sentence, without them the key itself.
        content.Write("qloc/act1/story_quest_1.pack/Ferry.csv", "Key,English [en]\nFERRY,The ferry is late.");
        content.Write("qelm/act1.pack/Scenes/Ferry.scene.xml", $"""
            <Scene>
              {Board}
              <Object name="Quest">
                <GlobalBlackboard><Variable name="Round" type="int"/></GlobalBlackboard>
                <GameController encounters="#encounter"/>
              </Object>
              <Object><GameEncounter id="encounter"/></Object>
            </Scene>
            """);
        // Has no game scene controller, so loading it as a quest has to fail.
        content.Write("qelm/act1.pack/Scenes/Ruin.scene.xml", "<Scene><Object name='Stones'/></Scene>");
        content.Write("qelm/titlescene.pack/Scenes/Titlescene.scene.xml", """
            <Scene>
              <Object><UITitleAnimationController skipButton="#skip"/></Object>
              <Button id="skip"/>
            </Scene>
            """);
        // The values are chosen for the checks: the hero index of 2 has to be reset by the loader,
        // and Ford lies near the first quest's place on the map.
        content.Write("qelm/worldmap/act1.pack/Scenes/Act1Map.scene.xml", """
            <Scene>
              <Object name="@Global"><GlobalBlackboard><Variable name="AttackingHeroIndex" type="int" value="2"/></GlobalBlackboard></Object>
              <Object><WorldMapSceneController/></Object>
              <Object>
                <TravelPointController travelPointCity="#city"/>
                <Object at="0 0 0"><TravelPoint id="city"/></Object>
                <Object name="Ford" at="3 5 9"><TravelPoint/></Object>
              </Object>
              <Object><WorldMapDTRef/><GameEntity guid="map tree"/><DialogueTreeController><Tree><MessageNode key="FERRY"/></Tree></DialogueTreeController></Object>
            </Scene>
            """);
        // Comes last, since the packs are built from the files written above.
        content.BuildFor(PersistentGameObject.Instance.ABLoader);
    }

    public void Dispose() => _campaign.Dispose();

    private SerializedGame Game => _campaign.Game;

    private static AssetBundleLoader Packs => PersistentGameObject.Instance.ABLoader;

    private void Load(string quest, bool isReload = false)
    {
        _loader.LoadLevel(UserCollectionManager.GetQuest(quest, true), Game, displayGameFact: false, isReload);
        Finish();
    }

    private void Finish()
    {
        // Guards against a load that never began, which the wait below would take for a finished
        // one.
        Assert.True(_loader.IsLoading);
        _campaign.Engine.StepUntil(() => !_loader.IsLoading);
    }

    [Fact]
    public void A_quest_opens_with_its_packs_texts_and_music_and_begins()
    {
        // The player joins with index 2 and must have index 0 after loading, as the players are
        // numbered anew.
        Game.AddActivePlayer("HERO_OSTRA", 2);
        Load("STORY_QUEST_1");

        Assert.Equal(("Ferry", Scene.Game, "STORY_QUEST_1"), (Stage.SceneName, LevelLoader.CurrentScene, Game.QuestId));
        Assert.Equal((0, "Music_Quest_Mystery"), (Game.ActivePlayers[0].Index, Game.MainMusicKey));
        Assert.Equal("The ferry is late.", OrvikLocalization.Get("FERRY"));
        Assert.True(Packs.IsLoaded("qelm/act1") && Packs.IsLoaded("qelm/enemies/_portraits"));
        Assert.NotNull(GameController.Instance.CurrentEncounter);
        // The curtain is still opening when loading ends, so it gets 40 more steps.
        _campaign.Engine.Step(40);
        Assert.False(UIGame.Instance.TransitionerParent.IsActive);
    }

    /// <summary>
    /// Starting the loaded quest again keeps the same controller. A reload builds the scene anew
    /// and begins no encounter by itself, because a loaded game brings its own state.
    /// </summary>
    [Fact]
    public void Playing_a_quest_again_keeps_its_scene_and_a_loaded_game_gets_a_new_one()
    {
        Load("STORY_QUEST_1");
        GameController first = GameController.Instance;
        Load("STORY_QUEST_1");
        Assert.Same(first, GameController.Instance);

        Load("STORY_QUEST_1", isReload: true);
        Assert.NotSame(first, GameController.Instance);
        Assert.Null(GameController.Instance.CurrentEncounter);
    }

    /// <summary>
    /// The quest without a board leaves a complaint that names the missing object, then drops the
    /// game and opens the title.
    /// </summary>
    [Fact]
    public void A_scene_that_is_no_quest_leads_to_the_title_instead_of_the_dark()
    {
        Load("STORY_QUEST_2");
        Assert.Contains(_campaign.Complaints, text => text.Contains("@Game Scene Controller"));
        Assert.Equal((Scene.Titlescene, "Titlescene"), (LevelLoader.CurrentScene, Stage.SceneName));
        Assert.Null(GameData.Current);
    }

    /// <summary>
    /// The same map serves both cases. At the end of a campaign the scene counts as the city, the
    /// curtain stays closed and the dialogue tree doesn't run.
    /// </summary>
    [Theory]
    [InlineData(false, Scene.Worldmap)]
    [InlineData(true, Scene.City)]
    public void The_map_puts_the_party_near_its_destination_and_starts_its_tree(bool endsCampaign, Scene scene)
    {
        Load("STORY_QUEST_1");
        _loader.LoadWorldMap(Game, displayGameFact: false, isReload: false, fromLoadGame: false, endGameTempLoad: endsCampaign);
        Finish();

        Assert.Equal((scene, "Act1Map", "map tree"), (LevelLoader.CurrentScene, Stage.SceneName, Game.WorldMapDTGUID));
        // These players own nothing that the city's shop could sell.
        Assert.All(_campaign.Complaints, text => Assert.EndsWith(" in the shop.", text));
        // The quest's place is 3 4. By x and y, Ford at 3 5 is 1 away and the city at 0 0 is 5
        // away. If the depth of 9 counted as well, the city would be nearer.
        Assert.Equal("Ford", TravelPointController.Instance.CurrentPoint!.Object.Name);
        Assert.Equal(-1, GameData.GlobalBB!.GetValue<int>("AttackingHeroIndex"));
        // The quest's texts are gone on the map, so the key comes back unchanged.
        Assert.Equal("FERRY", OrvikLocalization.Get("FERRY"));
        Assert.Equal(endsCampaign, UIGame.Instance.TransitionerParent.IsActive);
        Assert.Equal(!endsCampaign, WorldMapSceneController.Instance.WorldMapDT!.IsRunning);
        Assert.Null(GameController.Find());
    }

    [Fact]
    public void A_quest_whose_packs_dont_open_leads_to_the_title_with_a_notice()
    {
        string pack = Assert.Single(Directory.GetFiles(Path.Combine(Folders.Cache, "Packs"), "qelm.gamereq.*"));
        // Cuts a needed pack to 40 bytes after it was built but before the first load, so it is
        // found but can't be opened.
        File.WriteAllBytes(pack, File.ReadAllBytes(pack)[..40]);
        Load("STORY_QUEST_1");
        Assert.Equal((Scene.Titlescene, null), (LevelLoader.CurrentScene, GameData.Current));
        Assert.Single(UIGame.Instance.Find<UINotifications>().PoolNotifications);
    }

    /// <summary>
    /// Two objects with the same GUID and a lasting blackboard arrive one after the other. The
    /// first stays registered, and the second must give way without a complaint.
    /// </summary>
    [Fact]
    public void The_boards_that_a_second_scene_brings_make_way_in_silence()
    {
        const string board = "<Object name='@Act_1'><GameEntity guid='act'/><GlobalBlackboard dontDestroy='true'/></Object>";
        SceneObject first = TestContent.ReadObject(board);
        TestContent.ReadObject(board);
        _campaign.Engine.Step();
        Assert.Same(first.Get<GameEntity>(), GameEntity.GetEntity("act"));
        Assert.Empty(_campaign.Complaints);
    }

    /// <summary>
    /// Going to the title clears the current game, the blackboards and the quest's pack, while the
    /// title's own pack stays loaded.
    /// </summary>
    [Fact]
    public void The_title_leaves_nothing_of_the_game_behind()
    {
        Load("STORY_QUEST_1");
        _loader.LoadTitlescreen(isFirstStartup: false, displayFacts: false, enableCredits: false);
        Finish();
        Assert.Null(GameData.Current);
        Assert.Empty(GlobalBlackboards.All);
        Assert.False(Packs.IsLoaded("qelm/act1"));
        Assert.True(Packs.IsLoaded("qelm/titlescene"));
    }
}
