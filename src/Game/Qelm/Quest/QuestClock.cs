namespace Orvik.Qelm;

/// <summary>The countdown of the present quest. Its own trees count, without telling anybody.</summary>
public static class QuestClock
{
    private const string CountVariable = "Clock", LimitVariable = "ClockLimit";
    private const string BarVariable = "BarCount", BarLimitVariable = "BarLimit", BarKeyVariable = "KeyOfBar";
    private const string TicksVariable = "TicksEachRound", CanWinVariable = "CanWinBeforeTick";
    private const string LosesFromVariable = "LosesFrom";

    public static int Count => QuestVariables.Read<int>(CountVariable);

    /// <summary>At this count the quest is lost; 0 in a quest without a countdown.</summary>
    public static int Limit => QuestVariables.Read<int>(LimitVariable);

    /// <summary>What the bar below the objective shows: the clock, or what the quest has gained so far.</summary>
    public static (string Key, int Count, int Limit, bool IsGain) Bar
    {
        get
        {
            string key = QuestVariables.Read<string>(BarKeyVariable) ?? "";
            return QuestVariables.Read<string>(BarVariable) is { Length: > 0 } gain
                ? (key, QuestVariables.Read<int>(gain), QuestVariables.Read<int>(BarLimitVariable), true)
                : (key, Count, Limit, false);
        }
    }

    /// <summary>The end of this round loses the quest, unless it wins it. False where nobody can tell beforehand.</summary>
    public static bool IsLastRound => Limit > 0 && QuestVariables.Read<bool>(TicksVariable) && Count >= (LosesFrom ?? Limit - 1);

    /// <summary>Some quests look at the end of a round whether they are won, before their clock moves.</summary>
    public static bool CanWinAtRoundEnd => LosesFrom == null && QuestVariables.Read<bool>(CanWinVariable);

    /// <summary>Some quests know exactly at which count the end of a round loses them, as things stand.</summary>
    private static int? LosesFrom => QuestVariables.Read<int>(LosesFromVariable) is > 0 and var count ? count : null;
}
