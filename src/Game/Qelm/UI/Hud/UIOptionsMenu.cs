namespace Orvik.Qelm;

/// <summary>The menu behind the cog: logs, line of sight, glossary, options and saving.</summary>
public sealed class UIOptionsMenu : UISubmenu
{
    private const string NotYet = "UI_SAVE_NOT_BEFORE_ROUND";

    public Button LOSButton = null!;
    public Button SaveButton = null!;

    /// <summary>Only there in a quest, for who has forgotten something or gives up.</summary>
    public Button CityButton = null!;

    public Button SaveAndQuitButton = null!;
    public Label SaveAndQuitText = null!;

    /// <summary>Says why nobody can save at the moment, or what the program can't keep.</summary>
    public Label SaveHint = null!;

    public override void Initialize()
    {
        base.Initialize();
        PersistentGameObject.Instance.Messages.MessageDisplayBegin += _ => RefreshSaving(isMessageOpen: true);
    }

    public void OnQuestLogButtonClicked()
    {
        if (!Hub.QuestLog.IsTweening && TakePress()) ShowQuestLog();
    }

    public static void ShowQuestLog()
    {
        ShowScreen(Hub.QuestLog);
        Hub.QuestLog.SyncTo(UserCollectionManager.GetQuest(GameData.Game.QuestId, false));
    }

    public void OnCampaignLogButtonClicked()
    {
        if (Hub.CampaignLog.IsTweening || !TakePress()) return;
        Hub.CampaignLog.SyncTo(GameData.Game.CampaignLogEntries, GameData.Game.CurrentAct);
        ShowScreen(Hub.CampaignLog);
    }

    public void OnGlossaryButtonClicked()
    {
        if (TakePress()) ShowScreen(Hub.Glossary);
    }

    public void OnLoSButtonClicked()
    {
        if (IsSightAllowed && TakePress()) Hub.QuestControls.ToggleLOS();
    }

    public void OnSettingsButtonClicked()
    {
        if (IsOpen) Hub.OnOpenGameSettings();
    }

    public void OnSaveButtonClicked()
    {
        if (TakePress()) Hub.Start(CampaignExit.SaveRoutine());
    }

    public void OnCityButtonClicked()
    {
        if (TakePress()) Hub.Start(CampaignExit.ReturnToCityRoutine());
    }

    public void OnSaveAndQuitButtonClicked()
    {
        if (TakePress()) Hub.Start(IsKeptAtBeginning ? CampaignExit.QuitRoutine() : CampaignExit.SaveAndQuitRoutine());
    }

    protected override void RefreshEntries()
    {
        if (GameSceneController.IsInitialized) LOSButton.Interactable = IsSightAllowed;
        // With a full disk the departure that was saved may be an earlier one.
        CityButton.Object.IsSwitchedOn = IsInCampaignQuest && !LacksSave && CampaignExit.FindDeparture() != null;
        RefreshSaving(Hub.IsTextOpen);
    }

    private static bool IsSightAllowed => !Hub.IsTextOpen || Hub.MessageDialog.AllowsSight;

    /// <summary>Who stops while a quest is told and laid out finds it at its beginning.</summary>
    private static bool IsBeforeFirstRound => IsInCampaignQuest && GameData.Game.CurrentGamePhase == GamePhase.Setup;

    /// <summary>A developer's quest has no campaign around it.</summary>
    private static bool IsInCampaignQuest => GameSceneController.IsInitialized && GameData.Current != null
        && GameData.Instance.CurrentSaveIndex >= DataConstants.FIRST_SAVE_INDEX;

    /// <summary>The game was saved as the party set out. Who stops at what it meets on the way sets out again.</summary>
    private static bool IsOnRoad => WorldMapSceneController.IsTraveling || WorldMapSceneController.IsInitialized
        && !WorldMapSceneController.Instance.IsCityVisible && PersistentGameObject.Instance.ProcessStack.IsProcessing;

    /// <summary>A map without a campaign around it saves nothing.</summary>
    private static bool LacksSave => SaveLoadController.IsInitialized && SaveLoadController.Instance.LacksSave;

    private static bool IsKeptAtBeginning => IsBeforeFirstRound || IsOnRoad;

    /// <summary>Nobody saves while a message waits for an answer, the enemies act or the party travels.</summary>
    private void RefreshSaving(bool isMessageOpen)
    {
        string? obstacle = FindObstacle(isMessageOpen);
        if (obstacle == NotYet && CityButton.Object.IsSwitchedOn) obstacle = "UI_CITY_KEEPS_ALL";
        SaveButton.Interactable = obstacle == null;
        SaveAndQuitButton.Interactable = obstacle == null || IsKeptAtBeginning;
        SaveAndQuitText.Term = IsKeptAtBeginning ? "UI_LEAVE" : "UI_SAVE_AND_QUIT";
        // A label keeps its text when its term ends.
        SaveHint.Text = "";
        SaveHint.Term = obstacle ?? (GameSceneController.IsInitialized ? "UI_SAVE_FIGURES" : "");
        SaveHint.Object.IsSwitchedOn = SaveHint.Term != "";
    }

    /// <summary>The term that says why nobody can save.</summary>
    private static string? FindObstacle(bool isMessageOpen)
    {
        if (IsKeptAtBeginning)
            return LacksSave ? "UI_SAVE_FAILED" : IsOnRoad ? "UI_SAVE_NOT_ON_ROAD" : NotYet;
        bool isInQuest = GameSceneController.IsInitialized;
        if (isInQuest && GameData.Current?.CurrentGamePhase == GamePhase.Shadow) return "UI_SAVE_NOT_IN_SHADOW";
        return isMessageOpen ? "UI_SAVE_NOT_IN_MESSAGE" : null;
    }
}
