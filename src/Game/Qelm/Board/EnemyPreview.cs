namespace Orvik.Qelm;

/// <summary>The figure of one enemy, with its health, conditions and weaknesses.</summary>
public sealed partial class EnemyPreview : Component
{
    public void SyncTo(SerializedEnemy enemy) { }
}
