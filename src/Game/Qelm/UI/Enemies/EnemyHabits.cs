namespace Orvik.Qelm;

/// <summary>What an enemy does on its turn as a rule, in words, so that players can plan before they have seen it act.</summary>
public static class EnemyHabits
{
    /// <summary>
    /// Sums up all cards that the enemies may play. Empty where only the card itself can tell: for those whose turn the quest has
    /// taken over, and for those that neither move nor reach beyond the next cell.
    /// </summary>
    public static string Describe(params IReadOnlyList<SerializedEnemy> ofOneKind)
    {
        var turns = (from enemy in ofOneKind
                     where enemy.AttackLogicOverrideGUID == ""
                     let damage = enemy.BaseAttack + EnemyActivationData.GetAdjustment(GameData.Game.GameDifficulty)
                     from card in enemy.Cards
                     select (card.Speed, card.Range, Least: damage + card.Damage, Most: damage + card.Damage + card.Attack)).ToList();
        if (!turns.Exists(turn => turn.Speed > 0 || turn.Range > 1)) return "";
        int[] ranges = [.. turns.Select(turn => turn.Range).Where(range => range > 1)];
        string key = ranges.Length == 0 ? "UI_HABITS_ADJACENT" : ranges.Length == turns.Count ? "UI_HABITS_IN_RANGE"
            : ofOneKind[0].Model is { NeverMoves: true } ? "UI_HABITS_STAYS" : "UI_HABITS_EITHER";
        return OrvikLocalization.Format(key, ofOneKind[0].GetLocalizedNameNoColor(),
            Span(turns.Min(turn => turn.Speed), turns.Max(turn => turn.Speed)),
            Span(turns.Min(turn => turn.Least), turns.Max(turn => turn.Most)),
            ranges.Length == 0 ? "" : Span(ranges.Min(), ranges.Max()));
    }

    /// <summary>What else players should know before they plan: how strong enemies are, and what doesn't work on them.</summary>
    public static IEnumerable<string> ListTraits(IReadOnlyList<SerializedEnemy> ofOneKind)
    {
        SerializedEnemy first = ofOneKind[0];
        // It reaches one cell farther, because any of its cells may be laid beside the target. Where the quest has taken over its
        // turn, it may not even move.
        if (first is { AttackLogicOverrideGUID: "", Model: { Size: not EnemySize.OneByOne, NeverMoves: false } })
            yield return OrvikLocalization.Get("UI_HABITS_LARGE");
        if (first.GetLocalizedTier() is var tier and not "" && ofOneKind.All(enemy => enemy.Tier == first.Tier))
            yield return OrvikLocalization.Format("UI_HABITS_TIER", tier);
        string conditions = string.Join(", ", Enum.GetValues<EnemyConditions>().Where(first.IsImmuneTo)
            .Select(condition => OrvikLocalization.Get(OrvikLocalization.KeyOf("TERM_", condition))));
        if (conditions != "") yield return OrvikLocalization.Format("UI_HABITS_IMMUNE", conditions);
    }

    /// <param name="isNamed">Whether the text before it speaks of these enemies alone, so that the number needs no name.</param>
    public static string DescribeHealth(IReadOnlyList<SerializedEnemy> ofOneKind, bool isNamed)
    {
        string health = ofOneKind.All(enemy => enemy.Health == ofOneKind[0].Health)
            ? $"{ofOneKind[0].Health}"
            : string.Join(", ", ofOneKind.GroupBy(CountHealth, enemy => enemy.ColorChip)
                .Select(equals => $"{string.Concat(equals)} {equals.Key}"));
        return isNamed
            ? OrvikLocalization.Format("UI_HABITS_HEALTH_ONLY", health)
            : OrvikLocalization.Format("UI_HABITS_HEALTH", ofOneKind[0].GetLocalizedNameNoColor(), health);
    }

    /// <summary>With the tier, which is why one of them has more than the other.</summary>
    private static string CountHealth(SerializedEnemy enemy) =>
        enemy.GetLocalizedTier() is var tier and not "" ? $"{enemy.Health} ({tier})" : $"{enemy.Health}";

    internal static string Span(int least, int most) => least == most ? $"{most}" : $"{Math.Max(0, least)}–{most}";
}
