namespace Orvik.Qelm;

/// <summary>
/// Brings an enemy's activation to its card, and the players' answer back to the tree that waits. While the card is put
/// aside, a button stands in for it.
/// </summary>
public sealed class UIEnemyActivationDisplay : Component, IHubPart
{
    /// <summary>What a card says has the term of its name with this end.</summary>
    private const string CardText = "_DESC";

    /// <summary>Holds the button that goes on with an activation that was put aside.</summary>
    public UIDialogAlpha DialogResumeEnemyActivation = null!;

    public Button ButtonResumeEnemyActivation = null!;

    private static UIGame Hub => UIGame.Instance;

    private static UIEnemyActivationDialog Card => Hub.EnemyActivationDialog;

    public void Initialize()
    {
        PersistentGameObject.Instance.Messages.MessageDisplayBegin += _ => ButtonResumeEnemyActivation.Interactable = false;
        PersistentGameObject.Instance.Messages.MessageDisplayEnd += _ => ButtonResumeEnemyActivation.Interactable = true;
        PersistentGameObject.Instance.LanguageSwitched += Translate;
    }

    public void ResetForScene(UIScene scene)
    {
        ButtonResumeEnemyActivation.Interactable = true;
        ForgetInterruption();
    }

    public void Show(EnemyActivationRequest request, EnemyActivationSettings settings)
    {
        GameController.Instance.SetCurrentEnemyActivation(request);
        if (request.Enemy is not { } enemy) return;
        LoadCard(enemy, request.Message, request.Message?.GetResolvedMessage());
        Card.LoadActivationValues(
            enemy.GetActivationDamage(), enemy.CalculateActivationSpeed(), enemy.CalculateActivationRange(), isStart: true);
        Card.LoadSettings(settings);
        if (!Hub.EnemyMenu.IsVisible) Hub.EnemyMenu.SetVisibility(true, tween: true);
        if (Card.IsMinimized)
        {
            DialogResumeEnemyActivation.Show(tween: false);
            Card.SetMinimized(true, tween: true);
        }
        else Card.Show(tween: true, blur: true);
        Card.EnemyAttackSummaryDrawer.SyncTo(enemy.ActivationData);
    }

    /// <summary>The players have carried the activation out, or want to go back to before it.</summary>
    public void Finish(bool undo)
    {
        if (GameController.Instance.GetCurrentEnemyActivation() is not { } request) return;
        GameController.Instance.SetCurrentEnemyActivation(null);
        if (undo)
        {
            request.CallbackUndo?.Invoke();
            return;
        }
        AddEnemyAttackToLog(request);
        if (request.Enemy is { } enemy) LastingCards.Note(enemy, request.Message);
        request.CallbackContinue?.Invoke();
    }

    public void OnResumeEnemyActivationButtonClicked()
    {
        SetPutAside(false, playSound: true);
        Hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        Hub.CloseLOS();
    }

    /// <summary>Puts the activation aside, or goes on with it.</summary>
    public void SetPutAside(bool isPutAside, bool playSound)
    {
        if (playSound) AudioController.Post(AudioConstants.UI_CLICK);
        DialogResumeEnemyActivation.SetVisibility(isPutAside, tween: true);
        if (GameController.Instance.IsEnemyActivationSequence) Card.SetMinimized(isPutAside, tween: true);
        // Between activations there is nothing to go back to but the tree that waits.
        else if (!isPutAside) Finish(undo: false);
    }

    /// <summary>Nothing waits any more when a phase or a scene has ended.</summary>
    public void ForgetInterruption()
    {
        if (DialogResumeEnemyActivation.IsVisible) DialogResumeEnemyActivation.Hide(tween: false);
        Card.ClearMinimized();
    }

    /// <summary>The options can be reached while a card is put aside, which must come back in the new language.</summary>
    private static void Translate()
    {
        if (!Card.IsMinimized) return;
        if (GameController.Instance.GetCurrentEnemyActivation() is not { Enemy: { } enemy, Message: var message }) return;
        // Resolved as a new message, it might draw other words than the players have read.
        LoadCard(enemy, message, MessageRequestUtils.ResolveTerm(message?.Key ?? "", message?.Arguments));
    }

    private static void LoadCard(SerializedEnemy enemy, IMessageRequest? message, string? text)
    {
        Card.LoadTargetName(NameTarget(enemy));
        Card.LoadEnemy(enemy);
        Card.LoadActivationName(FindCardName(message));
        Card.LoadActivationText(GetActivationText(message, text));
    }

    private static void AddEnemyAttackToLog(EnemyActivationRequest request)
    {
        if (request.Enemy is not { } enemy) return;
        List<MessageArgument> told =
        [
            new(MessageArgumentTypes.EntityName, new Parameter<string>(enemy.GUID)),
            new(MessageArgumentTypes.LocalizationKey, request.Message?.Key is { Length: > 0 } key ? key : "UI_LOG_PLAIN_CARD"),
            new(MessageArgumentTypes.LocalizationKey, GetTargetKey(enemy)),
            new(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(enemy.GetActivationDamage())),
            new(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(Math.Max(1, enemy.CalculateActivationRange()))),
            new(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(enemy.CalculateActivationSpeed()))
        ];
        GameData.Game.MessageCache.AddMessage(QuestLogEntry.EnemyAttackKey, QuestEntryType.Standard, told, request.Message?.Arguments);
    }

    private static string? FindCardName(IMessageRequest? message)
    {
        if (message?.Key is not { } key || !key.EndsWith(CardText, StringComparison.Ordinal)) return null;
        string name = key[..^CardText.Length];
        return OrvikLocalization.Exists(name) ? OrvikLocalization.Get(name) : null;
    }

    /// <summary>A confused enemy whose name is not known is told of without it.</summary>
    private static string? GetActivationText(IMessageRequest? message, string? text)
    {
        if (string.IsNullOrEmpty(message?.Key)) return null;
        bool isNameless = message.Key == "ENEMY_CONFUSION_ACTIVATION_02" && text?.Contains("<EntityName>") == true;
        return isNameless ? OrvikLocalization.Get("ENEMY_CONFUSION_ACTIVATION_01") : text;
    }

    /// <summary>Whom the enemy turns to. The quest's own words for it can take the hero's name.</summary>
    private static string NameTarget(SerializedEnemy enemy)
    {
        string hero = GetHeroKey(enemy) is { } key ? OrvikLocalization.Get(key) : "";
        return enemy.TempTargetOverride == "" ? hero : OrvikLocalization.Format(enemy.TempTargetOverride, hero);
    }

    /// <summary>The same for the log, whose arguments are keys that take none themselves: there the hero's name is enough.</summary>
    private static string? GetTargetKey(SerializedEnemy enemy) =>
        enemy.TempTargetOverride == "" || OrvikLocalization.Get(enemy.TempTargetOverride).Contains("{0}", StringComparison.Ordinal)
            ? GetHeroKey(enemy)
            : enemy.TempTargetOverride;

    private static string? GetHeroKey(SerializedEnemy enemy) =>
        GameData.Game.ActivePlayers.ElementAtOrDefault(enemy.TargetPlayerIndex)?.Model?.KeyName;
}
