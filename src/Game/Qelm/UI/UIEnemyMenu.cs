namespace Orvik.Qelm;

/// <summary>The enemies in play, at the edge of the screen.</summary>
public sealed partial class UIEnemyMenu : Component
{
    private readonly Dictionary<SerializedEnemy, UIEnemyMiniTab> _tabs = [];

    public UIEnemyMiniTab? GetMiniTab(SerializedEnemy enemy) => _tabs.GetValueOrDefault(enemy);

    public void ClearEnemyHighlights() { }
}
