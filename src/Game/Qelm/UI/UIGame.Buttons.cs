namespace Orvik.Qelm;

// The buttons that open a screen.
public sealed partial class UIGame
{
    public void OnOpenGameSettings()
    {
        if (PersistentGameObject.Instance.IsPlayingCutscene) return;
        PersistentGameObject.Instance.Audio.PostEvent(AudioConstants.UI_CLICK);
        SettingsDialog.Show(tween: true, blur: true);
        if (TitlesceneController.IsInitialized) TitlesceneController.Instance.MainCameraBlur.Enabled = true;
        // A message on the screen would keep half of its old language.
        SettingsDialog.Dd_Language.Interactable = !IsMessageOpen;
    }

    public UIQuestLog QuestLog = null!;

    public void OnQuestLogClicked()
    {
        if (QuestLog.IsTweening) return;
        PersistentGameObject.Instance.Audio.PostEvent(AudioConstants.UI_CLICK);
        QuestLog.Show();
        QuestLog.SyncTo(UserCollectionManager.GetQuest(GameData.Instance.Data!.QuestId, false));
        HeroMenu.SetContentVisibility(false);
    }

    /// <param name="loadWorldMap">Whether the choice leads to the world map.</param>
    /// <param name="onSelect">Called when the players have chosen.</param>
    public void OnDifficultySelectButtonClicked(bool loadWorldMap, Action? onSelect)
    {
        if (DifficultySelectDialog.IsTweening) return;
        PersistentGameObject.Instance.Audio.PostEvent(AudioConstants.UI_CLICK);
        DifficultySelectDialog.Show(tween: true, blur: true);
        DifficultySelectDialog.SyncTo(loadWorldMap, onSelect);
        if (GameData.Current is { } game) DifficultySelectDialog.HighlightCurrentDifficulty(game.GameDifficulty);
    }
}
