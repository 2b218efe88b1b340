namespace Orvik.Qelm;

// How a scene comes onto the stage: the bars close in, then the people, the page, and its text.
public partial class UIStoryMessageDialog
{
    private const float TWEEN_LETTERBOX_DUR = 0.5f;
    private const float TWEEN_CHARACTER_DUR = 0.5f;
    private const float TWEEN_MESSAGE_DUR = 0.5f;
    private const float AnswerSeconds = 0.12f;

    /// <summary>Who wants to hurry the text may press when it has just ended. That must not turn the page.</summary>
    private const float SecondsForLatePress = 0.5f;

    private const float LetterboxStart = 300;
    private const float TextSpeed = 25;
    private const int LettersAtATime = 8;

    private const float PageRise = 24;
    private const float PageSeconds = 0.26f;

    /// <summary>Holds the page and the answers, and rises a little when they appear.</summary>
    [Saved] private LayoutRect _page = null!;

    private Routine? _reveal;

    public virtual void RevealMessage()
    {
        _reveal?.Stop();
        _reveal = Start(RevealText());
    }

    /// <summary>Fades the page in or out, for whoever puts something in its place.</summary>
    public void ChangeMessageShown(bool show)
    {
        ParentMessage.Object.IsSwitchedOn = true;
        Tween.CancelAll(ParentMessage.Object);
        Tween.CancelAll(_page.Object);
        if (show)
        {
            ParentMessage.Alpha = 0;
            Tween.Number(_page, -PageRise, 0, PageSeconds, height => _page.AnchoredPosition = new Vector2(0, height)).Ease(Curve.OutQuint);
        }
        Tween.Alpha(ParentMessage, show ? 1 : 0, TWEEN_MESSAGE_DUR);
    }

    protected override void OnTweenShowStart()
    {
        TextPartyName.Text = GameData.Current?.PartyName ?? "";
        TextChapter.Term = NameWhereabouts();
        TextMessage.Opacity = 0;
        ParentMessage.Object.IsSwitchedOn = false;
        CharacterParent.Hide(tween: false);
        LetterboxTop.Object.IsSwitchedOn = LetterboxBottom.Object.IsSwitchedOn = false;
    }

    protected override void OnTweenHideStart()
    {
        UIGame.Instance.OptionsMenu.FollowStory(isTold: false);
        if (GameSceneController.IsInitialized) GameSceneController.Instance.IsCameraEnabled = true;
    }

    protected override void OnTweenShowFinished()
    {
        base.OnTweenShowFinished();
        UIGame.Instance.OptionsMenu.FollowStory(isTold: true);
        if (GameSceneController.IsInitialized) GameSceneController.Instance.IsCameraEnabled = false;
        _reveal = Start(SetTheStage());
    }

    protected override void OnTweenHideFinished()
    {
        base.OnTweenHideFinished();
        foreach (UIStoryMessageCharacter view in Characters) view.Clear();
        ImageBackground.Texture = null;
        PersistentGameObject.Instance.ABLoader.UnloadBundle(DataConstants.AB_STORY_MSG_BACKGROUNDS);
    }

    private IEnumerator SetTheStage()
    {
        MoveIn(LetterboxTop, LetterboxStart);
        MoveIn(LetterboxBottom, -LetterboxStart);
        yield return Wait.Seconds(TWEEN_LETTERBOX_DUR);
        CharacterParent.Show();
        yield return Wait.Seconds(TWEEN_CHARACTER_DUR);
        ShowAnswers(areVisible: false);
        ChangeMessageShown(true);
        yield return Wait.Seconds(TWEEN_MESSAGE_DUR);
        yield return RevealText();
    }

    private static void MoveIn(LayoutRect letterbox, float from)
    {
        letterbox.Object.IsSwitchedOn = true;
        letterbox.AnchoredPosition = letterbox.AnchoredPosition with { Y = from };
        Tween.MoveAnchoredY(letterbox, 0, TWEEN_LETTERBOX_DUR).Ease(Curve.OutCubic);
    }

    private IEnumerator RevealText()
    {
        RichTextExtension.HideCharacters(TextMessage);
        TextMessage.Opacity = 1;
        // The answers of this message are known by then. They take their room before they show, or the page would jump.
        yield return Wait.EndOfFrame;
        ShowAnswers(areVisible: false);
        yield return RichTextExtension.RollingFade(TextMessage, TextSpeed, LettersAtATime);
        yield return Wait.Seconds(SecondsForLatePress);
        EndRevealingMessage();
    }

    /// <summary>
    /// Shows the whole text, and what the players can do now. Who is in a hurry gets there from any step on the way.
    /// </summary>
    private void EndRevealingMessage()
    {
        _reveal?.Stop();
        _reveal = null;
        foreach (LayoutRect letterbox in (LayoutRect[])[LetterboxTop, LetterboxBottom])
        {
            Tween.CancelAll(letterbox.Object);
            letterbox.AnchoredPosition = letterbox.AnchoredPosition with { Y = 0 };
        }
        if (!CharacterParent.IsVisible) CharacterParent.Show();
        if (!ParentMessage.IsRunning) ChangeMessageShown(true);
        TextMessage.Opacity = 1;
        TextMessage.ResetCorners();
        ShowAnswers(areVisible: true);
        if (IsMultipleChoiceMessage || IsVirtueChoiceMessage) DoubleClickShield.Raise();
        ButtonIncrease.SetupHoldButton(OnButtonChallengeNumberIncreaseClicked);
        ButtonDecrease.SetupHoldButton(OnButtonChallengeNumberDecreaseClicked);
    }

    private void ShowAnswers(bool areVisible)
    {
        Show(ParentChoices, IsMultipleChoiceMessage);
        Show(ParentChallenge, IsChallengeMessage);
        Show(ParentVirtue, IsVirtueChoiceMessage);
        // The pages of what the party is given have a Continue of their own.
        bool isPaging = IsInventoryProvided && UIGame.Instance.InventoryProvidedDialog.IsVisible;
        Show(ParentArrow, !IsMultipleChoiceMessage && !IsVirtueChoiceMessage && !IsHeroSelect && !isPaging);

        void Show(OpacityGroup panel, bool isWanted)
        {
            panel.Object.IsSwitchedOn = isWanted;
            panel.BlocksPointer = areVisible;
            Tween.CancelAll(panel.Object);
            if (areVisible) Tween.Alpha(panel, 1, AnswerSeconds);
            else panel.Alpha = 0;
        }
    }

    private static string NameWhereabouts()
    {
        if (TravelPointController.IsInitialized && TravelPointController.Instance.IsStoppedOnTheRoad) return "UI_ON_THE_ROAD";
        return GameData.Current is { QuestId: "" } between
            ? between.StoryData.LastKnownLocation
            : UserCollectionManager.GetQuest(GameData.Current?.QuestId, false)?.NameKey ?? "";
    }
}
