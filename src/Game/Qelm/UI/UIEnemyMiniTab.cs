namespace Orvik.Qelm;

/// <summary>The tab of one enemy in the enemy menu.</summary>
public sealed partial class UIEnemyMiniTab : Component
{
    public void SyncTo(SerializedEnemy enemy) { }
}
