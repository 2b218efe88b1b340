namespace Orvik.Qelm;

/// <summary>The enemies in play, at the edge of the screen.</summary>
public sealed partial class UIEnemyMenu : Component, IUICanvasVisibility
{
    private readonly Dictionary<SerializedEnemy, UIEnemyMiniTab> _tabs = [];

    public bool IsVisible => Object.IsSwitchedOn;

    public UIEnemyMiniTab? GetMiniTab(SerializedEnemy enemy) => _tabs.GetValueOrDefault(enemy);

    public void SetVisibility(bool isVisible, bool tween) => Object.IsSwitchedOn = isVisible;

    public void SyncTo(List<SerializedEnemy> enemies) { }

    /// <param name="enemy">Whom the new tab shows.</param>
    /// <param name="index">The place of the tab; below 0 for the last.</param>
    public void AddEnemyMiniTab(SerializedEnemy enemy, int index) { }

    public void RemoveMiniTab(int index) { }

    public void ClearEnemyHighlights() { }

    /// <summary>Puts the tab of whom a dialog is about forward; null for nobody.</summary>
    public void FocusMiniTab(SerializedEnemy? enemy) { }
}
