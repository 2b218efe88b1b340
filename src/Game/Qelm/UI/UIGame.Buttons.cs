namespace Orvik.Qelm;

// The buttons over a quest, and those that open a screen.
public sealed partial class UIGame
{
    /// <summary>Shows while the board marks what can be seen.</summary>
    public SceneObject LosEnabled = null!;

    public Toggle LosDistanceToggle = null!;

    /// <summary>Tells new players how the camera moves, until they have read it.</summary>
    public SceneObject CameraControlsNotification = null!;

    public UIQuestLog QuestLog = null!;

    /// <summary>Ends the round, unless the story has given the button another meaning.</summary>
    public void OnEndButtonClicked()
    {
        if (IsRemapped(UIElement.HUD_End))
        {
            SimulateElementClick(GetRemap(UIElement.HUD_End));
            return;
        }
        AudioController.Post(AudioConstants.UI_CLICK);
        GameController.Instance.EndRound();
        OnCloseSubmenus(closeOptions: true, closeParty: true);
    }

    public void OnSettingsButtonClicked()
    {
        if (IsAnySubmenuFading) return;
        OnOpenGameSettings();
        OnSubmenuOptionsClicked();
    }

    public void OnOpenGameSettings()
    {
        if (PersistentGameObject.Instance.IsPlayingCutscene) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        SettingsDialog.Show(tween: true, blur: true);
        if (TitlesceneController.IsInitialized) TitlesceneController.Instance.MainCameraBlur.Enabled = true;
        // A message on the screen would keep half of its old language.
        SettingsDialog.Dd_Language.Interactable = !IsMessageOpen;
        HeroMenu.SetContentVisibility(false);
    }

    public void OnQuestLogButtonClicked()
    {
        if (QuestLog.IsTweening) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        QuestLog.Show();
        QuestLog.SyncTo(UserCollectionManager.GetQuest(GameData.Game.QuestId, false));
        HeroMenu.SetContentVisibility(false);
    }

    /// <param name="loadWorldMap">Whether the choice leads to the world map.</param>
    /// <param name="onSelect">Called when the players have chosen.</param>
    public void OnDifficultySelectButtonClicked(bool loadWorldMap, Action? onSelect)
    {
        if (DifficultySelectDialog.IsTweening) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        DifficultySelectDialog.Show(tween: true, blur: true);
        DifficultySelectDialog.SyncTo(loadWorldMap, onSelect);
        if (GameData.Current is { } game) DifficultySelectDialog.HighlightCurrentDifficulty(game.GameDifficulty);
    }

    public void OnLoSButtonClicked()
    {
        if (IsAnySubmenuFading || IsMessageOpen) return;
        if (GameSceneController.IsInitialized)
        {
            AudioController.Post(AudioConstants.UI_CLICK);
            GameSceneController board = GameSceneController.Instance;
            board.IsLosEnabled = !board.IsLosEnabled;
            LosEnabled.IsSwitchedOn = board.IsLosEnabled;
            LosDistanceToggle.SetSilently(OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_LOS_SHOW_DISTANCE, true));
        }
        OnSubmenuOptionsClicked();
    }

    public void OnLoSDistanceToggleClicked()
    {
        if (IsAnySubmenuFading || IsMessageOpen || !GameSceneController.IsInitialized) return;
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_LOS_SHOW_DISTANCE, LosDistanceToggle.IsOn);
        GameSceneController.Instance.ReapplyLoSGridCoordinates();
    }

    /// <summary>Ends the display of what can be seen.</summary>
    public void CloseLOS()
    {
        if (!GameSceneController.IsInitialized || !GameSceneController.Instance.IsLosEnabled) return;
        GameSceneController.Instance.IsLosEnabled = false;
        LosEnabled.IsSwitchedOn = false;
        AudioController.Post(AudioConstants.UI_CANCEL);
    }

    /// <summary>Between the board and the figures of the enemies.</summary>
    public void OnViewToggleButtonClicked()
    {
        if (!GameSceneController.IsInitialized || GameSceneController.Instance.CameraEncounter.IsResettingOrbit) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        GameSceneController board = GameSceneController.Instance;
        if (board.View == GameView.Enemy) board.View = GameView.Normal;
        else
        {
            CloseLOS();
            board.View = GameView.Enemy;
        }
        LOSButton.Interactable = board.View == GameView.Normal;
        OnCloseSubmenus(closeOptions: true, closeParty: true);
    }

    /// <summary>Shows the help on the camera, and doesn't offer it again.</summary>
    public void OnCameraControlsNotificationClicked()
    {
        if (IsAnySubmenuFading) return;
        OnOpenGameSettings();
        SettingsDialog.OnCameraControlsClicked();
        CameraControlsNotification.IsSwitchedOn = false;
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_SHOW_CAMERA_NOTIF, false);
    }
}
