/*
 * Gathers a developer's choices on three pages and starts a level from them. Choosing a quest
 * refills what depends on it, and choosing a save locks the choices that the save has already
 * made. The acts' blackboards are loaded only when a page after the first is shown.
 * OnDebugEncounterStart then either builds a new SerializedGame from the pages or loads the chosen
 * save with the edited variables put into it.
 */
namespace Orvik.Qelm.Developer;

/// <summary>Starts any quest with any party and past, or resumes a save of such a game. It plays in the developers' slot only.</summary>
public sealed class DebugEncounterSelect : Component
{
    private const int Slot = DataConstants.DEBUG_SAVE_INDEX;
    private const int FewestHeroes = 2;

    /// <summary>
    /// In the same order as Pages; one index picks both the page and its name.
    /// </summary>
    private static readonly string[] TabNames = ["Players", "Act BBs", "Items & IDs"];

    public DropDown DebugQuestDropdown = null!;
    public DropDown DebugSavedGameDropdown = null!;
    public DropDown DebugSelectDifficulty = null!;
    public DropDown DebugProgressOverride = null!;

    /// <summary>Stands among its siblings where the page stands among the pages.</summary>
    public LayoutRect TabMarkerActive = null!;
    public Label TabLayoutActiveText = null!;

    public DebugParty Party = null!;
    public DebugActBBVariableEditor ActBBVariableEditor = null!;
    public DebugGameContents Contents = null!;

    private List<string> _availableSavedGames = [];
    private int _showingLayoutIndex;

    /// <summary>Those with a name first.</summary>
    public IReadOnlyList<QuestModel> AvailableQuests { get; private set; } = [];

    /// <summary>
    /// Needs a filled list and a valid choice in the dropdown; an index outside the list throws.
    /// </summary>
    public QuestModel Quest => AvailableQuests[DebugQuestDropdown.Index];

    /// <summary>
    /// An index of -1, with nothing chosen, also counts as a new game.
    /// </summary>
    public bool NewFileSelected => DebugSavedGameDropdown.Index <= 0;

    private string SavePath => _availableSavedGames[DebugSavedGameDropdown.Index - 1];

    private Component[] Pages => [Party, ActBBVariableEditor, Contents];

    protected override void OnEnabled()
    {
        _showingLayoutIndex = 0;
        ShowActiveTabOnDisplay();
        ActBBVariableEditor.Initialize();
        Contents.Reset();
        FillSavedGames();
        // The quests must be listed before OnQuestChanged, which reads Quest.
        FillQuests();
        OnQuestChanged();
        Party.Reset();
        AllowChoices(true);
        DebugSelectDifficulty.Fill(Enum.GetNames<DifficultySetting>());
        // The index is cast straight to DifficultySetting and back, so the lines must follow the
        // values of the enum, counted from 0.
        DebugSelectDifficulty.SetSilently((int)DifficultySetting.Standard);
    }

    public void OnQuestChanged()
    {
        // The choices of progress depend on the quest, so they are made anew each time.
        DebugProgressOverride.Fill(DebugQuestProgress.MakeProgressOverrides(Quest.Id).Select(value => $"{value}"));
        Contents.ForgetProgress();
        // Quest results set for the former quest are taken back, while edits to other variables
        // stay.
        if (ActBBVariableEditor.HasChanges) ActBBVariableEditor.ResetChangedQuestVariables();
        Party.OnQuestChanged(Quest);
        Contents.SetUpInventoryAndQuestIDsDebugDisplay();
    }

    /// <summary>Changes that were made to another game's variables go.</summary>
    public void OnSavedGameChanged()
    {
        AllowChoices(NewFileSelected);
        ActBBVariableEditor.Initialize();
        // On the first page nothing is loaded yet; ChangeSelectedTab does it when the developer
        // moves on.
        if (_showingLayoutIndex > 0) Start(LoadInAllActBBs());
        Contents.SetUpInventoryAndQuestIDsDebugDisplay();
    }

    public void OnSelectionTabLeftClicked() => ChangeSelectedTab(forward: false);

    public void OnSelectionTabRightClicked() => ChangeSelectedTab(forward: true);

    public void OnButtonBackClicked() => DebugPanels.Instance.OnDebugQuestSelectBackButtonClicked();

    public void OnDebugEncounterStart()
    {
        // A second click while a level loads is ignored.
        if (LevelLoader.Instance.IsLoading) return;
        // A save skips the checks on party and scene, which concern only a new game.
        if (!NewFileSelected) ResumeSavedGame();
        else if (Party.Members.Count() < FewestHeroes)
            DebugPanels.Refuse("DEBUG: Unable to start a quest without at least 2 heroes. Please select 2-4 heroes to begin.");
        else if (Quest.SceneAssetPath == "") DebugPanels.Refuse($"DEBUG: The model of {Quest.Id} names no scene.");
        else StartNewGame();
    }

    private void FillQuests()
    {
        // False sorts before true, so quests with a name come first. The sort is stable and keeps
        // the order within both groups.
        AvailableQuests = [.. UserCollectionManager.GetQuests(ownedOnly: true).OrderBy(quest => quest.NameKey == "")];
        DebugQuestDropdown.Fill(
            AvailableQuests.Select(quest => quest.NameKey == "" ? quest.Id : $"{DebugLists.Localize(quest.NameKey)} ({quest.Id})"));
    }

    private void FillSavedGames()
    {
        _availableSavedGames = SaveLoadController.GetAllSaveFilePaths(Slot, logFile: false) ?? [];
        // A save whose information can't be read is still listed, with its file name but no party
        // name.
        DebugSavedGameDropdown.Fill([DebugLists.None,
            .. _availableSavedGames.Select(path =>
                $"{SaveReader.Read<SerializedSaveDataInfo>(path)?.PartyName} ({Path.GetFileName(path)})")]);
        DebugSavedGameDropdown.Interactable = _availableSavedGames.Count > 0;
    }

    /// <summary>A saved game has made them all.</summary>
    private void AllowChoices(bool isAllowed)
    {
        DebugQuestDropdown.Interactable = DebugSelectDifficulty.Interactable = DebugProgressOverride.Interactable = isAllowed;
        Party.SetInteractable(isAllowed);
    }

    private void ChangeSelectedTab(bool forward)
    {
        // Adding the length keeps the sum from going below zero: back from page 0 gives (0 - 1 +
        // 3) % 3 = 2, and forward from page 2 gives (2 + 1 + 3) % 3 = 0.
        _showingLayoutIndex = (_showingLayoutIndex + (forward ? 1 : -1) + TabNames.Length) % TabNames.Length;
        ShowActiveTabOnDisplay();
        if (_showingLayoutIndex == 0) return;
        // Loaded boards are only drawn again, so edits survive a change of page.
        if (ActBBVariableEditor.IsLoaded) ActBBVariableEditor.SetUpActBBVariablesDebugDisplay();
        else Start(LoadInAllActBBs());
        Contents.SetUpInventoryAndQuestIDsDebugDisplay();
    }

    private void ShowActiveTabOnDisplay()
    {
        foreach ((int index, Component page) in Pages.Index()) page.Object.IsSwitchedOn = index == _showingLayoutIndex;
        TabMarkerActive.Object.SiblingIndex = _showingLayoutIndex;
        TabLayoutActiveText.Text = TabNames[_showingLayoutIndex];
    }

    private IEnumerator LoadInAllActBBs()
    {
        ActBBVariableEditor.BBVariableLoading.IsSwitchedOn = true;
        // The templates are assets of this pack, so FromTemplates has to wait for it.
        yield return PersistentGameObject.Instance.ABLoader.LoadBundleRoutine(DataConstants.GAMEREQ_AB_NAME);
        ActBBVariableEditor.LoadActBBVariableEditor(
            NewFileSelected ? DebugActBB.FromTemplates() : DebugActBB.FromSave(SaveReader.Read<SerializedSaveData>(SavePath)));
        ActBBVariableEditor.BBVariableLoading.IsSwitchedOn = false;
    }

    private void StartNewGame()
    {
        // The game is built from the pages before the level loader is called, which takes it as an
        // argument.
        SerializedGame game = CreateSerializedGame(Quest.Act.AsCampaignId()!);
        GameData.Instance.CurrentSaveIndex = Slot;
        // The first quest of either act also asks for the introduction.
        if (Quest.Id is DebugQuestProgress.FirstQuest or DebugQuestProgress.FirstQuestOfAct2)
            LevelLoader.Instance.LoadingIntroSequence = true;
        // An older save in the developers' slot is deleted before the new game loads. The debug
        // slot must not be ignored here, since it is the one looked for.
        if (SaveLoadController.GetExistingIndexes(ignoreDebug: false).Contains(Slot)) SaveLoadController.DeleteSaveSlot(Slot);
        LevelLoader.Instance.LoadLevel(Quest, game, displayGameFact: true, isReload: false);
    }

    private SerializedGame CreateSerializedGame(string campaignId)
    {
        var game = new SerializedGame(campaignId)
        {
            QuestId = Quest.Id,
            PartyName = DebugConstants.DEBUG_SAVE_FILE_NAME,
            GameDifficulty = (DifficultySetting)DebugSelectDifficulty.Index,
            CampaignProgressionOverride = DebugQuestProgress.MakeProgressOverrides(Quest.Id)[DebugProgressOverride.Index],
        };
        game.Initialize();
        // Cleared after Initialize, so that no hero it may have listed there stays unavailable to
        // the chosen party.
        game.UnavailableHeroes.Clear();
        Party.AddTo(game);
        Contents.AddTo(game);
        ActBBVariableEditor.HandChangesTo(game);
        return game;
    }

    /// <summary>The file stays as it is.</summary>
    private void ResumeSavedGame()
    {
        // The pattern fails if the file gives no save, or a save without a scene or game state.
        if (SaveReader.Read<SerializedSaveData>(SavePath) is not { GameSceneData.GameState: { } game } save)
        {
            DebugPanels.Refuse($"DEBUG: {Path.GetFileName(SavePath)} can't be read.");
            return;
        }
        // The game belongs to the save object in memory, so the edits must go in before that
        // object is passed to LoadGame.
        ActBBVariableEditor.HandChangesTo(game);
        SaveLoadController.Instance.LoadGame(save, Slot, syncProducts: false);
    }
}
