namespace Orvik.Qelm;

// What enemies do, for the players to carry out. They can put it aside to act first.
public sealed partial class UIGame
{
    /// <summary>Holds the button that goes on with an activation that was put aside.</summary>
    public UIDialogAlpha DialogResumeEnemyActivation = null!;

    public UIEnemyActivationDialog EnemyActivationDialog = null!;

    public void ShowEnemyActivation(EnemyActivationRequest request, EnemyActivationSettings settings)
    {
        GameController.Instance.SetCurrentEnemyActivation(request);
        if (request.Enemy is not { } enemy) return;
        EnemyActivationDialog.LoadEnemy(enemy);
        EnemyActivationDialog.LoadTargetName(GetTargetKey(enemy));
        EnemyActivationDialog.LoadActivationText(GetActivationText(request.Message));
        EnemyActivationDialog.LoadActivationValues(
            enemy.GetActivationDamage(), enemy.CalculateActivationSpeed(), enemy.CalculateActivationRange(), isStart: true);
        EnemyActivationDialog.LoadSettings(settings);
        if (!EnemyMenu.IsVisible) EnemyMenu.SetVisibility(true, tween: true);
        if (EnemyActivationDialog.IsMinimized)
        {
            DialogResumeEnemyActivation.Show(tween: false);
            EnemyActivationDialog.SetMinimized(true, tween: true);
        }
        else EnemyActivationDialog.Show(tween: true, blur: true);
        EnemyActivationDialog.EnemyAttackSummaryDrawer.SyncTo(enemy.ActivationData);
    }

    /// <summary>The players have carried the activation out, or want to go back to before it.</summary>
    public void FinishEnemyActivationDisplay(bool undo)
    {
        if (GameController.Instance.GetCurrentEnemyActivation() is not { } request) return;
        GameController.Instance.SetCurrentEnemyActivation(null);
        if (undo)
        {
            request.CallbackUndo?.Invoke();
            return;
        }
        AddEnemyAttackToLog(request);
        request.CallbackContinue?.Invoke();
    }

    public void AddEnemyAttackToLog(EnemyActivationRequest request)
    {
        if (request.Enemy is not { } enemy) return;
        List<MessageArgument> told =
        [
            new(MessageArgumentTypes.EntityName, new Parameter<string>(enemy.GUID)),
            new(MessageArgumentTypes.LocalizationKey, request.Message?.Key),
            new(MessageArgumentTypes.LocalizationKey, GetTargetKey(enemy)),
            new(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(enemy.GetActivationDamage())),
            new(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(Math.Max(1, enemy.CalculateActivationRange()))),
            new(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(enemy.CalculateActivationSpeed()))
        ];
        GameData.Game.MessageCache.AddMessage("UI_LOG_ENEMYATTACK", QuestEntryType.Standard, told, request.Message?.Arguments);
    }

    public void OnInterruptEnemyActivationButtonClicked(bool playSound) => ResumeEnemyActivationVisibility(true, playSound);

    public void OnResumeEnemyActivationButtonClicked()
    {
        ResumeEnemyActivationVisibility(false, playSound: true);
        OnCloseSubmenus(closeOptions: true, closeParty: true);
        CloseLOS();
    }

    /// <summary>Puts the activation aside, or goes on with it.</summary>
    public void ResumeEnemyActivationVisibility(bool visible, bool playSound)
    {
        if (playSound) AudioController.Post(AudioConstants.UI_CLICK);
        DialogResumeEnemyActivation.SetVisibility(visible, tween: true);
        if (GameController.Instance.IsEnemyActivationSequence) EnemyActivationDialog.SetMinimized(visible, tween: true);
        // Between activations there is nothing to go back to but the tree that waits.
        else if (!visible) FinishEnemyActivationDisplay(undo: false);
    }

    /// <summary>A confused enemy whose name is not known is told of without it.</summary>
    private static string? GetActivationText(IMessageRequest? message)
    {
        if (string.IsNullOrEmpty(message?.Key)) return null;
        string? text = message.GetResolvedMessage();
        bool isNameless = message.Key == "ENEMY_CONFUSION_ACTIVATION_02" && text?.Contains("<EntityName>") == true;
        return isNameless ? OrvikLocalization.Get("ENEMY_CONFUSION_ACTIVATION_01") : text;
    }

    /// <summary>The name of whom the enemy turns to.</summary>
    private static string? GetTargetKey(SerializedEnemy enemy) => enemy.TempTargetOverride != ""
        ? enemy.TempTargetOverride
        : GameData.Game.ActivePlayers.ElementAtOrDefault(enemy.TargetPlayerIndex)?.Model?.KeyName;
}
