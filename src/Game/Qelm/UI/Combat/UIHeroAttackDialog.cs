namespace Orvik.Qelm;

/// <summary>
/// The screen of a hero's attack. The players enter their hits and what they inflicted; then it shows what the blow did.
/// </summary>
public sealed partial class UIHeroAttackDialog : UIDialogAlpha
{
    public const int MostHits = 99;

    /// <summary>Switched on, they make the ability of part B and that of part C happen.</summary>
    public UIToggle[] ToggleAbilities = [];

    public UIDuel Duel = null!;

    /// <summary>What this attack costs the hero.</summary>
    public RichLabel TextPrice = null!;
    public UIAttackWeapon Weapon = null!;
    public UIUsedUp UsedUp = null!;
    public UIVulnerabilities Vulnerabilities = null!;

    public SceneObject ButtonCancel = null!;

    /// <summary>Everything that belongs to entering the hits.</summary>
    public OpacityGroup HitPanel = null!;

    /// <summary>Everything that tells what they did.</summary>
    public OpacityGroup AttackDetails = null!;
    public OpacityGroup ButtonClose = null!;

    private SerializedPlayer? _player;
    private SerializedEnemy? _enemy;
    private SerializedWeapon? _currentWeapon;
    private IBlackboard? _heroAttackBB;
    private HeroAttackData? _result;

    /// <summary>Brings back the game as it was before the blow.</summary>
    private Action? _takeBack;

    /// <summary>Prepares the dialog. Without one of the three, the players can only go back.</summary>
    public void LoadCombatants(SerializedPlayer? attacker, SerializedEnemy? enemy, SerializedWeapon? weapon,
        IBlackboard heroAttackBlackboard)
    {
        foreach ((object? given, string name) in new (object?, string)[] { (attacker, "attacker"), (enemy, "enemy"), (weapon, "weapon") })
            if (given == null) OrvikDebug.LogErrorFormat("Error validating LoadCombatants parameters: {0}", name);
        _heroAttackBB = heroAttackBlackboard;
        UsedUp.Ask();
        ButtonCancel.IsSwitchedOn = true;
        Load(attacker, enemy, weapon);
    }

    private void Load(SerializedPlayer? attacker, SerializedEnemy? enemy, SerializedWeapon? weapon)
    {
        (_player, _enemy, _currentWeapon) = (attacker, enemy, weapon);
        _result = null;
        StopHitVisuals();
        Drawer.Reset();
        new AbilityLines(PoolAbilityTriggers).Clear();
        Duel.SyncTo(attacker?.Model, enemy);
        TextPrice.Text = attacker == null ? "" : ActionPrice.TellRepeated(attacker, weapon);
        ShowStage(isHit: false);
        LoadConditions();
        Weapon.SyncTo(attacker, weapon, enemy);
        if (enemy != null) ShowTraits(enemy);
        LoadHits();
    }

    /// <summary>The players have read what their attack did.</summary>
    public void OnButtonFinishClicked()
    {
        if (_hitVisuals is { IsRunning: true })
        {
            SkipHitVisuals();
            return;
        }
        if (_player == null || _enemy == null || _currentWeapon == null || _result == null) return;
        Leave(AudioConstants.UI_CLICK);
        (SerializedPlayer player, SerializedEnemy enemy, SerializedWeapon weapon) = (_player, _enemy, _currentWeapon);
        AddToLog(player, enemy, weapon, _result.NetDamage);
        enemy.TemporaryDefense = 0;
        Duel.Healthbar.Reset();
        // Counted before the tree goes on: its next message takes an undo snapshot, which must hold the attack.
        if (player.Model is { } hero) UIGame.Instance.HeroMenu.OnMiniViewActionIconChange(ActionIconType.Combat, hero, isPriceTold: true);
        SerializedEnemy.SetBoolField(enemy, SerializedEnemy.BoolFields.WasAttackedThisRound, true);
        if (weapon.PartA is { } part) GameData.Game.QuestSummary.AddToWeaponClassUsed(part.Class, player.Index);
        GameController.Instance.FinishHeroAttackDisplay(true, HeroAttackResult.Of(player, enemy, weapon, _hitCount, _result));
        Forget();
    }

    /// <summary>
    /// Back to the hits, for whoever has miscounted them. Nothing is drawn anew, and the attack stays as it is, so that nobody strikes
    /// again for a better blow.
    /// </summary>
    public void OnButtonCorrectClicked()
    {
        if (_result == null || _takeBack == null) return;
        AudioController.Post(AudioConstants.UI_CANCEL);
        (int hits, EnemyConditions inflicted) = (_hitCount, GetEnemyConditions());
        (int hero, string enemyId, string weaponId) = (_player!.Index, _enemy!.GUID, _currentWeapon!.Id);
        _takeBack();
        HeroAttackAlgorithm.ForgetAbilities(_heroAttackBB!);
        SerializedPlayer player = GameData.Game.ActivePlayers[hero];
        Load(player, GameData.Game.Enemies.Find(enemy => enemy.GUID == enemyId), player.GetWeapon(weaponId));
        ButtonCancel.IsSwitchedOn = false;
        Conditions.Select(inflicted);
        RefreshConditionLabels();
        ShowHits(hits);
    }

    /// <summary>The players have said, or taken back, that a consumable is used up.</summary>
    public void OnUsedUpClicked(bool isUsedUp)
    {
        if (!IsEnteringHits || _player == null || _enemy == null) return;
        UsedUp.Note(isUsedUp);
        Weapon.RemindOfCards(_player, _currentWeapon, _enemy, inflicted: null);
    }

    /// <summary>The attack did not happen.</summary>
    public void OnButtonCancelClicked()
    {
        if (_result != null) return;
        Leave(AudioConstants.UI_CANCEL);
        if (_enemy != null) _enemy.TemporaryDefense = 0;
        GameController.Instance.FinishHeroAttackDisplay(false, default);
        Forget();
    }

    protected override void OnTweenShowFinished()
    {
        base.OnTweenShowFinished();
        if (GameSceneController.IsInitialized) GameSceneController.Instance.IsCameraEnabled = false;
    }

    protected override void OnTweenHideStart()
    {
        if (GameSceneController.IsInitialized) GameSceneController.Instance.IsCameraEnabled = true;
    }

    protected override void OnTweenHideFinished()
    {
        base.OnTweenHideFinished();
        Vulnerabilities.ClearActivated();
    }

    private static void AddToLog(SerializedPlayer player, SerializedEnemy enemy, SerializedWeapon weapon, int damage) =>
        GameData.Game.MessageCache.AddMessage("UI_LOG_HEROATTACK", QuestEntryType.Standard,
            [
                new(MessageArgumentTypes.LocalizationKey, player.Model?.KeyName),
                new(MessageArgumentTypes.EntityName, new Parameter<string>(enemy.GUID)),
                new(MessageArgumentTypes.LocalizationKey, weapon.PartA?.KeyName),
                new(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(damage)),
            ],
            null);

    private void Leave(string sound)
    {
        Hide();
        foreach (string name in (string[])[sound, "Music_Phase_Return", "Hero_Music_Return"]) AudioController.Post(name);
    }

    private void Forget()
    {
        (_player, _enemy, _currentWeapon, _heroAttackBB, _result, _takeBack) = (null, null, null, null, null, null);
        UIGame.Instance.HeroMenu.CloseHeroView();
    }

    /// <summary>Shows the side on which the players enter something, or the one that tells them the result.</summary>
    private void ShowStage(bool isHit)
    {
        HitPanel.Object.IsSwitchedOn = !isHit;
        HitPanel.Alpha = 1;
        AttackDetails.Object.IsSwitchedOn = ButtonClose.Object.IsSwitchedOn = isHit;
        AttackDetails.Alpha = ButtonClose.Alpha = 1;
    }
}
