namespace Orvik.Qelm;

/// <summary>How far the quest's countdown has run, in steps, or how much is won. A quest without a countdown has no bar.</summary>
public sealed class UICountdownBar : Component
{
    public SceneObject Bar = null!;
    public LayoutRect Fill = null!;
    public Panel FillColor = null!;
    public Panel Steps = null!;

    private (int Count, int Limit, bool IsGain) _shown;

    protected override void OnLateUpdate()
    {
        (int Count, int Limit, bool IsGain) now = QuestClock.Bar;
        if (now == _shown) return;
        _shown = now;
        Bar.IsSwitchedOn = now.Limit > 0;
        if (now.Limit <= 0) return;
        FillColor.Detail = now.IsGain ? "patina" : "blood";
        Steps.Detail = OrvikTools.GetNumeralString(now.Limit);
        Fill.AnchorMax = Fill.AnchorMax with { X = Math.Clamp(now.Count / (float)now.Limit, 0, 1) };
    }
}
