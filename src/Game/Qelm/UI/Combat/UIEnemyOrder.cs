namespace Orvik.Qelm;

/// <summary>An enemy's activation in words, for the players to carry out: who moves how far, whom it hits, and what ails it.</summary>
public sealed class UIEnemyOrder : Component
{
    /// <summary>The rule book lists the same sentences, so that card and book never differ.</summary>
    private static readonly string[] Rules = ["TERM_ENEMY_MOVE_1", "TERM_ENEMY_MOVE_2", "TERM_ENEMY_MOVE_3"];

    /// <summary>What every activation does, unless its card says otherwise.</summary>
    public SceneObject OrderParent = null!;

    public Label TextOrder = null!;
    public Label TextReach = null!;
    public Label TextConditions = null!;

    /// <summary>Speed and range count cells; range 0 reaches the enemy's neighbours. Without damage it only moves.</summary>
    public void SyncTo(SerializedEnemy enemy, string target, int damage, int speed, int range)
    {
        string key = (Moves: speed > 0, Attacks: damage > 0) switch
        {
            (true, true) => "UI_ORDER_MOVE_AND_ATTACK",
            (true, false) => "UI_ORDER_MOVE",
            (false, true) => "UI_ORDER_ATTACK",
            (false, false) => "UI_ORDER_WAIT",
        };
        TextOrder.Text = ItemTexts.Format(key, enemy.GetLocalizedNameNoColor(), speed, target);
        TextReach.Object.IsSwitchedOn = damage > 0;
        string[] rules = speed > 0 ? Rules : ["UI_ORDER_ATTACK_ANOTHER"];
        TextReach.Text = ItemTexts.Format(range > 1 ? "UI_ORDER_IN_RANGE" : "UI_ORDER_ADJACENT", target, damage, range)
            + $"\n{string.Join(' ', rules.Select(rule => OrvikLocalization.Get(rule)))}";
        List<string> notes =
            [.. Enum.GetValues<EnemyConditions>().Where(condition => (enemy.CurrentConditions & condition) != 0).Select(Describe)];
        // There is room for one kind of note, and conditions matter more.
        if (notes.Count == 0 && speed > 0 && enemy.Model is { Size: not EnemySize.OneByOne })
            notes.Add(OrvikLocalization.Get("TERM_ENEMY_MOVE_LARGE"));
        TextConditions.Text = string.Join(' ', notes);
        TextConditions.Object.IsSwitchedOn = TextConditions.Text != "";
    }

    private static string Describe(EnemyConditions condition)
    {
        string term = $"TERM_{condition.ToString().ToUpperInvariant()}";
        return $"<b>{OrvikLocalization.Get(term)}:</b> {OrvikLocalization.Get($"{term}_DESC")}";
    }
}
