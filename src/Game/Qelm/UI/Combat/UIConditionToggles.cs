namespace Orvik.Qelm;

/// <summary>The conditions that an enemy can have, each to be switched on and off. Those that the party has cards for come first.</summary>
public sealed class UIConditionToggles : Component
{
    public UIToggle ToggleDazed = null!;
    public UIToggle ToggleEnfeebled = null!;
    public UIToggle ToggleAfflicted = null!;
    public UIToggle ToggleSlowed = null!;
    public UIToggle ToggleExposed = null!;
    public UIToggle ToggleDoomed = null!;
    public UIToggle ToggleConfused = null!;

    /// <summary>Raised when a player changes one.</summary>
    public event Action? Changed;

    public EnemyConditions Selected =>
        All.Where(entry => entry.Toggle.ToggleElement!.IsOn).Aggregate((EnemyConditions)0, (all, entry) => all | entry.Condition);

    /// <summary>False when there is nothing that players could switch.</summary>
    public bool HasChoice => Array.Exists(All, entry => entry.Toggle is { Object.IsSwitchedOn: true, ToggleElement.Interactable: true });

    private (EnemyConditions Condition, UIToggle Toggle)[] All =>
    [
        (EnemyConditions.Dazed, ToggleDazed), (EnemyConditions.Enfeebled, ToggleEnfeebled), (EnemyConditions.Afflicted, ToggleAfflicted),
        (EnemyConditions.Slowed, ToggleSlowed), (EnemyConditions.Exposed, ToggleExposed), (EnemyConditions.Doomed, ToggleDoomed),
        (EnemyConditions.Confused, ToggleConfused),
    ];

    /// <param name="enemy">Whose conditions are shown. What it is immune to can't be switched.</param>
    /// <param name="locked">Further ones that stay as they are.</param>
    /// <param name="certain">What it will have in any case.</param>
    /// <param name="attacker">In an attack, only what this hero's cards give can be switched.</param>
    /// <param name="pieces">What the weapon may add by itself, so that nobody pays for a card without knowing that.</param>
    public void SyncTo(SerializedEnemy enemy, EnemyConditions locked = 0, EnemyConditions certain = 0,
        SerializedPlayer? attacker = null, ILookup<EnemyConditions, string>? pieces = null)
    {
        ILookup<EnemyConditions, string> cards = attacker == null ? ConditionCards.Find() : ConditionCards.FindForAttack(attacker);
        foreach ((EnemyConditions condition, UIToggle toggle) in All.OrderBy(entry => !cards.Contains(entry.Condition)))
        {
            toggle.Object.IsSwitchedOn = attacker == null || cards.Contains(condition)
                || ((enemy.CurrentConditions | certain) & condition) != 0;
            toggle.Object.MoveToLast();
            toggle.ToggleElement!.SetSilently(((enemy.CurrentConditions | certain) & condition) != 0);
            string? obstacle = enemy.IsImmuneTo(condition) ? "UI_IMMUNE"
                : (locked & condition) != 0 ? "UI_CONDITION_HAD" : null;
            toggle.SetInteractable(obstacle == null && (certain & condition) == 0);
            NameToggle(toggle, OrvikLocalization.KeyOf("TERM_", condition), obstacle, [.. cards[condition], .. pieces?[condition] ?? []]);
        }
    }

    /// <summary>Switches on what the players had chosen before.</summary>
    public void Select(EnemyConditions conditions)
    {
        foreach ((EnemyConditions condition, UIToggle toggle) in All)
            if ((conditions & condition) != 0) toggle.ToggleElement!.SetSilently(true);
    }

    /// <summary>A grey row alone looks like a fault to whoever has just played the card for it.</summary>
    private static void NameToggle(UIToggle toggle, string term, string? obstacle, string[] sources)
    {
        if (toggle.Label is not { } label) return;
        if (obstacle != null) label.Text = OrvikLocalization.Format(obstacle, OrvikLocalization.Get(term));
        else if (sources.Length > 0) label.Text = $"{OrvikLocalization.Get(term)} ({string.Join(ItemTexts.NameSeparator, sources)})";
        else label.Term = term;
    }

    /// <summary>Layouts bind the change of each toggle to this.</summary>
    public void OnToggleSelected(UIToggle toggle)
    {
        bool isOn = toggle.ToggleElement!.IsOn;
        AudioController.Post(isOn ? AudioConstants.UI_SELECT : AudioConstants.UI_DESELECT);
        if (isOn) AudioController.Post($"Condition_{All.First(entry => entry.Toggle == toggle).Condition}");
        Changed?.Invoke();
    }
}
