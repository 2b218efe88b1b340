namespace Orvik.Qelm.Developer;

/// <summary>Runs one story tree by itself, in front of this panel, for any party and past.</summary>
public sealed class DebugStorySelect : Component
{
    /// <summary>Those with trees, and those with what trees show and give.</summary>
    private static readonly string[] Packs =
    [
        "qelm/act1", "qelm/act2", "qelm/travelevents", "qelm/cityevents", "qelm/narrativeevents", DataConstants.GAMEREQ_AB_NAME,
        DataConstants.ITEMS_AB_NAME, DataConstants.UITEXTURES_AB_NAME, DataConstants.AB_STORY_MSG_CHARACTERS,
    ];

    public int PreselectedAct;
    public DropDown ActSelectionDropdown = null!;
    public DropDown DebugStoryDropdown = null!;
    public DebugActBBVariableEditor ActBBVariableEditor = null!;
    public DebugPlayerSelect[] PlayerSetups = [];

    /// <summary>The running tree and its blackboards.</summary>
    private readonly List<SceneObject> _storyObjects = [];
    private List<DialogueTree> _availableStories = [];

    private static AssetBundleLoader Loader => PersistentGameObject.Instance.ABLoader;

    private Act ChosenAct => (Act)ActSelectionDropdown.Index;

    protected override void OnCreated()
    {
        ActSelectionDropdown.SetSilently(PreselectedAct);
        ActBBVariableEditor.BBVariableActFilters[PreselectedAct].SetSilently(true);
    }

    protected override void OnEnabled()
    {
        foreach (DebugPlayerSelect row in PlayerSetups) row.FillHeroes();
        ActBBVariableEditor.Initialize();
        _availableStories = [];
        PersistentGameObject.Instance.ProcessStack.ProcessStackEmpty += CloseStory;
        Start(CoroutineLoadStories());
    }

    /// <summary>Elsewhere a board or map passes the keys on.</summary>
    protected override void OnUpdate()
    {
        if (EventSystem.Current is not { HasPressedByKey: true }) UIGame.Instance.AnswerStoryByKey();
    }

    /// <summary>A campaign that began now would take the story's blackboards for its own.</summary>
    protected override void OnDisabled()
    {
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.ProcessStack.ProcessStackEmpty -= CloseStory;
        DestroyExistingActBBs(null);
    }

    public void OnActDropdownUpdated()
    {
        if (Loader.AreLoaded(Packs)) FillStories();
    }

    public void OnDebugStoryStart()
    {
        if (_availableStories.ElementAtOrDefault(DebugStoryDropdown.Index) is { } story) Start(TellRoutine(story));
    }

    public void OnButtonBackClicked()
    {
        DebugPanels.Instance.OnDebugStorySelectBackButtonClicked();
        UndoController.Instance.IsListening = false;
        // The story's game is over. A new campaign would otherwise offer every difficulty but that game's.
        GameData.Instance.SetData(null, isLoading: false);
    }

    private IEnumerator CoroutineLoadStories()
    {
        ActBBVariableEditor.BBVariableLoading.IsSwitchedOn = true;
        yield return Loader.LoadBundlesRoutine([.. Packs.Where(pack => !Loader.IsLoaded(pack))]);
        FillStories();
        ActBBVariableEditor.LoadActBBVariableEditor(DebugActBB.FromTemplates());
        ActBBVariableEditor.BBVariableLoading.IsSwitchedOn = false;
    }

    /// <summary>The trees in the act's own pack, and those of its events.</summary>
    private void FillStories()
    {
        IEnumerable<string> events =
        [
            .. UserCollectionManager.GetNarrativeEventsByAct(ownedOnly: true, ChosenAct).Select(model => model.DTArrivalAssetPath),
            .. UserCollectionManager.GetCityEventsByAct(ownedOnly: true, ChosenAct).Select(model => model.LogicAssetPath),
            .. UserCollectionManager.GetTravelEvents(ownedOnly: true).Where(model => model.Act == ChosenAct)
                .Select(model => model.LogicAssetPath),
        ];
        _availableStories =
        [
            .. Loader.GetBundle(Packs[(int)ChosenAct])?.LoadAll<DialogueTree>() ?? [],
            .. events.Where(path => path != "").Select(Loader.LoadAsset<DialogueTree>).OfType<DialogueTree>(),
        ];
        DebugStoryDropdown.Fill(_availableStories.Select(story => story.Name));
    }

    private IEnumerator TellRoutine(DialogueTree story)
    {
        // A story that was left by Back has not finished, and its blackboards need the rest of the frame to go.
        PersistentGameObject.Instance.ProcessStack.Clear();
        DestroyExistingActBBs(null);
        yield return Wait.Frame;

        GameData.Instance.SetData(CreateSerializedGame(), isLoading: false);
        // A story may lead into a quest, which saves: never over the campaign that was played last.
        GameData.Instance.CurrentSaveIndex = DataConstants.DEBUG_SAVE_INDEX;
        CreateBlackboards();
        ActBBVariableEditor.HandChangesTo(GameData.Game);
        Tasks.ApplyActBBOverridenValues.Apply(GameData.Game);

        DialogueTreeController teller = Stage.Create(story.Name).Add<DialogueTreeController>();
        _storyObjects.Add(teller.Object);
        teller.Tree = story;
        UndoController.Instance.IsListening = true;
        teller.Run(context: null, DestroyExistingActBBs);
    }

    /// <summary>A game of the first act, also for stories of the second.</summary>
    private SerializedGame CreateSerializedGame()
    {
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        foreach (HeroModel hero in PlayerSetups.Select(row => row.Hero).OfType<HeroModel>().Distinct())
            game.AddActivePlayer(hero.Id, game.ActivePlayerCount);
        // Each meeting on the road notes in the game that it is over.
        foreach (TravelEventModel meeting in UserCollectionManager.GetTravelEvents(ownedOnly: true))
            if (game.GetTravelEvent(meeting) == null) game.AvailableTravelEvents.Add(new SerializedTravelEvent(meeting));
        return game;
    }

    /// <summary>As in a campaign, a story also finds the global blackboard and those of earlier acts.</summary>
    private void CreateBlackboards()
    {
        SceneObject?[] templates =
        [
            Loader.LoadAsset<SceneObject>(DataConstants.GAMEREQ_AB_NAME, "@Global.prefab"),
            .. Enum.GetValues<Act>().Where(act => act <= ChosenAct).Select(DebugActBB.FindTemplate),
        ];
        foreach (SceneObject template in templates.OfType<SceneObject>())
        {
            SceneObject board = template.Copy();
            // Trees find it by the name of its object.
            board.Name = template.Name;
            _storyObjects.Add(board);
        }
    }

    /// <summary>Back from a story's first message ends it without closing its screen.</summary>
    private static void CloseStory()
    {
        if (UIGame.Instance.StoryMessageDialog is { IsVisible: true, IsClosing: false } screen) screen.Hide();
    }

    private void DestroyExistingActBBs(IProcess? finished)
    {
        foreach (SceneObject thing in _storyObjects.Where(thing => thing.Exists())) thing.Destroy();
        _storyObjects.Clear();
    }
}
