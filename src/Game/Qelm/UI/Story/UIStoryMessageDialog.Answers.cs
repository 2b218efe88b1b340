namespace Orvik.Qelm;

// What the players press. While the text still appears, any press only shows the rest of it.
public partial class UIStoryMessageDialog
{
    /// <summary>Choices go on sooner than the dialog takes to fade.</summary>
    private const float PartOfFadeAfterChoice = 0.2f;

    private bool IsRevealing => _reveal is { IsRunning: true };

    private static StoryMessageController Controller => PersistentGameObject.Instance.StoryMessages;

    /// <summary>The keyboard continues nothing but a text to read.</summary>
    public void OnContinue()
    {
        if (IsVisible && IsBasicMessage) OnContinueButtonClicked();
    }

    public void OnDigit() => Answers.PressByDigit(ButtonChoices, ButtonVirtueChoices);

    /// <summary>Hurries the text, and no more: who presses just as it ends would else lose the page unread.</summary>
    public void OnAnywhereClicked()
    {
        if (!IsTweening && IsRevealing) EndRevealingMessage();
    }

    public void OnContinueButtonClicked()
    {
        if (IsTweening) return;
        if (IsRevealing) EndRevealingMessage();
        else if (!TurnPage() && !IsMultipleChoiceMessage && !IsVirtueChoiceMessage && !IsHeroSelect)
        {
            CloseIfFinished();
            AudioController.Post(AudioConstants.UI_CLICK);
            int number = ParentChallenge.IsRunning ? Answers.ReadNumber(LabelChallengeNumber) : 0;
            Controller.SubmitMessageFinish(isBack: false, number, _settings.CloseOnFinish ? TweenDuration : 0);
        }
    }

    public void OnButtonOptionClicked(Button button)
    {
        if (IsTweening) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Choose(Array.IndexOf(ButtonChoices, button));
    }

    public void OnVirtueOptionClicked(Button button)
    {
        if (IsTweening) return;
        int index = Array.IndexOf(ButtonVirtueChoices, button);
        if (index >= 0) AudioController.Post(AudioConstants.UI_CLICK);
        else OrvikDebug.LogError("Virtue Choice button listener not found");
        Choose(index);
    }

    public void OnButtonChallengeNumberIncreaseClicked(int amount) => ChangeChallengeValue(amount);

    public void OnButtonChallengeNumberDecreaseClicked(int amount) => ChangeChallengeValue(-amount);

    public void OnButtonBackClicked()
    {
        if (IsTweening) return;
        if (IsRevealing)
        {
            EndRevealingMessage();
            return;
        }
        AudioController.Post(AudioConstants.UI_CANCEL);
        Controller.SubmitMessageFinish(isBack: true, -1, 0);
    }

    public void OnDebugAutoContinueClicked()
    {
        if (!IsTweening) Settings.AutoContinue = !Settings.AutoContinue;
    }

    /// <summary>Only the last page of what the party is given answers the message.</summary>
    private bool TurnPage()
    {
        UIInventoryProvidedDialog inventory = UIGame.Instance.InventoryProvidedDialog;
        if (!IsInventoryProvided || inventory.DialogCompleted) return false;
        inventory.OnForwardArrowClicked();
        return true;
    }

    private void Choose(int index)
    {
        CloseIfFinished();
        Controller.SubmitMessageFinish(isBack: false, index, Settings.AutoContinue ? 0 : TweenDuration * PartOfFadeAfterChoice);
    }

    public void CloseIfFinished()
    {
        if (!_settings.CloseOnFinish) return;
        PersistentGameObject.Instance.Audio.StopEmotionalBeat();
        Hide(tween: true);
    }

    private void ChangeChallengeValue(int change)
    {
        if (IsTweening) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Answers.ChangeNumber(LabelChallengeNumber, change);
        ParentArrow.Get<Button>()!.AnswersReturn = true;
    }
}
