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

    protected override void OnLateUpdate()
    {
        var now = QuestClock.Bar;
        if (now == _shown) return;
        _shown = now;
        Bar.IsSwitchedOn = now.Limit > 0;
        if (!Bar.IsSwitchedOn) return;
        LabelName.Term = now.Key;
        FillColor.Detail = now.IsGain ? "patina" : "blood";
        Steps.Detail = OrvikTools.GetNumeralString(now.Limit);
        Fill.AnchorMax = Fill.AnchorMax with { X = Math.Clamp(now.Count / (float)now.Limit, 0, 1) };
    }
}
