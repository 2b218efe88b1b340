namespace Orvik.Qelm;

/// <summary>How often an enemy of limited number has appeared in the quest.</summary>
public sealed class SerializedEnemySpawnTracker
{
    /// <summary>Of the enemy's model.</summary>
    public string Id = "";

    public int SpawnCount;

    private SerializedEnemySpawnTracker() { }

    public SerializedEnemySpawnTracker(string id, int count) => (Id, SpawnCount) = (id, count);
}
