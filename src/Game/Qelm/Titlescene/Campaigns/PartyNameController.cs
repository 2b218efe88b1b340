namespace Orvik.Qelm.Titlescene;

/// <summary>Names the party of a new campaign and sends it off.</summary>
public sealed partial class PartyNameController : TitlesceneScreenTemplate
{
    public TextField InputPartyName = null!;

    /// <summary>The warnings that all slots are in use, and that the party has no name yet.</summary>
    public OpacityGroup CanvasMaxIndexReach = null!;
    public OpacityGroup CanvasEmptyPartyName = null!;

    /// <summary>The campaign to begin.</summary>
    public string CampaignSelection { get; set; } = DataConstants.ACT_1_CAMPAIGN_ID;

    /// <summary>The slot of the campaign that is setting out. It has no folder before its first save.</summary>
    public int? ClaimedSlot { get; private set; }

    public void OnEmbarkClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        if (InputPartyName.Text == "") ShowEmptyPartyName();
        else if (SaveLoadController.GetExistingIndexes(ignoreDebug: true).Count >= DataConstants.MAX_SAVE_SLOT) ShowMaxIndexReach();
        else Embark();
    }

    public void ShowEmptyPartyName() => Warn(CanvasEmptyPartyName);

    public void ShowMaxIndexReach() => Warn(CanvasMaxIndexReach);

    public void OnUnderstoodClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        CanvasMaxIndexReach.Object.IsSwitchedOn = false;
        CanvasEmptyPartyName.Object.IsSwitchedOn = false;
    }

    public void OnBackClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        GoTo(Title.Titlescreen);
    }

    private static void Warn(OpacityGroup warning)
    {
        AudioController.Post(AudioConstants.UI_WARNING);
        warning.Object.IsSwitchedOn = true;
    }

    /// <summary>Prepares the campaign. It begins once the players have chosen how hard it shall be.</summary>
    private void Embark()
    {
        AudioController.Post(AudioConstants.UI_EMBARK);
        var game = new SerializedGame(CampaignSelection);
        game.Initialize();
        game.PartyName = InputPartyName.Text;
        if (UserCollectionManager.GetCampaign(CampaignSelection, ownedOnly: true) is { StartingQuest: { } quest })
            game.ActiveDestinationIds.Add(quest.Id);
        if (game.CurrentAct != Act.ActI) AddPriorInformationToSerializedGame(game);
        ClaimedSlot = GameData.Instance.CurrentSaveIndex = SaveLoadController.GetFirstFreeIndex();
        UIGame.Instance.DifficultySelectDialog.StageGameData(game);
        UIGame.Instance.OnDifficultySelectButtonClicked(loadWorldMap: false, () => InputPartyName.Text = "");
    }
}
