namespace Orvik.Qelm;

// How often the hero hit, and what that does.
public sealed partial class UIHeroAttackDialog
{
    public UIHoldButton ButtonIncrease = null!;
    public UIHoldButton ButtonDecrease = null!;
    public Label TextHitCount = null!;

    /// <summary>What changes the roll if certain other enemies stand beside this one.</summary>
    public RichLabel TextNeighbours = null!;

    /// <summary>The damage as far as the players can know it before the blow.</summary>
    public Label TextForecast = null!;

    public Label TextForecastUnit = null!;

    /// <summary>On the button that strikes. It says what that means without hits, or a hasty hand wastes a roll.</summary>
    public Label TextStrike = null!;

    public Label TextDamageToApply = null!;
    public Label TextDamageUnit = null!;
    public Label TextHealthLeft = null!;
    public UIAttackSum SumAhead = null!;
    public UIAttackSum SumAfter = null!;
    public PrefabPool PoolAbilityTriggers = null!;
    public UIAttackSummaryDrawer Drawer = null!;

    private int _hitCount;

    /// <summary>The number stands apart and large, wherever a language puts it: "{0} damage", "Damage: {0}".</summary>
    private static string DamageUnit => OrvikLocalization.Format("UI_DAMAGE_FORMATTED", "").Trim(' ', ':');

    private bool IsEnteringHits => HitPanel.Object.IsActive && HitPanel.Alpha > 0 && _hitVisuals is not { IsRunning: true };

    public void OnButtonHitIncreaseClicked(int amount) => ChangeHits(amount, AudioConstants.UI_CLICK_POS);

    public void OnButtonHitDecreaseClicked(int amount) => ChangeHits(-amount, AudioConstants.UI_CLICK_NEG);

    public void OnButtonHitsConfirmClicked()
    {
        if (!IsEnteringHits || _player == null || _enemy == null || _currentWeapon == null) return;
        // After the blow, the enemy has them already.
        string[] conditions = [.. NameAddedConditions()];
        EnemyConditions inflicted = AddedConditions;
        _takeBack = GameData.Instance.Note();
        HeroAttackData attack = PerformAttack();
        Weapon.RemindOfCards(_player, _currentWeapon, _enemy, inflicted);
        AudioController.Post(AudioConstants.UI_CLICK);
        TextDamageToApply.Text = OrvikTools.GetNumeralString(attack.NetDamage);
        TextDamageUnit.Text = DamageUnit;
        TextHealthLeft.Text = TellWhatIsLeft(_enemy, attack.NetDamage, conditions);
        new AbilityLines(PoolAbilityTriggers).Tell(attack, _player, _enemy, _currentWeapon);
        foreach (DamageTraits trait in attack.TemporaryDamageTraits) Weapon.Traits.AddUniqueItem(trait);
        Weapon.Traits.RemoveAll(trait => trait == DamageTraits.Unknown);
        SumAfter.ShowResult(attack, Weapon.Traits, _enemy);
        _hitVisuals = Start(HitVisualsRoutine());
    }

    /// <summary>Works out the damage. The enemy loses its health later, through the tree of the attack.</summary>
    public HeroAttackData PerformAttack()
    {
        _result = HeroAttackAlgorithm.PerformHeroAttack(this, _player!, GetEnemyConditions(), _currentWeapon!,
            _hitCount, _enemy!, _heroAttackBB!);
        Drawer.SyncTo(_player!, _result);
        return _result;
    }

    private static string TellWhatIsLeft(SerializedEnemy enemy, int damage, string[] conditions)
    {
        int left = Math.Max(0, enemy.Health - damage);
        string health = OrvikLocalization.Format("UI_HEALTH_LEFT", enemy.Health, left);
        return left == 0 ? health : string.Join(' ', conditions.Prepend(health));
    }

    private void LoadHits()
    {
        ButtonIncrease.SetupHoldButton(OnButtonHitIncreaseClicked);
        ButtonDecrease.SetupHoldButton(OnButtonHitDecreaseClicked);
        string[] reminders =
            _enemy == null || _player == null ? [] : [LastingCards.RemindInAttack(_player), AttackCards.RemindOfNeighbours(_enemy)];
        TextNeighbours.Text = string.Join('\n', reminders.Where(reminder => reminder != ""));
        TextNeighbours.Object.IsSwitchedOn = TextNeighbours.Text != "";
        ShowHits(0);
    }

    private void ChangeHits(int amount, string sound)
    {
        if (!IsEnteringHits) return;
        ShowHits(Math.Clamp(_hitCount + amount, 0, MostHits));
        AudioController.Post(sound);
    }

    private void ShowHits(int hits)
    {
        _hitCount = hits;
        TextHitCount.Text = OrvikTools.GetNumeralString(hits);
        TextStrike.Term = hits == 0 ? "UI_STRIKE_MISSED" : "UI_STRIKE";
        if (_player == null || _enemy == null || _currentWeapon?.PartA is not { } part) return;
        bool isExposed = (GetEnemyConditions() & EnemyConditions.Exposed) != 0;
        TextForecast.Text = OrvikTools.GetNumeralString(
            SumAhead.ShowForecast(hits, part.Damage + _player.DamageBonus, part.Traits, _enemy, isExposed));
        TextForecastUnit.Text = _enemy.PresentDefense > 0 ? OrvikLocalization.Get("UI_BEFORE_DEFENCE") : DamageUnit;
    }
}
