namespace Orvik.Qelm;

/// <summary>The controls that lie over a quest all the time: the end of the round, the two views, and line of sight.</summary>
public sealed class UIQuestControls : Component, IHubPart
{
    /// <summary>The end of the round lies where messages are closed. A press so soon after one was meant for it.</summary>
    private const float SecondsToNotice = 0.5f;

    /// <summary>So soon after a message, a press may still have been meant for the next one.</summary>
    private const float HastySeconds = 3;

    private const int RoundsToTrust = 2;

    public Button ButtonEnd = null!;

    [Saved] private OpacityGroup _endOpacity = null!;

    /// <summary>Leads from the board to the figures of the enemies and back.</summary>
    public SceneObject ViewToggleParent = null!;

    public Panel ImageMapViewToggle = null!;
    public Panel ImageEnemyViewToggle = null!;

    /// <summary>Fills the view of the enemies while there are none.</summary>
    public SceneObject NoEnemies = null!;

    /// <summary>Shows while the board marks what can be seen.</summary>
    public SceneObject LosEnabled = null!;

    public Toggle LosDistanceToggle = null!;

    /// <summary>Keeps the names of all cells on top of the board. What lies under a message can't be pressed.</summary>
    public Button ButtonCellNames = null!;

    [Saved] private Panel _cellNamesMark = null!;

    /// <summary>Tells new players how the camera moves, until they have read it.</summary>
    public SceneObject CameraControlsNotification = null!;

    /// <summary>When the end of the round takes presses again.</summary>
    private float _opensAt = float.PositiveInfinity;

    /// <summary>When a message or another dialog was last open.</summary>
    private float _lastDialogAt;

    /// <summary>It was pressed while the board still changed, and so the round ends as soon as that is over.</summary>
    private bool _isEndWanted;

    private static UIGame Hub => UIGame.Instance;

    /// <summary>
    /// The button lies where messages are closed. Players who have twice ended a round with no action noted for a hero are asked again
    /// only right after a message.
    /// </summary>
    private bool MayBeSlip => CountIdleRoundsEnded() < RoundsToTrust || Clock.Now < _lastDialogAt + HastySeconds;

    /// <summary>Whoever has learnt to rely on the question must hear when it stops.</summary>
    private static bool IsAskedForGood => CountIdleRoundsEnded() == RoundsToTrust - 1;

    /// <summary>The round can't end while anything is still going on.</summary>
    public void Initialize()
    {
        PersistentGameObject root = PersistentGameObject.Instance;
        root.ProcessStack.ProcessScheduled += () => (ButtonEnd.Interactable, _opensAt) = (false, float.PositiveInfinity);
        root.ProcessStack.ProcessStackEmpty += () => _opensAt = _lastDialogAt + SecondsToNotice;
        root.Messages.MessageDisplayEnd += _ => _lastDialogAt = Clock.Now;
        // The second press of a double click must not end the next round, too.
        ButtonEnd.Refused.Add(() =>
            _isEndWanted = Clock.Now >= _lastDialogAt + SecondsToNotice && !GameController.Instance.IsEndingRound);
        root.LanguageSwitched += LocalizeEnemyPreviewText;
    }

    public void ResetForScene(UIScene scene)
    {
        bool isQuest = scene == UIScene.Game;
        Hub.HeroMenu.Reset();
        Hub.HeroMenu.SetVisibility(isQuest, tween: false);
        Hub.EnemyMenu.FocusMiniTab(null);
        Hub.EnemyMenu.Reset();
        Hub.EnemyMenu.SetVisibility(isQuest, tween: false);
        (ButtonEnd.Interactable, _isEndWanted) = (true, false);
        ButtonEnd.Object.IsSwitchedOn = ViewToggleParent.IsSwitchedOn = isQuest;
        LosEnabled.IsSwitchedOn = false;
        MarkCellNames();
        CameraControlsNotification.IsSwitchedOn = isQuest && OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_SHOW_CAMERA_NOTIF, true);
    }

    /// <summary>Gives the players all that they need for their turns.</summary>
    public void Show()
    {
        ButtonEnd.Object.IsSwitchedOn = true;
        Hub.EnemyMenu.SetVisibility(true, tween: false);
        Hub.HeroMenu.SetVisibility(true, tween: false);
    }

    /// <summary>
    /// Ends the round, unless the story has given the button another meaning. Asks first while a hero has no action noted and the
    /// press may be a slip, and always before the press that loses the quest.
    /// </summary>
    public void OnEndButtonClicked()
    {
        if (Hub.IsRemapped(UIElement.HUD_End))
        {
            Hub.SimulateElementClick(Hub.GetRemap(UIElement.HUD_End));
            return;
        }
        AudioController.Post(AudioConstants.UI_CLICK);
        Hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        string idleHeroes = MayBeSlip ? ListIdleHeroes() : "";
        if (idleHeroes == "" && !QuestClock.IsLastRound) GameController.Instance.EndRound();
        else AskBeforeEnd(idleHeroes);
    }

    /// <summary>Whoever presses the view that they have keeps it, and sees all of it again.</summary>
    public void OnViewClicked(int view)
    {
        if (!GameSceneController.IsInitialized) return;
        GameSceneController board = GameSceneController.Instance;
        if (board.View != (GameView)view) OnViewToggleButtonClicked();
        else if (board.View == GameView.Normal) board.InputSystem.ShowWholeBoard();
        else board.ShowLineUp();
    }

    public void OnViewToggleButtonClicked()
    {
        if (!GameSceneController.IsInitialized || GameSceneController.Instance.CameraEncounter.IsResettingOrbit) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        CloseLOS();
        Hub.HeroMenu.CloseHeroView();
        GameSceneController board = GameSceneController.Instance;
        board.View = board.View == GameView.Enemy ? GameView.Normal : GameView.Enemy;
        Hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
    }

    /// <summary>Shows at once which view of the board is chosen.</summary>
    public void MarkView(GameView view)
    {
        ImageMapViewToggle.State = view == GameView.Normal ? WidgetStates.On : WidgetStates.Normal;
        ImageEnemyViewToggle.State = view == GameView.Enemy ? WidgetStates.On : WidgetStates.Normal;
    }

    /// <summary>Cells are chosen on the board, so it comes back from behind the enemies.</summary>
    public void ToggleLOS()
    {
        if (!GameSceneController.IsInitialized) return;
        GameSceneController board = GameSceneController.Instance;
        board.View = GameView.Normal;
        board.IsLosEnabled = !board.IsLosEnabled;
        LosEnabled.IsSwitchedOn = board.IsLosEnabled;
        LosDistanceToggle.SetSilently(OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_LOS_SHOW_DISTANCE, true));
        Hub.HeroMenu.CloseHeroView();
    }

    public void OnLoSDistanceToggleClicked()
    {
        if (!GameSceneController.IsInitialized) return;
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_LOS_SHOW_DISTANCE, LosDistanceToggle.IsOn);
        GameSceneController.Instance.ReapplyLoSGridCoordinates();
    }

    public void OnCellNamesClicked()
    {
        if (!GameSceneController.IsInitialized) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        SightMode.KeepsNames = !SightMode.KeepsNames;
        GameSceneController.Instance.ReapplyLoSGridCoordinates();
        MarkCellNames();
    }

    public void CloseLOS()
    {
        if (!GameSceneController.IsInitialized || !GameSceneController.Instance.IsLosEnabled) return;
        GameSceneController.Instance.IsLosEnabled = false;
        LosEnabled.IsSwitchedOn = false;
        AudioController.Post(AudioConstants.UI_CANCEL);
    }

    protected override void OnLateUpdate()
    {
        if (Hub.IsDialogOpen) (_lastDialogAt, _isEndWanted) = (Clock.Now, false);
        if (Clock.Now >= _opensAt) OpenEnd();
        // A message over it fades away, and meanwhile the words of both could be read.
        Area end = ScreenSpace.Cover((LayoutRect)ButtonEnd.Transform);
        _endOpacity.Alpha = Hub.MessageDialog.CoveredArea is { } box && end.Touches(box) ? 0 : 1;
        bool showsEnemies = GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Enemy;
        // A message may reach up to the offer or move the board under it, and a hero's sheet would cut it in half.
        CameraControlsNotification.Parent!.IsSwitchedOn = CameraControlsNotification.IsSwitchedOn && !showsEnemies
            && Hub.MessageDialog.CoveredArea == null && !Hub.HeroMenu.DialogHeroView.IsVisible;
        ButtonCellNames.Object.IsSwitchedOn = ViewToggleParent.IsSwitchedOn && !showsEnemies;
        NoEnemies.IsSwitchedOn = showsEnemies && GameData.Current is { Enemies.Count: 0 };
    }

    private void MarkCellNames() => _cellNamesMark.State = SightMode.KeepsNames ? WidgetStates.On : WidgetStates.Normal;

    private void OpenEnd()
    {
        (ButtonEnd.Interactable, _opensAt) = (true, float.PositiveInfinity);
        if (_isEndWanted) ButtonEnd.Click();
        _isEndWanted = false;
    }

    /// <summary>Shows the help on the camera, and doesn't offer it again.</summary>
    public void OnCameraControlsNotificationClicked()
    {
        Hub.OnOpenGameSettings();
        Hub.SettingsDialog.OnCameraControlsClicked();
        CameraControlsNotification.IsSwitchedOn = false;
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_SHOW_CAMERA_NOTIF, false);
    }

    private static void AskBeforeEnd(string idleHeroes)
    {
        bool isLast = QuestClock.IsLastRound;
        string key = !isLast ? "UI_END_ROUND"
            : QuestClock.CanWinAtRoundEnd ? "UI_END_LAST_ROUND_UNLESS" : "UI_END_LAST_ROUND";
        PersistentGameObject.Instance.Messages.DisplayQuickBinaryMessage(
            idleHeroes == "" ? key : !isLast && IsAskedForGood ? "UI_END_ROUND_EARLY_FOR_GOOD" : key + "_EARLY",
            [new MessageArgument(MessageArgumentTypes.RawText, idleHeroes)],
            answer =>
            {
                if (answer != 1) return;
                if (idleHeroes != "" && !isLast)
                    OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_IDLE_ROUNDS_ENDED, CountIdleRoundsEnded() + 1);
                GameController.Instance.EndRound();
            });
    }

    private static int CountIdleRoundsEnded() => OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_IDLE_ROUNDS_ENDED, 0);

    /// <summary>The names of those of whom no action is noted. They may have moved: only the table knows.</summary>
    private static string ListIdleHeroes() => string.Join(", ", GameData.Game.ActivePlayers
        .Where(player => !GameData.Game.SavedActionIcons.Exists(action => action.HeroID == player.HeroId))
        .Select(player => OrvikLocalization.Get(player.Model?.KeyName ?? "")));

    private static void LocalizeEnemyPreviewText()
    {
        if (GameSceneController.IsInitialized && GameData.Current != null) SerializedEnemy.RefreshAllViews();
    }
}
