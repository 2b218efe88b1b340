namespace Orvik.Core;

/// <summary>
/// Stands between those who ask the players something and the dialog that asks it: one request at a time, and exactly
/// one answer to each.
/// </summary>
public sealed class MessageController
{
    public const int MAX_NUM_CHOICES = DataConstants.MAX_NUM_CHOICES;

    private readonly string?[] _choicesText = new string?[MAX_NUM_CHOICES];
    private readonly bool[] _choicesEnabled = new bool[MAX_NUM_CHOICES];

    private IMessageRequest? _curProcessingMessage;
    private IUIMessageViewer? _viewer;
    private PendingAnswer _pending;
    private QuickMessage _quickMessage = new();
    private QuickBinaryChoiceMessage _quickBinaryMessage = new();
    private QuickPlayerSelectMessage _quickPlayerSelectMessage = new();

    public event Action<IMessageRequest>? MessageDisplayBegin;
    public event Action<IMessageRequest>? MessageDisplayEnd;

    public bool IsShowingMessage => _curProcessingMessage != null;

    public bool IsShowingTutorialMessage => _curProcessingMessage is { Settings.IsTutorial: true };

    public bool IsShowingNews => _curProcessingMessage is { Settings.IsNews: true };

    public bool IsEnemySelectMessage => IsShowingMessage && GetMessageType(_curProcessingMessage) == MessageTypes.EnemySelect;

    /// <summary>Whether the players are asked for an enemy such as this one.</summary>
    public bool IsAskingFor(SerializedEnemy enemy) => _curProcessingMessage is EnemySelectMessageRequest question
        && (question.Types.Count == 0 || (enemy.Model is { } model && question.Types.Contains(model.Type)));

    public bool IsPlayerSelectMessage => IsShowingMessage && GetMessageType(_curProcessingMessage) == MessageTypes.PlayerSelect;

    public static MessageTypes GetMessageType(IMessageRequest? request) => request switch
    {
        MultipleChoiceMessageRequest choice =>
            string.IsNullOrEmpty(choice.VirtueOneKey) ? MessageTypes.MultipleChoice : MessageTypes.VirtueChoice,
        ChallengeMessageRequest => MessageTypes.Challenge,
        EnemySelectMessageRequest => MessageTypes.EnemySelect,
        PlayerSelectMessageRequest => MessageTypes.PlayerSelect,
        InteractMessageRequest => MessageTypes.Interact,
        _ => MessageTypes.Normal,
    };

    /// <summary>Shows a request in place of the current one, which is never answered then.</summary>
    public void DisplayMessage(IMessageRequest request, IUIMessageViewer viewer)
    {
        MessageDisplayBegin?.Invoke(request);
        _curProcessingMessage = request;
        _viewer = viewer;
        _pending = default;
        Load(request, request.GetResolvedMessage(), viewer);
        viewer.Show(GetMessageType(request), tween: true);
    }

    /// <summary>
    /// Tells the message on screen in the language that the players have chosen meanwhile. What was drawn for it stays,
    /// and an enemy has to be chosen once more.
    /// </summary>
    public void Translate()
    {
        if (_curProcessingMessage is not { } request) return;
        if (IsEnemySelectMessage) UIGame.Instance.EnemyMenu.ClearEnemyHighlights();
        Load(request, MessageRequestUtils.ResolveTerm(request.Key, request.Arguments), _viewer!);
    }

    /// <summary>The players' answer, to be delivered when the dialog has had its time to hide.</summary>
    public void SubmitMessageFinish(bool isBack, int additionalData, float delay)
    {
        if (IsShowingMessage && _pending.Submit(isBack, additionalData, delay)) FinishPendingMessage();
    }

    public void Update(float deltaTime)
    {
        if (_pending.IsDueAfter(deltaTime)) FinishPendingMessage();
    }

    /// <summary>Nothing is current any more when the request's owner hears the answer, so it may show the next message.</summary>
    public void FinishPendingMessage()
    {
        if (_curProcessingMessage is not { } request) return;
        PendingAnswer answer = _pending;
        _curProcessingMessage = null;
        MessageDisplayEnd?.Invoke(request);
        if (answer.IsBack)
        {
            request.CallbackUndo!();
            return;
        }
        AddToLog(request, answer.Data);
        Deliver(request, answer.Data);
    }

    /// <summary>Forgets the current request and its answer; nobody hears of it.</summary>
    public void Reset() => (_curProcessingMessage, _pending) = (null, default);

    /// <summary>Shows a message outside every tree.</summary>
    public void DisplayQuickMessage(string key, bool startRunning)
    {
        QuickMessage message = QuickProcess.Free(ref _quickMessage);
        message.Message.Key = key;
        Schedule(message, startRunning);
    }

    /// <summary>Asks a question for yes (1) or no (0).</summary>
    public void DisplayQuickBinaryMessage(string key, List<MessageArgument>? arguments, Action<int>? callbackChoice)
    {
        QuickBinaryChoiceMessage question = QuickProcess.Free(ref _quickBinaryMessage);
        (question.Message.Key, question.Message.Arguments, question.CallbackChoice) = (key, arguments, callbackChoice);
        Schedule(question, startRunning: true);
    }

    /// <summary>Asks for a hero of the party.</summary>
    public void DisplayQuickPlayerSelectMessage(string key, Action<int>? callbackChoice)
    {
        QuickPlayerSelectMessage question = QuickProcess.Free(ref _quickPlayerSelectMessage);
        (question.Message.Key, question.CallbackChoice) = (key, callbackChoice);
        Schedule(question, startRunning: true);
    }

    /// <summary>Keeps what players have read and answered in a quest.</summary>
    /// <param name="request">The message, or the question.</param>
    /// <param name="answer">What was chosen, if it was a question.</param>
    /// <param name="isAskedAgain">The question stands there already, so only the answer is new.</param>
    public static void AddToLog(IMessageRequest request, int answer, bool isAskedAgain = false)
    {
        if (LevelLoader.CurrentScene != Scene.Game || GameData.Current?.MessageCache is not { } log) return;
        QuestEntryType type = request.Settings.IsTutorial ? QuestEntryType.Instruction : QuestEntryType.Standard;
        if (request.Settings.IsTutorial && !string.IsNullOrEmpty(request.TitleKey))
            log.AddMessage(request.Settings.ReplacesRules ? MasterMessageCache.NewRulesTitle : "UI_LOG_TITLE", type,
                [new(MessageArgumentTypes.LocalizationKey, request.TitleKey)], null);
        if (!isAskedAgain) log.AddMessage(request.Key, type, request.Arguments, null);
        if ((request as MultipleChoiceMessageRequest)?.Choices.ElementAtOrDefault(answer) is { } choice)
            log.AddMessage(QuestLogEntry.AnswerKey, QuestEntryType.Standard,
                [new(MessageArgumentTypes.LocalizationKey, choice.Key)], request.Arguments);
    }

    private static void Schedule(IProcess process, bool startRunning) =>
        PersistentGameObject.Instance.ProcessStack.Schedule(process, null, startRunning);

    private void Load(IMessageRequest request, string? text, IUIMessageViewer viewer)
    {
        string title = request.TitleKey;
        viewer.LoadTitle(string.IsNullOrEmpty(title) ? null : MessageRequestUtils.ResolveTerm(title, request.Arguments));
        viewer.LoadMessage(text);
        viewer.LoadPortrait(request.Actor?.Portrait);
        LoadAnswers(request, GetMessageType(request), viewer);
        viewer.LoadSettings(request.Settings);
    }

    private void LoadAnswers(IMessageRequest request, MessageTypes type, IUIMessageViewer viewer)
    {
        switch (request)
        {
            case ChallengeMessageRequest challenge:
                viewer.LimitNumber(challenge.MostSuccesses);
                viewer.ShowLuckyCharm(challenge.LuckyCharmAdditionalSuccesses);
                break;
            case MultipleChoiceMessageRequest question:
                ChoiceTexts.Fill(question, type == MessageTypes.VirtueChoice, _choicesText, _choicesEnabled);
                viewer.LoadOptions(_choicesText, _choicesEnabled, question.OmitsClosedChoices, type);
                if (type == MessageTypes.VirtueChoice) viewer.LoadVirtueNames(ChoiceTexts.GetVirtueNames(question));
                break;
        }
    }

    private static void Deliver(IMessageRequest request, int data)
    {
        switch (request)
        {
            case MessageRequest message: message.CallbackContinue!(); break;
            case MultipleChoiceMessageRequest question: question.CallbackChoice!(data); break;
            case ChallengeMessageRequest challenge: challenge.CallbackSubmitResult!(data); break;
            case PlayerSelectMessageRequest selection: selection.CallbackSubmitResult!(data); break;
            case InteractMessageRequest interaction: interaction.CallbackContinue!(); break;
            case EnemySelectMessageRequest selection:
                UIGame.Instance.EnemyMenu.ClearEnemyHighlights();
                selection.CallbackSubmitResult!(data);
                break;
        }
    }
}
