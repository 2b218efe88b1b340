namespace Orvik.Qelm;

/// <summary>The heroes who have attacked an enemy, in the order of their first attack.</summary>
public sealed class SerializedEnemyAttackedByHeroes
{
    public string EnemyGUID = "";
    public List<string> HeroIds = [];

    private SerializedEnemyAttackedByHeroes() { }

    public SerializedEnemyAttackedByHeroes(string enemyGUID, string heroId)
    {
        EnemyGUID = enemyGUID;
        HeroIds.Add(heroId);
    }

    public void Clear()
    {
        EnemyGUID = "";
        HeroIds.Clear();
    }
}
