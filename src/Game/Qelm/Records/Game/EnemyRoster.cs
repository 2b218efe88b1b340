namespace Orvik.Qelm;

/// <summary>The enemies of a quest: who is in play, who may still come, and what the players know of them.</summary>
public static class EnemyRoster
{
    public static int GetInPlayCount(this SerializedGame game, EnemyModel model) =>
        game.Enemies.Count(enemy => model.IsEqualTo(enemy.Model));

    public static int GetInPlayCount(this SerializedGame game, EnemyTypes type) => game.Enemies.Count(enemy => enemy.Model?.Type == type);

    public static int GetInPlayCount(this SerializedGame game, EnemyThemeTraits traits) =>
        game.Enemies.Count(enemy => enemy.Model?.HasAll(traits) == true);

    public static int GetInPlayCount(this SerializedGame game, EnemyMechanicalTraits traits) =>
        game.Enemies.Count(enemy => enemy.Model?.HasAll(traits) == true);

    public static int GetReservedCount(this SerializedGame game, EnemyTypes type) =>
        game.EnemyReserveList.Count(reserved => reserved == type);

    /// <summary>The figures that are neither on the board nor kept for the story.</summary>
    public static int GetAvailableCount(this SerializedGame game, EnemyTypes type) =>
        UserCollectionManager.GetEnemyTypeLimits(type) - game.GetInPlayCount(type) - game.GetReservedCount(type);

    public static void Reserve(this SerializedGame game, EnemyTypes type, int count) =>
        game.EnemyReserveList.AddRange(Enumerable.Repeat(type, Math.Max(0, count)));

    /// <summary>Gives back as many of the reserved figures as there are.</summary>
    public static void Release(this SerializedGame game, EnemyTypes type, int count)
    {
        while (count-- > 0 && game.EnemyReserveList.Remove(type)) { }
    }

    /// <summary>Whether chance may bring one more of these into play.</summary>
    /// <param name="game">The campaign.</param>
    /// <param name="model">The enemy in question.</param>
    /// <param name="pending">How many of its type are about to come already.</param>
    public static bool CanSpawnAtRandom(this SerializedGame game, EnemyModel model, int pending) =>
        !game.EnemyRandSpawnBlockList.Contains(model.Type) && !game.EnemyModelRandSpawnBlockList.Contains(model.Id)
        && (!model.IsLimitiedSpawn || game.GetSpawnTracker(model).SpawnCount > 0)
        && game.GetAvailableCount(model.Type) > pending;

    /// <summary>A prescient hero knows the weak side of whoever comes.</summary>
    public static void RevealByTrinket(this SerializedGame game, SerializedEnemy enemy)
    {
        if (!game.GetEquippedTrinketOnActive(TrinketModel.TrinketAbilityType.PrescientCharm, out bool isUpgraded)) return;
        SerializedEnemy.SetBoolField(enemy, SerializedEnemy.BoolFields.IsExposed, true);
        if (isUpgraded) SerializedEnemy.SetBoolField(enemy, SerializedEnemy.BoolFields.IsEnfeebled, true);
    }

    /// <summary>Puts the enemies into the order in which they activate. Chance decides among equals.</summary>
    public static void SortEnemies(this SerializedGame game)
    {
        var sorted = new List<SerializedEnemy>(game.Enemies);
        OrvikTools.Randomize(sorted);
        sorted.Sort(game.comparerInitiative);
        game.SortedEnemyGUIDs.Clear();
        game.SortedEnemyGUIDs.AddRange(sorted.Select(enemy => enemy.GUID));
    }

    public static SerializedEnemySpawnTracker? EnemySpawnTrackerFromId(this SerializedGame game, string id) =>
        game.LimitedEnemySpawnList.Find(tracker => tracker.Id == id);

    /// <summary>How often a limited enemy can still appear in this quest.</summary>
    public static SerializedEnemySpawnTracker GetSpawnTracker(this SerializedGame game, EnemyModel model) =>
        game.EnemySpawnTrackerFromId(model.Id) ?? game.AddNewEnemySpawnTracker(model.Id, model.SpawnCountPerQuest);

    public static SerializedEnemySpawnTracker AddNewEnemySpawnTracker(this SerializedGame game, string id, int spawnCount)
    {
        var tracker = new SerializedEnemySpawnTracker(id, spawnCount);
        game.LimitedEnemySpawnList.Add(tracker);
        return tracker;
    }

    /// <summary>See <see cref="EnemyVulnerabilityFlags.VulnerabilityFlags"/>; 0 for an enemy that nobody has studied.</summary>
    public static byte GetEnemyVulnerabilityFlags(this SerializedGame game, string enemyId)
    {
        int index = FindVulnerabilityFlags(game, enemyId);
        return index < 0 ? (byte)0 : game.DiscoveredEnemyVulnerabilities[index].VulnerabilityFlags;
    }

    public static void SetEnemyVulnerabilityFlags(this SerializedGame game, string enemyId, byte flags)
    {
        int index = FindVulnerabilityFlags(game, enemyId);
        var entry = new EnemyVulnerabilityFlags(enemyId, flags);
        if (index < 0) game.DiscoveredEnemyVulnerabilities.Add(entry);
        else game.DiscoveredEnemyVulnerabilities[index] = entry;
    }

    /// <summary>The ids of those that no random spawn brings before the story allows it.</summary>
    public static IEnumerable<string> ListBlockedByDefault(IEnumerable<EnemyModel?> enemies) =>
        enemies.Where(enemy => enemy is { RandSpawnBlockedByDefault: true }).Select(enemy => enemy!.Id);

    private static int FindVulnerabilityFlags(SerializedGame game, string enemyId)
    {
        int hash = SavedHash.Of(enemyId);
        return game.DiscoveredEnemyVulnerabilities.FindIndex(entry => entry.EnemyIdHash == hash);
    }
}
