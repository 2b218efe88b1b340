using ZorvathNet.UserInterface;

namespace Orvik.Qelm.Titlescene;

/// <summary>What surrounds the screens of the title: the version, the news of the cloud, and the way out into a campaign.</summary>
public sealed class UITitlescreen : SingletonBehaviour<UITitlescreen>
{
    private const float LockedTextAlpha = 0.5f;

    /// <summary>Holds what <see cref="FadeUI"/> fades.</summary>
    public SceneObject TransitionerParent = null!;

    /// <summary>Locked while slots come and go.</summary>
    public Button NewCampaignButton = null!;
    public Button LoadCampaignButton = null!;
    public UIContinueEntry ContinueEntry = null!;
    public UICloudState CloudState = null!;

    public Label TextVersion = null!;

    /// <summary>Added to the version, for builds with content of their own.</summary>
    public string AssetType = "";

    public UIDialogAlpha PanelZorvConnectSyncing = null!;
    public Button SkipSyncingButton = null!;
    public UIDialogAlpha PanelZorvConnectSyncFailed = null!;
    public Label TextSyncFailed = null!;
    public UIDialogAlpha PanelZorvConnectNoConnection = null!;
    public UIUnableToSync PanelZorvConnectUnableToSync = null!;
    public UICloudNews PanelCloudNews = null!;

    public AccountDetails ZorvConnectAccountDetails = null!;

    public AspectFitter[] AspectRatioFitterControllers = [];

    private int _transitionerTweenId = -1;

    /// <summary>Fades the title away before a campaign opens, or back in.</summary>
    public void FadeUI(bool fadeOut, float duration)
    {
        TransitionerParent.IsSwitchedOn = true;
        Tween.Cancel(_transitionerTweenId);
        Tween fade = Tween.Alpha(TransitionerParent.Get<OpacityGroup>()!, fadeOut ? 0 : 1, Settings.SkipAnimations ? 0 : duration);
        if (!fadeOut) fade.Then(() => TransitionerParent.IsSwitchedOn = false);
        _transitionerTweenId = fade.Id;
    }

    /// <summary>Looks at the campaigns anew, after the cloud or a sign-out has brought or taken some.</summary>
    public void RefreshCampaigns()
    {
        ContinueEntry.Refresh();
        CloudState.Refresh();
        TitlesceneController.Instance.CampaignLoad.Refresh();
    }

    public void OnSkipSyncingClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        CloudSaveController.Instance.CallOff();
    }

    public void SetButtonsInteractivity(bool isInteractable)
    {
        foreach (Button button in (Button[])
            [NewCampaignButton, LoadCampaignButton, ContinueEntry.ButtonContinue, ContinueEntry.ButtonAnotherCampaign])
        {
            button.Interactable = isInteractable;
            if (button.Object.FindBelow<Label>(includeInactive: true) is { } text) text.Alpha = isInteractable ? 1 : LockedTextAlpha;
        }
    }

    protected override void Initialize()
    {
        if (PersistentGameObject.IsInitialized)
            TextVersion.Text = $"{ProgramFacts.Version}.{PersistentGameObject.Instance.ABLoader.GetAssetBundleVersion()}{AssetType}";
        foreach (UIDialogAlpha panel in (UIDialogAlpha[])
            [PanelZorvConnectSyncing, PanelZorvConnectSyncFailed, PanelZorvConnectNoConnection, PanelZorvConnectUnableToSync,
            PanelCloudNews])
            panel.Hide(tween: false);
        if (!UIGame.IsInitialized) return;
        foreach (AspectFitter fitter in AspectRatioFitterControllers) UIGame.Instance.OnAdjustAspectRatioFitter(fitter, true);
    }
}
