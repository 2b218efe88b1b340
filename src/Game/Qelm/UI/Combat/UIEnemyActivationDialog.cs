namespace Orvik.Qelm;

/// <summary>
/// The card of an enemy that acts: whom it turns to, what it does, and how hard, far and fast. The players carry it out.
/// They can put the card aside while they look at the board or act first.
/// </summary>
public sealed partial class UIEnemyActivationDialog : UIDialogAlpha
{
    public UIDuel Duel = null!;
    public UIEnemyFigure Figure = null!;
    public UIEnemyOrder Order = null!;
    public UIWoundOffer WoundOffer = null!;
    public SceneObject TextActivationParent = null!;
    public Label TextActivation = null!;
    public Label TextActivationTitle = null!;

    /// <summary>Everything that tells whom the enemy turns to.</summary>
    public SceneObject[] TargetParent = [];
    public Label TextTarget = null!;
    public SceneObject TargetCaption = null!;
    public Button ButtonBack = null!;
    public UIEnemyAttackSummaryDrawer EnemyAttackSummaryDrawer = null!;

    /// <summary>Tells that the enemy doesn't know what it does.</summary>
    public SceneObject TitleEnemyConfused = null!;

    /// <summary>A new card comes in the frame in which the last one goes, and a double click would confirm it.</summary>
    public DoubleClickShield DoubleClickShield = null!;

    private SerializedEnemy? _enemy;
    private EnemyConditions _startConditions;
    private string _targetName = "";
    private bool _hidesTarget;

    /// <summary>The card waits behind a button of the interface.</summary>
    public bool IsMinimized { get; private set; }

    public void LoadTargetName(string name) => _targetName = name;

    public void LoadEnemy(SerializedEnemy? enemy)
    {
        if (enemy != null)
        {
            if (!IsMinimized) enemy.Model?.PlayDefaultOrVillainSound(VillainSoundEffects.Attack);
            if (!IsMinimized) Figure.Show(enemy);
            Duel.SyncTo(GetTarget(enemy), enemy);
            if (FindVictim(enemy) is { } victim) Duel.ShowOpponent(EnemyFaces.IdOf(victim.Model));
            if (!_hidesTarget) TextTarget.Text = _targetName;
            if (_enemy?.GUID != enemy.GUID) _startConditions = enemy.CurrentConditions;
            TitleEnemyConfused.IsSwitchedOn = (_startConditions & EnemyConditions.Confused) != 0;
        }
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
        _enemy = enemy;
    }

    /// <param name="name">The rules of some quests speak of cards by name. One that a quest plays itself has none.</param>
    public void LoadActivationName(string? name)
    {
        if (TitleEnemyConfused.IsSwitchedOn) TextActivationTitle.Term = "UI_INSTEAD_OF_ITS_CARD";
        else if (name == null) TextActivationTitle.Term = "UI_ITS_CARD";
        else TextActivationTitle.Text = OrvikLocalization.Format("UI_ITS_CARD_NAMED", name);
    }

    public void LoadActivationText(string? text)
    {
        TextActivationParent.IsSwitchedOn = !string.IsNullOrEmpty(text);
        if (!string.IsNullOrEmpty(text)) TextActivation.Text = text;
    }

    public void LoadSettings(EnemyActivationSettings settings)
    {
        ButtonBack.Object.IsSwitchedOn = !settings.BackDisabled;
        foreach (SceneObject part in TargetParent) part.IsSwitchedOn = !settings.HideTarget;
        _hidesTarget = settings.HideTarget;
        if (!_hidesTarget) TextTarget.Text = _targetName;
        if (settings.HideTarget && TitleEnemyConfused.IsSwitchedOn)
        {
            // Half of the head would be bare.
            TextTarget.Object.IsSwitchedOn = TargetCaption.IsSwitchedOn = true;
            TextTarget.Term = "UI_NO_TARGET";
        }
        // Whoever is too confused to have a target hurts nobody.
        foreach (SceneObject part in DamageParent) part.IsSwitchedOn = !(settings.HideTarget && TitleEnemyConfused.IsSwitchedOn);
        // The usual order speaks of guard dice and Breath. A quest that has an enemy go for what has neither plays a card of its own,
        // which must say what happens.
        bool isToldByCard = _enemy is { TempTargetOverride: not "", AttackLogicOverrideGUID: not "" } && TextActivationParent.IsSwitchedOn;
        bool isUsual = !settings.HideTarget && !TitleEnemyConfused.IsSwitchedOn && !isToldByCard;
        foreach (SceneObject part in Order.OrderParts) part.IsSwitchedOn = isUsual;
        WoundOffer.SyncTo(GameData.Game.ActivePlayers);
    }

    public void SetMinimized(bool isMinimized, bool tween)
    {
        // Whoever hides the card must know already that it comes back.
        IsMinimized = isMinimized;
        if (isMinimized)
        {
            Hide(tween);
            return;
        }
        UIGame.Instance.HeroMenu.CloseHeroView();
        Show(tween, blur: true);
        if (_enemy != null) OnInterruptResume();
    }

    /// <summary>A new phase begins, and nothing of the last one waits any more.</summary>
    public void ClearMinimized()
    {
        IsMinimized = false;
        WoundOffer.Forget();
    }

    public void OnButtonFinishClicked() => Leave(undo: false);

    public void OnButtonBackClicked() => Leave(undo: true);

    public void OnButtonInterruptClicked()
    {
        if (!_isTweenShow) return;
        // Players who are to move a figure want to see its cells, whatever they looked at last.
        if (GameSceneController.IsInitialized) GameSceneController.Instance.View = GameView.Normal;
        UIGame.Instance.OnInterruptEnemyActivationButtonClicked(playSound: true);
    }

    /// <summary>The wound interrupts the tree that waits here, which shows the card anew afterwards.</summary>
    public void OnButtonWoundClicked(int hero)
    {
        if (!_isTweenShow) return;
        Hide();
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Wound(hero);
    }

    protected override void OnTweenShowStart()
    {
        DoubleClickShield.Raise();
        UIGame.Instance.EnemyMenu.FocusMiniTab(_enemy);
    }

    protected override void OnTweenHideStart()
    {
        if (UIGame.IsInitialized) UIGame.Instance.EnemyMenu.FocusMiniTab(null);
    }

    protected override void OnTweenHideFinished()
    {
        if (IsVisible) Figure.Hide();
        base.OnTweenHideFinished();
        if (!IsMinimized) _enemy = null;
    }

    private void Leave(bool undo)
    {
        if (!_isTweenShow) return;
        Hide();
        AudioController.Post(AudioConstants.UI_CLICK);
        WoundOffer.Forget();
        UIGame.Instance.FinishEnemyActivationDisplay(undo);
    }

    /// <summary>Null when the quest says in words whom it turns to, or it is no hero.</summary>
    private static HeroModel? GetTarget(SerializedEnemy enemy) =>
        enemy.TempTargetOverride != "" ? null : GameData.Game.ActivePlayers.ElementAtOrDefault(enemy.TargetPlayerIndex)?.Model;

    /// <summary>The other enemy that it turns to, known by its name.</summary>
    private static SerializedEnemy? FindVictim(SerializedEnemy enemy) =>
        enemy.TempTargetOverride == "" ? null : GameData.Game.Enemies.Find(other => other.KeyName == enemy.TempTargetOverride);
}
