namespace Orvik.Qelm;

/// <summary>Lets the players choose how hard the campaign is: once at its beginning, and later whenever they like.</summary>
public sealed class UIQuestDifficultySelect : UIDialogAlpha
{
    public UIQuestDifficultyPanel[] DifficultyChoices = [];
    public Button ButtonConfirm = null!;

    private Action? _onSelectCb;
    private bool _loadWorldMapOnFinish;
    private bool _loadIntroSequence;
    private SerializedGame? _gameData;
    private UIQuestDifficultyPanel? _curSelectedPanel;

    /// <summary>Shows the choice, with the difficulty of the new or present game marked.</summary>
    /// <param name="loadWorldMap">Whether the choice leads to the world map.</param>
    /// <param name="onSelect">Called when the players have chosen.</param>
    public void Open(bool loadWorldMap, Action? onSelect)
    {
        if (IsTweening)
        {
            // Nobody will choose for a campaign that was offered to a dialog on its way out.
            if (IsClosing) Unstage();
            return;
        }
        AudioController.Post(AudioConstants.UI_CLICK);
        Show(tween: true, blur: true);
        SyncTo(loadWorldMap, onSelect);
        if ((_gameData ?? GameData.Current) is { } game) HighlightCurrentDifficulty(game.GameDifficulty);
        // A new campaign may begin as it is offered; a running one has nothing to confirm yet.
        ButtonConfirm.Interactable = _gameData != null;
    }

    public void SyncTo(bool loadWorldMapOnFinish, Action? onSelectCb) =>
        (_loadWorldMapOnFinish, _onSelectCb) = (loadWorldMapOnFinish, onSelectCb);

    /// <summary>A new campaign, whose first quest begins with the choice.</summary>
    public void StageGameData(SerializedGame game) => (_gameData, _loadIntroSequence) = (game, true);

    public void HighlightCurrentDifficulty(DifficultySetting difficulty)
    {
        if (Array.Find(DifficultyChoices, panel => panel.Difficulty == difficulty) is not { } current) return;
        current.SetHighlights(isVisible: true, tween: true);
        _curSelectedPanel = current;
    }

    public void OnDifficultySelected(UIQuestDifficultyPanel panel)
    {
        if (_curSelectedPanel != panel) _curSelectedPanel?.SetHighlights(isVisible: false, tween: true);
        _curSelectedPanel = panel;
        panel.SetHighlights(isVisible: true, tween: true);
        if (GameData.Current is not { } game || panel.Difficulty != game.GameDifficulty) ButtonConfirm.Interactable = true;
    }

    public void OnDifficultyConfirmed()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        if ((_gameData ?? GameData.Current) is { } game) Apply(game);
        Unstage();
        _onSelectCb?.Invoke();
        Hide();
    }

    public void OnBackButtonClicked()
    {
        // Or the next choice, in a running campaign, would begin the new one after all.
        Unstage();
        Hide();
    }

    protected override void OnTweenShowStart()
    {
        ButtonConfirm.Interactable = false;
        _curSelectedPanel = null;
        foreach (UIQuestDifficultyPanel panel in DifficultyChoices) panel.SetHighlights(isVisible: false, tween: false);
        base.OnTweenShowStart();
    }

    private void Unstage() => (_gameData, _loadIntroSequence) = (null, false);

    private void Apply(SerializedGame game)
    {
        if (_curSelectedPanel != null) game.GameDifficulty = _curSelectedPanel.Difficulty;
        // In a running campaign the time since the last save would be lost.
        if (game == _gameData) game.StoryData.SetSlotStarted();
        if (_loadWorldMapOnFinish) LevelLoader.Instance.LoadWorldMap(game, false, false, false, false);
        if (_loadIntroSequence) LoadFirstQuest(game);
    }

    private static void LoadFirstQuest(SerializedGame game)
    {
        string? questId = game.CurrentAct switch
        {
            Act.ActI => DataConstants.ACT_1_QUEST_ONE_ID,
            Act.ActII => DataConstants.ACT_2_QUEST_ONE_ID,
            _ => null,
        };
        if (questId == null) OrvikDebug.LogError("Trying to load in an Act that doesn't exist yet.");
        if (UserCollectionManager.GetQuest(questId, false) is not { } quest)
        {
            OrvikDebug.LogError("No first quest found for provided Act.");
            return;
        }
        game.StoryData.LastKnownLocation = quest.NameKey;
        LevelLoader.Instance.LoadingIntroSequence = true;
        LevelLoader.Instance.LoadLevel(quest, game, displayGameFact: true, isReload: false);
    }
}
