/*
 * Keeps the health that the dialog opened with beside the corrected one, and derives the damage
 * from the two. Presses of plus and minus meet in OnDamageChanged, which limits the result and
 * shows it. Reaching 0 opens a question: OnConfirmDefeat closes the dialog and defeats the enemy,
 * OnBackClick returns to 1 health.
 */
namespace Orvik.Qelm;

// The enemy's health as the players correct it. The enemy itself changes only when the dialog closes.
public sealed partial class UIEnemyInfoDialog
{
    /// <summary>
    /// A change of exactly this, from OnQtyMinusClicked(999), leaves an unkillable enemy 1 health
    /// instead of being subtracted.
    /// </summary>
    private const int ToTheEnd = -999;

    public UIEnemyHealthbar Healthbar = null!;
    public UIHoldButton BtnIncrease = null!;
    public UIHoldButton BtnDecrease = null!;

    /// <summary>Asks whether the enemy is defeated, and keeps the rest from being pressed.</summary>
    public SceneObject ConfirmDefeatDialog = null!;
    public Label TextConfirmDefeat = null!;

    private int _startHealth;
    private int _curHealth;
    /// <summary>
    /// Holds the same as _dmgToApply after each change: opening health less present health, so
    /// below 0 after healing.
    /// </summary>
    private int _totalDmg;
    private int _dmgToApply;

    public void OnQtyPlusClicked(int amount) => OnDamageChanged(amount);

    public void OnQtyMinusClicked(int amount) => OnDamageChanged(-amount);

    /// <param name="delta">Above 0 heals.</param>
    public void OnDamageChanged(int delta)
    {
        if (_enemy is not { } enemy) return;
        if (delta < 0)
        {
            // Nothing is left to take, or only the last point of an enemy that mustn't be defeated
            // by hand. Such a press makes no sound either.
            if (_curHealth <= 0 || (enemy.IsUnkillableByManualDefeat && _curHealth < 2)) return;
            if (enemy.IsUnkillableByManualDefeat && delta == ToTheEnd)
            {
                LeaveOne();
                // The steps below then arrive at the same 1 health again and still play the sound
                // and show the change.
                delta = 0;
            }
        }
        else if (delta > 0 && _curHealth >= enemy.StartingHealth) return;

        AudioController.Post(delta <= 0 ? AudioConstants.UI_CLICK_NEG : AudioConstants.UI_CLICK_POS);
        // Opened at 10 with 3 damage entered, a delta of -1 gives 10 - (3 + 1) = 6, and a delta of
        // 1 gives 8.
        _curHealth = CalculateHealth(_dmgToApply - delta);
        // Counting on past full health would swallow the next presses the other way.
        _dmgToApply = _totalDmg = _startHealth - _curHealth;
        if (_curHealth <= 0) ShowConfirmDefeatDialog();
        ShowChange();
    }

    /// <summary>
    /// The upper limit is the enemy's full health, not what it had on opening, so earlier wounds
    /// can be healed. Without an enemy the result is 0.
    /// </summary>
    public int CalculateHealth(int damage) => Math.Clamp(_startHealth - damage, 0, _enemy?.StartingHealth ?? 0);

    public void UpdateHealthVisuals(bool animated) => Healthbar.SetCurrentHealth(_curHealth, animated, 0.25f, Curve.Linear);

    /// <summary>The players agree that the enemy is done for.</summary>
    public void OnConfirmDefeat()
    {
        // Writes the health back and leaves _enemy set again, which the lines below depend on.
        OnCloseButtonClicked();
        ShowConfirmation(isVisible: false);
        if (_enemy is not { } enemy) return;
        // Closing refreshes the views only after a change, and an enemy that was opened at 0
        // health may have none.
        UpdateEnemy(enemy);
        GameController.Instance.PerformManualEnemyDefeat(enemy);
    }

    /// <summary>It is not: one point of health is left.</summary>
    public void OnBackClick()
    {
        LeaveOne();
        ShowChange();
        ShowConfirmation(isVisible: false);
    }

    /// <summary>
    /// Only sets the health to 0 and asks; the defeat itself still waits for OnConfirmDefeat.
    /// </summary>
    public void OnDebugInstantDeathClicked()
    {
        if (_enemy is not { } enemy) return;
        if (enemy.IsUnkillableByManualDefeat)
        {
            OrvikDebug.LogError("Unable to kill an enemy via Enemy Info Dialog that has been marked as IsUnkillableByManualDefeat.");
            return;
        }
        _curHealth = 0;
        _dmgToApply = _totalDmg = _startHealth;
        UpdateHealthVisuals(animated: false);
        OrvikDebug.LogFormat("Applying debug damage of {0}.", _totalDmg);
        ShowConfirmDefeatDialog();
    }

    private void LoadHealth(SerializedEnemy enemy)
    {
        _startHealth = _curHealth = enemy.Health;
        _totalDmg = _dmgToApply = 0;
        BtnIncrease.SetupHoldButton(OnQtyPlusClicked);
        BtnDecrease.SetupHoldButton(OnQtyMinusClicked);
        Healthbar.SetArmor(enemy.PresentDefense);
        // Goes before the health is drawn, which is measured against it.
        Healthbar.SetMaxHealth(enemy.StartingHealth);
        Healthbar.SyncTo();
        UpdateHealthVisuals(animated: false);
        // An enemy that comes in without health raises the question at once, with 0 as the damage
        // in its text.
        if (_curHealth <= 0) ShowConfirmDefeatDialog();
    }

    private void LeaveOne()
    {
        _curHealth = 1;
        // Opened at 0, this is -1: a healing of one point.
        _dmgToApply = _totalDmg = _startHealth - 1;
    }

    private void ShowChange()
    {
        Healthbar.UpdateAmountChanged(_dmgToApply);
        UpdateHealthVisuals(animated: true);
        Healthbar.PulseHealthIcon(1.5f, 0.3f);
    }

    /// <summary>
    /// Needs _enemy to be set; its callers see to that.
    /// </summary>
    private void ShowConfirmDefeatDialog()
    {
        TextConfirmDefeat.Text = string.Format(
            CultureInfo.InvariantCulture, OrvikLocalization.Get("UI_CONFIRM_DEFEAT"), _totalDmg, _enemy!.GetLocalizedNameNoColor());
        ShowConfirmation(isVisible: true);
    }

    private void ShowConfirmation(bool isVisible) => ConfirmDefeatDialog.IsSwitchedOn = isVisible;
}
