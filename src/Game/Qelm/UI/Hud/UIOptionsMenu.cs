namespace Orvik.Qelm;

/// <summary>The menu behind the cog: logs, line of sight, glossary, options and saving.</summary>
public sealed class UIOptionsMenu : UISubmenu
{
    public Button LOSButton = null!;
    public Button SaveButton = null!;
    public Button SaveAndQuitButton = null!;

    public override void Initialize()
    {
        base.Initialize();
        PersistentGameObject.Instance.Messages.MessageDisplayBegin += _ => AllowSaving(false);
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
        if (!Hub.IsMessageOpen && TakePress()) Hub.QuestControls.ToggleLOS();
    }

    public void OnSettingsButtonClicked()
    {
        if (IsOpen) Hub.OnOpenGameSettings();
    }

    public void OnSaveButtonClicked()
    {
        if (TakePress()) Hub.Start(CampaignExit.SaveRoutine());
    }

    public void OnSaveAndQuitButtonClicked()
    {
        if (TakePress()) Hub.Start(CampaignExit.SaveAndQuitRoutine());
    }

    /// <summary>Nobody saves while a message waits for an answer, the enemies act or the party travels.</summary>
    protected override void RefreshEntries()
    {
        if (GameSceneController.IsInitialized)
        {
            LOSButton.Interactable = GameSceneController.Instance.View == GameView.Normal && !Hub.IsMessageOpen;
            AllowSaving(!Hub.IsMessageOpen && GameData.Current?.CurrentGamePhase != GamePhase.Shadow);
        }
        else AllowSaving(!Hub.IsMessageOpen && !WorldMapSceneController.IsTraveling);
    }

    private void AllowSaving(bool isAllowed) => SaveButton.Interactable = SaveAndQuitButton.Interactable = isAllowed;
}
