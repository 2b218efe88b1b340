using System.Text.RegularExpressions;

namespace Orvik.Qelm;

/// <summary>
/// How far the quest's countdown has run, in steps, or how much is won. It is called as the objective calls this count, in
/// the same colour, and hidden where nothing says what it shows.
/// </summary>
public sealed partial class UICountdownBar : Component
{
    public SceneObject Bar = null!;
    public Label LabelName = null!;
    public LayoutRect Fill = null!;
    public Panel FillColor = null!;
    public Panel Steps = null!;

    private (int Count, int Limit, bool IsGain, string Objective) _shown;

    protected override void OnLateUpdate()
    {
        (int count, int limit, bool isGain) = QuestClock.Bar;
        var now = (count, limit, isGain, UIGame.Instance.Objective.Shown.CurrentObjective);
        if (now == _shown) return;
        _shown = now;
        string name = FindName(now.CurrentObjective, count, isGain ? "green" : "red");
        Bar.IsSwitchedOn = limit > 0 && name != "";
        if (!Bar.IsSwitchedOn) return;
        LabelName.Text = name;
        FillColor.Detail = isGain ? "patina" : "blood";
        Steps.Detail = OrvikTools.GetNumeralString(limit);
        Fill.AnchorMax = Fill.AnchorMax with { X = Math.Clamp(count / (float)limit, 0, 1) };
    }

    /// <summary>Where several counts have the colour, the bar shows the one that is as high as itself.</summary>
    private static string FindName(string objective, int count, string color)
    {
        List<Match> named = [.. ColoredCount().Matches(objective).Where(match => match.Groups["color"].Value == color)];
        Match? found = named.Find(match => match.Groups["count"].Value == OrvikTools.GetNumeralString(count)) ?? named.FirstOrDefault();
        return found?.Groups["name"].Value.Trim() ?? "";
    }

    [GeneratedRegex(@"<color=(?<color>\w+)>(?<name>[^<:\d]+)[^<\d]*(?<count>\d+)")]
    private static partial Regex ColoredCount();
}
