namespace Orvik.Qelm;

/// <summary>The enemies in play, at the edge of the screen.</summary>
public sealed partial class UIEnemyMenu : Component
{
    public void ClearEnemyHighlights() { }
}
