namespace Orvik.Qelm;

// The enemies in play, and what the players know of them.
public sealed partial class SerializedGame
{
    public ComparerEnemyInitiative comparerInitiative { get; } = new();

    public int GetInPlayCount(EnemyModel model) => Enemies.Count(enemy => model.IsEqualTo(enemy.Model));

    public int GetInPlayCount(EnemyTypes type) => Enemies.Count(enemy => enemy.Model?.Type == type);

    public int GetInPlayCount(EnemyThemeTraits traits) => Enemies.Count(enemy => enemy.Model?.HasAll(traits) == true);

    public int GetInPlayCount(EnemyMechanicalTraits traits) => Enemies.Count(enemy => enemy.Model?.HasAll(traits) == true);

    public int GetReservedCount(EnemyTypes type) => EnemyReserveList.Count(reserved => reserved == type);

    /// <summary>The figures that are neither on the board nor kept for the story.</summary>
    public int GetAvailableCount(EnemyTypes type) =>
        UserCollectionManager.GetEnemyTypeLimits(type) - GetInPlayCount(type) - GetReservedCount(type);

    public void Reserve(EnemyTypes type, int count) => EnemyReserveList.AddRange(Enumerable.Repeat(type, Math.Max(0, count)));

    /// <summary>Gives back as many of the reserved figures as there are.</summary>
    public void Release(EnemyTypes type, int count)
    {
        while (count-- > 0 && EnemyReserveList.Remove(type)) { }
    }

    /// <summary>Whether chance may bring one more of these into play.</summary>
    /// <param name="model">The enemy in question.</param>
    /// <param name="pending">How many of its type are about to come already.</param>
    public bool CanSpawnAtRandom(EnemyModel model, int pending) =>
        !EnemyRandSpawnBlockList.Contains(model.Type) && !EnemyModelRandSpawnBlockList.Contains(model.Id)
        && (!model.IsLimitiedSpawn || GetSpawnTracker(model).SpawnCount > 0)
        && GetAvailableCount(model.Type) > pending;

    /// <summary>A prescient hero knows the weak side of whoever comes.</summary>
    public void RevealByTrinket(SerializedEnemy enemy)
    {
        if (!GetEquippedTrinketOnActive(TrinketModel.TrinketAbilityType.PrescientCharm, out bool isUpgraded)) return;
        SerializedEnemy.SetBoolField(enemy, SerializedEnemy.BoolFields.IsExposed, true);
        if (isUpgraded) SerializedEnemy.SetBoolField(enemy, SerializedEnemy.BoolFields.IsEnfeebled, true);
    }

    /// <summary>Puts the enemies into the order in which they activate. Chance decides among equals.</summary>
    public void SortEnemies()
    {
        var sorted = new List<SerializedEnemy>(Enemies);
        OrvikTools.Randomize(sorted);
        sorted.Sort(comparerInitiative);
        SortedEnemyGUIDs.Clear();
        SortedEnemyGUIDs.AddRange(sorted.Select(enemy => enemy.GUID));
    }

    public SerializedEnemySpawnTracker? EnemySpawnTrackerFromId(string id) => LimitedEnemySpawnList.Find(tracker => tracker.Id == id);

    /// <summary>How often a limited enemy can still appear in this quest.</summary>
    public SerializedEnemySpawnTracker GetSpawnTracker(EnemyModel model) =>
        EnemySpawnTrackerFromId(model.Id) ?? AddNewEnemySpawnTracker(model.Id, model.SpawnCountPerQuest);

    public SerializedEnemySpawnTracker AddNewEnemySpawnTracker(string id, int spawnCount)
    {
        var tracker = new SerializedEnemySpawnTracker(id, spawnCount);
        LimitedEnemySpawnList.Add(tracker);
        return tracker;
    }

    /// <summary>See <see cref="EnemyVulnerabilityFlags.VulnerabilityFlags"/>; 0 for an enemy that nobody has studied.</summary>
    public byte GetEnemyVulnerabilityFlags(string enemyId)
    {
        int index = FindVulnerabilityFlags(enemyId);
        return index < 0 ? (byte)0 : DiscoveredEnemyVulnerabilities[index].VulnerabilityFlags;
    }

    public void SetEnemyVulnerabilityFlags(string enemyId, byte flags)
    {
        int index = FindVulnerabilityFlags(enemyId);
        var entry = new EnemyVulnerabilityFlags(enemyId, flags);
        if (index < 0) DiscoveredEnemyVulnerabilities.Add(entry);
        else DiscoveredEnemyVulnerabilities[index] = entry;
    }

    private int FindVulnerabilityFlags(string enemyId)
    {
        int hash = SavedHash.Of(enemyId);
        return DiscoveredEnemyVulnerabilities.FindIndex(entry => entry.EnemyIdHash == hash);
    }
}
