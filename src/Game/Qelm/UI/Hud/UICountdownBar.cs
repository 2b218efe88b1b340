namespace Orvik.Qelm;

/// <summary>How far the quest's countdown has run, in steps. A quest without one has no bar.</summary>
public sealed class UICountdownBar : Component
{
    public SceneObject Bar = null!;
    public LayoutRect Fill = null!;
    public Panel Steps = null!;

    private (int Count, int Limit) _shown;

    protected override void OnLateUpdate()
    {
        (int Count, int Limit) now = (QuestClock.Count, QuestClock.Limit);
        if (now == _shown) return;
        _shown = now;
        Bar.IsSwitchedOn = now.Limit > 0;
        if (now.Limit <= 0) return;
        Steps.Detail = OrvikTools.GetNumeralString(now.Limit);
        Fill.AnchorMax = Fill.AnchorMax with { X = Math.Clamp(now.Count / (float)now.Limit, 0, 1) };
    }
}
