namespace Orvik.Qelm;

/// <summary>
/// Does for the full-screen story dialog what the <see cref="MessageController"/> does for the message box, by rules
/// of its own: nothing is logged, and a message without a callback just ends.
/// </summary>
public sealed class StoryMessageController
{
    private readonly string?[] _choicesText = new string?[MessageController.MAX_NUM_CHOICES];
    private readonly bool[] _choicesEnabled = new bool[MessageController.MAX_NUM_CHOICES];

    private IMessageRequest? _curProcessingMessage;
    private PendingAnswer _pending;
    private bool _hidesIneligible;

    public bool IsShowingMessage => _curProcessingMessage != null;

    public void DisplayMessage(IMessageRequest request, StoryMessageSettings settings, bool isVirtue)
    {
        _curProcessingMessage = request;
        _pending = default;
        _hidesIneligible = settings.HideIneligible;
        PersistentGameObject.Instance.Start(ShowRoutine(request, settings));

        UIStoryMessageDialog dialog = UIGame.Instance.StoryMessageDialog;
        if (request is MultipleChoiceMessageRequest question) LoadOptions(question, isVirtue, dialog);
        dialog.IsMultipleChoiceMessage = request is MultipleChoiceMessageRequest && !isVirtue;
        dialog.IsVirtueChoiceMessage = request is MultipleChoiceMessageRequest && isVirtue;
        dialog.IsChallengeMessage = request is ChallengeMessageRequest;
    }

    /// <summary>Tells the message on screen in the language that the players have chosen meanwhile.</summary>
    public void Translate()
    {
        if (_curProcessingMessage is not { } request) return;
        UIStoryMessageDialog dialog = UIGame.Instance.StoryMessageDialog;
        dialog.SetText(MessageRequestUtils.ResolveTerm(request.Key, request.Arguments));
        if (request is MultipleChoiceMessageRequest question) LoadOptions(question, dialog.IsVirtueChoiceMessage, dialog);
    }

    public void SubmitMessageFinish(bool isBack, int additionalData, float delay)
    {
        if (IsShowingMessage && _pending.Submit(isBack, additionalData, delay)) FinishPendingMessage();
    }

    public void Update(float deltaTime)
    {
        if (_pending.IsDueAfter(deltaTime)) FinishPendingMessage();
    }

    public void FinishPendingMessage()
    {
        if (_curProcessingMessage is not { } request) return;
        _curProcessingMessage = null;
        if (_pending.IsBack) request.CallbackUndo!();
        else if (request is MultipleChoiceMessageRequest question) question.CallbackChoice!(_pending.Data);
        else if (request is ChallengeMessageRequest challenge) challenge.CallbackSubmitResult!(_pending.Data);
        else if (request is MessageRequest message) message.CallbackContinue?.Invoke();
    }

    public void Reset() => (_curProcessingMessage, _pending) = (null, default);

    private void LoadOptions(MultipleChoiceMessageRequest question, bool isVirtue, UIStoryMessageDialog dialog)
    {
        ChoiceTexts.Fill(question, isVirtue, _choicesText, _choicesEnabled);
        if (isVirtue) dialog.SetVirtueNames(ChoiceTexts.GetVirtueNames(question));
        dialog.SetOptions(_choicesText, _choicesEnabled, _hidesIneligible, isVirtue);
    }

    /// <summary>Shows its own text even when another request is current by then.</summary>
    private static IEnumerator ShowRoutine(IMessageRequest request, StoryMessageSettings settings)
    {
        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        yield return loader.LoadBundleRoutine(DataConstants.AB_STORY_MSG_BACKGROUNDS);
        yield return loader.LoadBundleRoutine(DataConstants.AB_STORY_MSG_CHARACTERS);

        UIStoryMessageDialog dialog = UIGame.Instance.StoryMessageDialog;
        // A dialog that is fading out would take the message along, and the tree would wait for good.
        bool isOpen = dialog.IsVisible && !dialog.IsClosing;
        dialog.Initialize(request.GetResolvedMessage(), settings, !request.Settings.BackDisabled, reset: !isOpen);
        if (isOpen) dialog.RevealMessage();
        else dialog.Show(tween: true);
    }
}
