namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The whole game without a window, started from the built packs and standing at the beginning of a quest.</summary>
public sealed class ShippedQuest : IDisposable
{
    private static readonly string[] Heroes = ["HERO_TESSALY", "HERO_PELLAM", "HERO_MERUVEL", "HERO_QUILLON"];

    private ShippedQuest(Cell? window)
    {
        ContentTypes.Register(typeof(ModelBase).Assembly);
        Rendmark.Look.HouseStyle.Register();
        BuiltIn.LoadScene("Start");
        Engine.StepUntil(() => LevelLoader.IsInitialized && LevelLoader.CurrentScene == Scene.Titlescene
            && !LevelLoader.Instance.IsLoading);
        Screen.Resize(window?.X ?? 1280, window?.Y ?? 720);
        Table = new TablePlayer(Engine);
    }

    /// <param name="given">What earlier quests have left on the campaign's blackboards, as in "Q1_Odo=BROKEN, Tide=2".</param>
    /// <param name="seed">The random numbers of the rules.</param>
    /// <param name="isWellArmed">The heroes have put the best parts from their bags into their weapons.</param>
    public ShippedQuest(
        string id, int heroCount = 4, string given = "", Cell? window = null, int seed = 1, bool isWellArmed = false) : this(window)
    {
        OwnEverything();
        // Whoever comes back to the title has been there before, and must not find the menu behind the greeting.
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_COMPANION_REMINDER, false);
        QuestModel quest = UserCollectionManager.GetQuest(id, true)!;
        SerializedGame game = NewGame(quest, heroCount);
        if (isWellArmed) Arm(game);
        LevelLoader.Instance.LoadLevel(quest, game, displayGameFact: true, isReload: false);
        Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput);
        foreach ((string name, string value) in ReadMarks(given)) Mark(name).Value = value;
        Begin(seed);
    }

    public Headless Engine { get; } = new(isPlaythrough: true);

    public TablePlayer Table { get; }

    /// <summary>Every warning and error so far.</summary>
    public IEnumerable<string> Complaints => Engine.Entries.Where(entry => entry.Severity != LogSeverity.Log).Select(entry => entry.Text);

    /// <summary>All that the table needs to go on.</summary>
    public static string Situation => string.Join('\n', (IEnumerable<object>)
    [
        GameController.Instance.QuestBB!.Serialize(),
        UIGame.Instance.Objective.Object.FindBelow<RichLabel>()!.Text,
        .. Stage.FindAll<GameVisibility>().Select(thing => thing.Object.Name),
        .. GameSceneController.Instance.DynamicBlockedCoordinates.Select(CellNames.Of).Order(),
        .. GameData.Game.Enemies.Select(enemy => $"{enemy.ModelId} {enemy.PlasticId} {enemy.Health}"),
    ]);

    private static GlobalBlackboard?[] CampaignBoards => [GameData.Act2BB, GameData.Act1BB, GameData.GlobalBB];

    /// <summary>A new campaign, begun on the title as newcomers do it.</summary>
    public static ShippedQuest FromTitle(Act act = Act.ActI)
    {
        var game = new ShippedQuest(window: null);
        if (act == Act.ActII) OwnEverything();
        game.PressOnTitle("Understood", "New Campaign");
        if (act == Act.ActII) game.PressOnTitle("The Long Supper");
        new TestPlayer(game.Engine).Type("The Late Ones");
        game.PressOnTitle("Set Out", "Some Rain", "Confirm");
        game.Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput);
        game.Begin(seed: 1);
        return game;
    }

    public static IEnumerable<(string Name, string Value)> ReadMarks(string marks) => marks
        .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(mark => mark.Split('='))
        .Select(parts => (parts[0], parts[1]));

    /// <summary>A variable of the campaign; where both acts have one of that name, that of the later one, or "ActI Quest_8".</summary>
    public static Variable Mark(string name) =>
        (name.StartsWith("ActI ", StringComparison.Ordinal) ? [GameData.Act1BB] : CampaignBoards)
            .Select(board => board?.Source.GetVariable(name.Replace("ActI ", "")))
            .FirstOrDefault(found => found != null) ?? throw new ArgumentException($"The campaign has no variable {name}.");

    /// <summary>Leaves the loading screen for a quest that draws the same each time, also when its save is taken up.</summary>
    public void Begin(int seed)
    {
        GameData.Game.QuestSeed = seed;
        Routine saving = SaveLoadController.Instance.Start(AutoSave.SaveBeforeQuestRoutine());
        Engine.StepUntil(() => !saving.IsRunning);
        Table.Press(UIGame.Instance.LoadingScreen.ButtonLoadingContinue.Object);
        Engine.StepUntil(() => !LevelLoader.Instance.IsLoading);
    }

    /// <summary>Saves in the middle of a round, also what a test has changed by hand.</summary>
    public void Save()
    {
        Routine saving = SaveLoadController.Instance.Start(SaveLoadController.Instance.SaveInTurnRoutine());
        Engine.StepUntil(() => !saving.IsRunning);
    }

    /// <summary>Takes up the last save, as after a closed window.</summary>
    public void Reload()
    {
        SaveLoadController.Instance.QuickLoadGame(GameData.Instance.CurrentSaveIndex);
        Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput);
        Table.Press(UIGame.Instance.LoadingScreen.ButtonLoadingContinue.Object);
        Engine.StepUntil(() => !SaveLoadController.Instance.IsLoading);
        Table.Settle();
    }

    public void Dispose()
    {
        Engine.Dispose();
        GameEntity.ClearAll();
        EnemyTierCostModel.Instance = null;
    }

    /// <summary>The title's screens take no presses while they slide in.</summary>
    public void PressOnTitle(params string[] things)
    {
        foreach (string what in things)
        {
            Engine.StepUntil(() => ScreenWatch.Find(what) != null, $"\"{what}\" to show");
            Engine.Step(90);
            Table.Press(what);
            Engine.Step(90);
        }
    }

    public static void OwnEverything()
    {
        foreach (ProductModel product in UserCollectionManager.GetProducts(ownedOnly: false))
        {
            UserCollectionManager.SetIsOwned(product, true);
            UserCollectionManager.AddProductContent(product, isOwned: true);
        }
    }

    private static void Arm(SerializedGame game)
    {
        WeaponPartsModel[] upgrades =
            [.. game.ItemInventory.Select(item => item.Model).OfType<WeaponPartsModel>().Where(part => part.IsUpgrade)];
        foreach (SerializedWeapon weapon in game.ActivePlayers.SelectMany(hero => hero.EquippedWeapons))
            foreach (WeaponPartsModel part in upgrades.Where(part => part.Class == weapon.Model!.Class)) weapon.SetWeaponPart(part);
    }

    private static SerializedGame NewGame(QuestModel quest, int heroCount)
    {
        var game = new SerializedGame(quest.Act == Act.ActII ? DataConstants.ACT_2_CAMPAIGN_ID : DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        RandomGenerator.Rules.State = new RandomGenerator(1).State;
        if (quest.Act == Act.ActII)
            PersistentGameObject.Instance.ABLoader.LoadAsset<SaveGameShellModel>(DataConstants.DATABASE_AB_NAME, "Act 2.asset")!
                .ApplyShellInformationToSerializedGame(game, bonusCraftingSupplies: false, bonusWeaponUpgrades: false);
        foreach ((int place, string hero) in quest.RequiredHeroes.Union(Heroes).Take(heroCount).Index()) game.AddActivePlayer(hero, place);
        GameData.Instance.CurrentSaveIndex = DataConstants.FIRST_SAVE_INDEX;
        return game;
    }
}
