/*
 * Answers the buttons of the main menu. Most lead to another screen through OpenWithClick or GoTo,
 * which fade this menu out before the other one shows. Loading a campaign may first look at the
 * cloud, and quitting asks for a second press. Options and the debug buttons hand over to other
 * controllers and leave the menu open.
 */
using Orvik.Qelm.Developer;
using ZorvathNet.UserInterface;

namespace Orvik.Qelm.Titlescene;

/// <summary>The main menu.</summary>
public sealed partial class TitlescreenController : TitlesceneScreenTemplate
{
    /// <summary>The way into the player's account.</summary>
    public Connect ZorvConnect = null!;

    /// <summary>The picture behind the menu stays sharp.</summary>
    public override void Show(bool tween) => FadeIn(tween);

    public void OnNewCampaignClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        // Only owners of the second act get a choice of campaign; for others the first act is set,
        // and naming the party comes next.
        if (UserCollectionManager.GetProduct(DataConstants.PRODUCT_KEYNAME_ACT_2, ownedOnly: true) != null)
        {
            GoTo(Title.CampaignSelection);
            return;
        }
        Title.PartyName.CampaignSelection = DataConstants.ACT_1_CAMPAIGN_ID;
        GoTo(Title.PartyName);
    }

    public void OnLoadCampaignClicked()
    {
        // The routine runs on the scene's controller, since this menu's own object is switched off
        // once another screen replaces it.
        if (CloudSaveController.CanGlance) Title.Start(LoadCampaignRoutine());
        else OpenWithClick(Title.CampaignLoad);
    }

    public void OnCollectionClicked() => OpenWithClick(Title.CollectionManager);

    public void OnOptionsClicked() => UIGame.Instance.OnOpenGameSettings();

    public void OnCreditsClicked() => OpenWithClick(Title.CreditsScreen);

    public void OnDebugBootstrapClicked() => DebugPanels.Instance.OnDebugQuestSelectButtonClicked();

    public void OnDebugStoryClicked() => DebugPanels.Instance.OnDebugStorySelectButtonClicked();

    public void OnDebugCutsceneClicked() => DebugPanels.Instance.OnDebugCutsceneSelectButtonClicked();

    public void OnQuitClicked() => ShowQuitWarning(true);

    public void OnQuitCancelClicked() => ShowQuitWarning(false);

    public void OnQuitConfirmClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        Application.Quit();
    }

    /// <summary>The rest of the menu can be pressed meanwhile, and the list must not open over another screen.</summary>
    private IEnumerator LoadCampaignRoutine()
    {
        yield return CloudSaveController.Instance.GlanceRoutine();
        // During the half second in which the menu fades out it still counts as active, but then
        // Hide ignores the second GoTo, so the list stays closed.
        if (Object.IsActive) OpenWithClick(Title.CampaignLoad);
    }

    private void OpenWithClick(TitlesceneScreenTemplate screen)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        GoTo(screen);
    }

    /// <summary>
    /// The warning is a bare opacity group, not a screen with Show and Hide, so it appears at once
    /// and the blur has to be switched along with it.
    /// </summary>
    private static void ShowQuitWarning(bool isShown)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        Title.QuitWarning.Object.IsSwitchedOn = isShown;
        Title.MainCameraBlur.Enabled = isShown;
    }
}
