namespace Rendmark.PackBuilder.Shorthand;

/// <summary>
/// Finds out what the end of a round can bring before a quest's clock has moved, so that the game can warn players of the
/// press that loses. It follows every way through the steps, since only play decides which one is taken.
/// </summary>
internal sealed class RoundForesight
{
    private readonly Markup _quest;
    private readonly HashSet<Markup> _entered = [];
    private readonly Ways _ways;

    public RoundForesight(Markup quest)
    {
        _quest = quest;
        _ways = Follow(quest.Named("EachRound").SelectMany(each => each.Children));
    }

    [Flags]
    private enum Ways
    {
        None = 0,

        /// <summary>The next step follows.</summary>
        On = 1,
        Tick = 2,
        Win = 4,

        /// <summary>These steps end, and those that ran them go on.</summary>
        End = 8,

        /// <summary>The clock is set to what only play can tell.</summary>
        Other = 16
    }

    /// <summary>The clock moves in every round, unless the quest is won right before.</summary>
    public bool IsSureToTick => (_ways & ~Ways.Win) == Ways.Tick;

    public bool CanWinFirst => (_ways & Ways.Win) != 0;

    private Ways Follow(IEnumerable<Markup> steps)
    {
        Ways found = Ways.On;
        foreach (Markup step in steps)
        {
            found = (found & ~Ways.On) | Follow(step);
            if ((found & Ways.On) == 0) break;
        }
        return found;
    }

    private Ways Follow(Markup step) => step.Name switch
    {
        "Tick" => step["by"] is { } by && !uint.TryParse(by, out _) ? Ways.Other : Ways.Tick,
        // Whoever loses at once needs the same warning.
        "Lose" => Ways.Tick,
        "Win" => Ways.Win,
        "EndNode" or "Refuse" => Ways.End,
        "SetVariable" when IsOfClock(step["variable"]) => Ways.Other,
        "Run" => FollowScript(step["script"]),
        "ConditionNode" => FollowAny(step.Children) | (HasDefault(step) ? Ways.None : Ways.On),
        "MultipleChoiceMessageNode" => FollowAny(step.Named("MessageChoice")),
        _ => Follow(step.Children) | Ways.On
    };

    /// <summary>Its limit and its last warning belong to it too.</summary>
    private static bool IsOfClock(string? variable) =>
        variable?.StartsWith(QuestShorthand.Shared("Clock").TrimEnd('}'), StringComparison.Ordinal) == true;

    private Ways FollowAny(IEnumerable<Markup> branches) =>
        branches.Aggregate(Ways.None, (found, branch) => found | Follow(branch.Children));

    private Ways FollowScript(string? reference)
    {
        Markup? script = _quest.Named("Script").FirstOrDefault(known => "#" + known["id"] == reference);
        // A template's script can't be followed, and one that runs itself has no end.
        if (script == null || !_entered.Add(script)) return Ways.Other;
        Ways found = Follow(script.Children);
        _entered.Remove(script);
        return (found & Ways.End) == 0 ? found : (found & ~Ways.End) | Ways.On;
    }

    /// <summary>The last branch asks for nothing, so one of them always runs.</summary>
    private static bool HasDefault(Markup condition) => condition.Children.LastOrDefault() is { } last
        && !last.Children.Exists(step => step.Name.StartsWith("Check", StringComparison.Ordinal));
}
