/*
 * Lets players enter the conditions an attack causes and lists them beside those the enemy had.
 * The toggles hold the selection, and what is new is worked out from it whenever needed.
 * LoadConditions prepares the panel for one player, weapon and enemy; closing the panel brings the
 * labels and the hits up to date.
 */
namespace Orvik.Qelm;

// What the attack inflicted on the table.
public sealed partial class UIHeroAttackDialog
{
    public UIConditionToggles Conditions = null!;
    public SceneObject ConditionsPanel = null!;
    public SceneObject ButtonConditions = null!;

    /// <summary>One for each condition that the enemy can have.</summary>
    public Label[] TextConditions = [];
    public SceneObject TextNoConditions = null!;

    /// <summary>
    /// If the enemy was dazed and Dazed and Slowed are selected, only Slowed is left.
    /// </summary>
    private EnemyConditions AddedConditions => GetEnemyConditions() & ~GetPreexistingEnemyConditions();

    public EnemyConditions GetEnemyConditions() => Conditions.Selected;

    /// <summary>
    /// Without an enemy this is 0, so the whole selection would count as added.
    /// </summary>
    public EnemyConditions GetPreexistingEnemyConditions() => _enemy?.CurrentConditions ?? 0;

    /// <summary>After the blow nothing counts any more that is entered here.</summary>
    public void OnButtonShowConditionsClicked()
    {
        if (IsEnteringHits) ShowConditions(isOpen: true);
    }

    public void OnButtonHideConditionsClicked()
    {
        ShowConditions(isOpen: false);
        RefreshConditionLabels();
        // The count is the same, but the display is redone now that the conditions may differ.
        ShowHits(_hitCount);
    }

    private void LoadConditions()
    {
        // Comes before the check, so the panel is shut even when there is nothing to load.
        ConditionsPanel.IsSwitchedOn = false;
        if (_player == null || _enemy == null || _currentWeapon == null) return;
        // Dazed is handed over as certain, apart from the conditions the enemy already has, which
        // are locked.
        EnemyConditions certain = HeroAttackAlgorithm.IsShadowBracerActive(_player) ? EnemyConditions.Dazed : 0;
        Conditions.SyncTo(_enemy, locked: _enemy.CurrentConditions, certain, _player,
            ConditionCards.FindPieces(_currentWeapon, _player, _enemy));
        ButtonConditions.IsSwitchedOn = ConditionCards.FindForAttack(_player).Count > 0;
        RefreshConditionLabels();
    }

    private void ShowConditions(bool isOpen)
    {
        AudioController.Post(isOpen ? AudioConstants.UI_CLICK : AudioConstants.UI_CANCEL);
        AudioController.Post(isOpen ? AudioConstants.UI_MENU_OPEN : AudioConstants.UI_MENU_CLOSE);
        ConditionsPanel.IsSwitchedOn = isOpen;
    }

    /// <summary>What the enemy has already comes before what the attack adds.</summary>
    private void RefreshConditionLabels()
    {
        string[] texts =
            [.. NameThose(GetEnemyConditions() & GetPreexistingEnemyConditions()), .. NameAddedConditions()];
        // Says that there are none only where the toggles offer a choice.
        TextNoConditions.IsSwitchedOn = texts.Length == 0 && Conditions.HasChoice;
        for (int i = 0; i < TextConditions.Length; i++)
        {
            // Labels left over from a longer list are switched off: with two texts, only the first
            // two stay on.
            TextConditions[i].Object.IsSwitchedOn = i < texts.Length;
            if (i < texts.Length) TextConditions[i].Text = texts[i];
        }
    }

    private IEnumerable<string> NameAddedConditions() => NameThose(AddedConditions).Select(name => $"+ {name}");

    /// <summary>
    /// The names come in the order of the enum's values, not of selection. A member of value 0
    /// can't pass the test.
    /// </summary>
    private static IEnumerable<string> NameThose(EnemyConditions conditions) =>
        Enum.GetValues<EnemyConditions>().Where(condition => (conditions & condition) != 0).Select(GetName);

    private static string GetName(EnemyConditions condition) => OrvikLocalization.Get(EnemyModel.GetConditionKey(condition)!);
}
