namespace Orvik.Qelm.Titlescene;

/// <summary>The title scene: holds its screens and pop-ups.</summary>
public sealed class TitlesceneController : SingletonBehaviour<TitlesceneController>
{
    public TitlescreenController Titlescreen = null!;
    public LoadCampaignController CampaignLoad = null!;
    public PartyNameController PartyName = null!;
    public CreditsScreenController CreditsScreen = null!;
    public CompanionAppController CompanionAppPopup = null!;
    public ZorvathNetPopupController ZorvathNetPopup = null!;
    public UICloudSaveConflict CloudSaveConflictPopup = null!;
    public UpdateLogController UpdateLog = null!;
    public CollectionManagerController CollectionManager = null!;
    public CampaignSelectionController CampaignSelection = null!;
    public NextCampaignInstructionsController NextCampaignInstructions = null!;
    public OpacityGroup QuitWarning = null!;

    /// <summary>The title of the game in the language of the player.</summary>
    public RawImage LocalizedLogo = null!;

    /// <summary>Blurs the picture behind whatever screen is open.</summary>
    public CameraBlur MainCameraBlur = null!;
}
