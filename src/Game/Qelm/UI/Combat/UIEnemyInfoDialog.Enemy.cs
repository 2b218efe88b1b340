/*
 * Copies an enemy into the dialog and writes the corrections back on closing. Until then, switched
 * conditions live in the toggles and corrected health in _curHealth, while the enemy stays as it
 * was. LoadEnemy fills everything and takes the state to compare with; OnConfirmButtonClicked
 * hides the dialog and writes only if health or a condition was changed.
 */
namespace Orvik.Qelm;

// What the dialog shows, and how it writes changes back.
public sealed partial class UIEnemyInfoDialog
{
    public Panel ImageEnemy = null!;
    public UIEnemyFigure Figure = null!;
    public Label LabelTier = null!;
    public Label LabelEnemyName = null!;
    public Label LabelHabits = null!;
    public Label LabelEnemyDefensive = null!;
    public Panel ChipParent = null!;
    public UIVulnerabilities Vulnerabilities = null!;
    public UIConditionToggles Conditions = null!;

    /// <summary>A condition was switched.</summary>
    private bool _isDirty;

    /// <summary>Shows the enemy as it is. Without one there is nothing to show.</summary>
    public void LoadEnemy()
    {
        // Has to come before LoadHealth, which opens the question again for an enemy without
        // health.
        ShowConfirmation(isVisible: false);
        if (_enemy is not { } enemy) return;
        ImageEnemy.Detail = EnemyFaces.IdOf(enemy.Model);
        Figure.Show(enemy);
        LabelTier.Text = OrvikLocalization.Format("UI_TIER_FORMATTED", enemy.Tier);
        LabelEnemyName.Text = enemy.GetLocalizedNameNoColor();
        LabelHabits.Text = EnemyHabits.Describe(enemy);
        string defence = enemy.GetDefenseKey();
        LabelEnemyDefensive.Text = defence == "" ? "" : OrvikLocalization.Get(defence);
        ChipParent.Object.IsSwitchedOn = enemy.HasColorChip;
        if (enemy.HasColorChip) ChipParent.Detail = enemy.PlasticId.ToString();
        Vulnerabilities.SyncTo(enemy, []);
        Conditions.SyncTo(enemy);
        // Cleared after the toggles are filled, so that filling them can't count as a change by
        // the players.
        _isDirty = false;
        LoadHealth(enemy);
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
    }

    public void OnConfirmButtonClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        // Kept here because hiding clears the field, and the enemy is still needed for writing.
        SerializedEnemy? enemy = _enemy;
        Hide();
        if (enemy == null) return;
        // Health taken and given back in equal parts is no change: 10 to 8 and back to 10 writes
        // nothing.
        if (_curHealth != _startHealth || _isDirty)
        {
            WriteTo(enemy);
            UpdateEnemy(enemy);
        }
        // Hiding has forgotten the enemy, whose defeat may follow.
        _enemy = enemy;
    }

    /// <summary>
    /// Closing keeps the corrections just as confirming does; it doesn't discard them.
    /// </summary>
    public void OnCloseButtonClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        OnConfirmButtonClicked();
    }

    private static void UpdateEnemy(SerializedEnemy enemy) => enemy.RefreshViews();

    private void WriteTo(SerializedEnemy enemy)
    {
        EnemyConditions selected = Conditions.Selected;
        SerializedEnemy.SetIntField(enemy, SerializedEnemy.IntFields.Health, _curHealth);
        // Each pair is written whether selected or not, so a condition switched off is taken from
        // the enemy too. A condition missing here would not be saved.
        foreach ((SerializedEnemy.BoolFields field, EnemyConditions condition) in new[]
        {
            (SerializedEnemy.BoolFields.IsDazed, EnemyConditions.Dazed),
            (SerializedEnemy.BoolFields.IsEnfeebled, EnemyConditions.Enfeebled),
            (SerializedEnemy.BoolFields.IsExposed, EnemyConditions.Exposed), (SerializedEnemy.BoolFields.IsSlowed, EnemyConditions.Slowed),
            (SerializedEnemy.BoolFields.IsAfflicted, EnemyConditions.Afflicted),
            (SerializedEnemy.BoolFields.IsDoomed, EnemyConditions.Doomed),
            (SerializedEnemy.BoolFields.IsConfused, EnemyConditions.Confused),
        })
            SerializedEnemy.SetBoolField(enemy, field, (selected & condition) != 0);
    }
}
