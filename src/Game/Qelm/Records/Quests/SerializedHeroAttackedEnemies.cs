namespace Orvik.Qelm;

/// <summary>The attacks of one hero in this round.</summary>
public sealed class SerializedHeroAttackedEnemies
{
    public string HeroId = "";

    /// <summary>The weapon of each attack, with its target at the same place of the next list.</summary>
    public List<string> WeaponUsedIds = [];

    public List<string> EnemiesAttackedGUID = [];

    private SerializedHeroAttackedEnemies() { }

    public SerializedHeroAttackedEnemies(string heroId, string weaponId, string enemyGUID)
    {
        HeroId = heroId;
        WeaponUsedIds.Add(weaponId);
        EnemiesAttackedGUID.Add(enemyGUID);
    }

    public void Clear()
    {
        HeroId = "";
        WeaponUsedIds.Clear();
        EnemiesAttackedGUID.Clear();
    }
}
