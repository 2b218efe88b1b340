namespace Orvik.Core;

/// <summary>Retired. Old layouts still name it, so it may come, and goes at once.</summary>
public sealed class UIScrollSensitivityController : Component
{
    [Saved] private List<ScrollView> _boostedScrollRects = [];

    protected override void OnCreated() => Destroy();
}
