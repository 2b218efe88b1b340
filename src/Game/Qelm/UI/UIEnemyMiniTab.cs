namespace Orvik.Qelm;

/// <summary>An enemy at a glance, in the menu of enemies and beside messages about it.</summary>
public sealed partial class UIEnemyMiniTab : Component
{
    public SerializedEnemy? Enemy { get; private set; }

    public void Reset() => Enemy = null;

    public void SyncTo(SerializedEnemy enemy) => Enemy = enemy;

    /// <summary>Shows beforehand how much health the enemy will lose or gain. The tab has no health bar yet.</summary>
    public void SetHealthChangeForecast(int delta) { }
}
