namespace Orvik.Core;

// What the players press. The box hides first; whoever asked hears the answer when it is gone.
public partial class UIMessageViewer
{
    private const string DebugWinLog = "Automatically winning challenge with debug.";

    /// <summary>Lets testers win a challenge.</summary>
    public SceneObject DebugParentChallenges = null!;

    /// <summary>
    /// On a busy machine the fade may be over in one frame, while presses still wait that were made when there was nothing to answer.
    /// Two clicks take this long.
    /// </summary>
    private const int FramesToNotice = 4;

    private int _framesInSight;
    private int _enemyIndex;
    private int _highestNumber = Answers.HighestNumber;

    /// <summary>Whoever presses now has not seen this message, or has answered it already.</summary>
    private bool IsUnseen => IsTweening || (_framesInSight < FramesToNotice && !Settings.SkipAnimations);

    /// <summary>The keyboard continues nothing but a text to read: answers have to be chosen.</summary>
    public void OnContinue()
    {
        if (IsUnseen || !IsVisible || !ButtonContinue.Interactable) return;
        if (CurrentMessageType == MessageTypes.Normal) OnButtonContinueClicked(forceInput: false);
    }

    public void OnDigit() => Answers.PressByDigit(ButtonChoices, ButtonVirtueChoices);

    public void OnButtonContinueClicked()
    {
        if (IsUnseen) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        OnButtonContinueClicked(forceInput: false);
    }

    /// <param name="forceInput">For another control that acts as this one; the own one is locked meanwhile.</param>
    public void OnButtonContinueClicked(bool forceInput)
    {
        if (IsTweening || _luckyCharmAnim || (!forceInput && UIGame.Instance.IsRemapped(UIElement.MSG_Continue))) return;
        int value = ParentChallengeControls.IsActive ? Answers.ReadNumber(LabelChallengeNumber) : 0;
        if (CurrentMessageType == MessageTypes.EnemySelect) value = _enemyIndex;
        if (ParentLuckyCharm.IsActive) _luckyCharmReveal = Start(RevealLuckyCharm(value));
        else Finish(value, AudioConstants.UI_CLICK);
    }

    public void OnButtonOptionClicked(Button button)
    {
        if (IsUnseen) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Finish(Array.IndexOf(ButtonChoices, button), null);
    }

    public void OnVirtueOptionClicked(Button button)
    {
        if (IsUnseen) return;
        int index = Array.IndexOf(ButtonVirtueChoices, button);
        if (index < 0) OrvikDebug.LogError("Virtue Choice button listener not found");
        Finish(index, index < 0 ? null : AudioConstants.UI_CLICK);
    }

    public void OnButtonChallengeNumberIncreaseClicked(int amount) => ChangeChallengeValue(amount, AudioConstants.UI_CLICK_POS);

    public void OnButtonChallengeNumberDecreaseClicked(int amount) => ChangeChallengeValue(-amount, AudioConstants.UI_CLICK_NEG);

    public void OnButtonBackClicked()
    {
        if (IsUnseen) return;
        ClearLuckyCharm();
        Finish(-1, AudioConstants.UI_CANCEL, isBack: true);
    }

    public void OnButtonSkipClicked()
    {
        if (IsUnseen) return;
        ClearLuckyCharm();
        Finish(-1, null);
    }

    /// <summary>The players have said, or taken back, that a consumable is used up.</summary>
    public void OnUsedUpClicked(bool isUsedUp)
    {
        if (_roller == null) return;
        UsedUp.Note(isUsedUp);
        TextHelp.Text = ChallengeHelp.Tell(_roller);
    }

    public void OnDebugWinChallengeClicked()
    {
        if (IsUnseen || _luckyCharmAnim) return;
        OrvikDebug.Log(DebugWinLog);
        LabelChallengeNumber.Text = OrvikTools.GetNumeralString(Answers.HighestNumber);
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
        OnButtonContinueClicked(forceInput: false);
    }

    /// <summary>The enemy menu tells which of its tabs was pressed; a negative index takes the choice back.</summary>
    public void OnEnemySelected(int enemyIndex)
    {
        if (IsUnseen || _luckyCharmAnim) return;
        _enemyIndex = enemyIndex;
        OfferContinue(enemyIndex >= 0);
    }

    public void OnPlayerSelected(int heroIndex) => OfferContinue(heroIndex >= 0);

    public virtual void LimitNumber(int highest) => _highestNumber = highest;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_canvasGroup is not { Alpha: 0 }) _framesInSight++;
    }

    /// <summary>Once somebody is chosen, the keys go on too.</summary>
    private void OfferContinue(bool isChosen) => ButtonContinue.Object.IsSwitchedOn = ButtonContinue.AnswersReturn = isChosen;

    private void ChangeChallengeValue(int change, string sound)
    {
        if (IsUnseen || _luckyCharmAnim) return;
        AudioController.Post(sound);
        Answers.ChangeNumber(LabelChallengeNumber, change, _highestNumber);
        ButtonIncrease.Interactable = Answers.ReadNumber(LabelChallengeNumber) < _highestNumber;
        ButtonContinue.AnswersReturn = true;
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
    }

    private void Finish(int value, string? sound, bool isBack = false)
    {
        Hide(tween: true);
        if (sound != null) AudioController.Post(sound);
        PersistentGameObject.Instance.Messages.SubmitMessageFinish(isBack, value, TweenDuration);
    }
}
