/*
 * Runs the summary screen from the end of a quest to the way out. SyncTo clears the last use,
 * fills in the heading, treasure and hint, and then shows either the bars of the party or the
 * farewell of the campaign. The continue button stays hidden until OnSummaryAnimationsFinished is
 * called, by the first bar that ends or directly after the last quest. A click returns the tiles
 * to their pools and runs the callback or loads the world map.
 */
namespace Orvik.Qelm;

/// <summary>Tells at the end of a quest how it went and what it brought.</summary>
public sealed partial class UIQuestSummary : UIDialogAlpha
{
    public OpacityGroup ButtonContinue = null!;
    public Label TextQuestName = null!;
    public Label TextLocationAndType = null!;
    public Label TextCompletion = null!;
    public Label TextQuestTime = null!;
    public Label TextHint = null!;
    public SceneObject VisualsWon = null!;
    public SceneObject VisualsLost = null!;

    /// <summary>One for each place in the party.</summary>
    public UIHeroProgress[] HeroProgresses = [];

    public PrefabPool PoolItemsGained = null!;
    public PrefabPool PoolRecipeGained = null!;

    private Action? _continueButtonCallback;

    /// <summary>Without a callback, the players go on to the world map.</summary>
    public void SyncTo(List<SerializedPlayer> players, SerializedQuestSummary summary, string questId,
        bool isVictory, Action? continueButtonCallback)
    {
        // Comes first because it also clears the callback, which ChooseHint needs when it picks
        // the hint.
        Reset();
        _continueButtonCallback = continueButtonCallback;
        QuestModel? quest = UserCollectionManager.GetQuest(questId, true);
        SetQuestName(quest == null ? "NULL" : OrvikLocalization.Get(quest.NameKey));
        SetQuestType(quest == null ? "NULL" : OrvikLocalization.Get(quest.TypeKey));
        SetQuestTime(summary.QuestTotalTime);
        // A victory with a defeated hero is shown as failed. This must precede ShowTreasure, which
        // reads VisualsLost to explain the defeat and choose the hint.
        SetQuestCompletion(isVictory && players.TrueForAll(player => player.HealthState != HeroHealth.Defeated));
        ShowTreasure(summary, mustBeWon: quest is { RequireWin: true });
        bool isLastQuest = isVictory && questId == DataConstants.ACT_2_QUEST_FINALE_ID;
        // Follows ShowTreasure and SetQuestCompletion, since it replaces their hint and completion
        // text after the last quest.
        ShowFarewell(isLastQuest);
        if (isLastQuest) ShowFeatsOfCampaign();
        else ShowFeats(players, summary);
    }

    public void SetQuestName(string text) => TextQuestName.Text = text;

    public void SetQuestType(string text) => TextLocationAndType.Text = text;

    public void SetQuestCompletion(bool isVictory)
    {
        TextCompletion.Text = OrvikLocalization.Get(isVictory ? "UI_QUEST_COMPLETE" : "UI_QUEST_FAILED");
        (VisualsWon.IsSwitchedOn, VisualsLost.IsSwitchedOn) = (isVictory, !isVictory);
    }

    /// <summary>
    /// 3725 seconds become 01:02:05, in the same form for each language.
    /// </summary>
    public void SetQuestTime(float seconds) =>
        TextQuestTime.Text = TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>The players can leave as soon as they have seen the first feat.</summary>
    public void OnSummaryAnimationsFinished()
    {
        ButtonContinue.Object.IsSwitchedOn = true;
        Tween.Alpha(ButtonContinue, 1, UIConstants.DEFAULT_ANIM_TIME);
    }

    public void OnContinueButtonClicked()
    {
        // Twice, it would load the next scene over itself.
        if (!ButtonContinue.BlocksPointer) return;
        // BlocksPointer serves as the mark of an unused button: Reset sets it, the first click
        // clears it, and a second click returns above.
        ButtonContinue.BlocksPointer = false;
        ReturnTreasure();
        AudioController.Post(AudioConstants.UI_CLICK);
        if (_continueButtonCallback != null) _continueButtonCallback();
        else LevelLoader.Instance.LoadWorldMap(GameData.Instance.Data, displayGameFact: true, isReload: false,
            fromLoadGame: false, endGameTempLoad: false);
        UIGame.Instance.HeroMenu.SetContentVisibility(true);
    }

    public void Reset()
    {
        SetQuestName("");
        SetQuestType("");
        SetQuestCompletion(true);
        foreach (UIHeroProgress bar in HeroProgresses)
        {
            // Also stops the bar's routines, so that an earlier animation can't go on into the new
            // summary.
            bar.Reset();
            bar.SetVisibility(false);
        }
        _continueButtonCallback = null;
        // A fade still running would raise the alpha again after it is set to 0 below.
        Tween.CancelAll(ButtonContinue.Object);
        ButtonContinue.Object.IsSwitchedOn = false;
        (ButtonContinue.Alpha, ButtonContinue.BlocksPointer) = (0, true);
        ReturnTreasure();
    }

    protected override void OnTweenShowStart()
    {
        base.OnTweenShowStart();
        // The last counts of the feats would lie over the heading, and the bars show them.
        UIGame.Instance.Find<UINotifications>().Clear();
    }
}
