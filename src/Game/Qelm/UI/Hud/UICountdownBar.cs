namespace Orvik.Qelm;

/// <summary>How far the quest's countdown has run, in steps, or how much is won.</summary>
public sealed class UICountdownBar : Component
{
    public SceneObject Bar = null!;
    public Label LabelName = null!;
    public LayoutRect Fill = null!;
    public Panel FillColor = null!;
    public Panel Steps = null!;

    private (string Key, int Count, int Limit, bool IsGain) _shown;

    /// <summary>The page of an open hero reaches up here. The objective tells the same count in words.</summary>
    private static bool IsInTheWay => UIGame.Instance.HeroMenu.DialogHeroView.IsVisible;

    protected override void OnLateUpdate()
    {
        var now = QuestClock.Bar;
        bool isShown = now.Limit > 0 && !IsInTheWay;
        if (now == _shown && isShown == Bar.IsSwitchedOn) return;
        _shown = now;
        Bar.IsSwitchedOn = isShown;
        if (!Bar.IsSwitchedOn) return;
        LabelName.Term = now.Key;
        FillColor.Detail = now.IsGain ? "patina" : "blood";
        Steps.Detail = OrvikTools.GetNumeralString(now.Limit);
        Fill.AnchorMax = Fill.AnchorMax with { X = Math.Clamp(now.Count / (float)now.Limit, 0, 1) };
    }
}
