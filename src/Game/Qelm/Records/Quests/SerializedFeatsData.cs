namespace Orvik.Qelm;

/// <summary>Who used and attacked what, as the conditions of feats ask for it.</summary>
public sealed partial class SerializedFeatsData
{
    public List<string> HeroesInteractedThisRound = [];
    public List<string> InteractablesInteracted = [];
    public List<string> WeaponsUsedThisRound = [];

    /// <summary>One entry for each hero who attacked.</summary>
    public List<SerializedHeroAttackedEnemies> EnemiesAttackedThisRound = [];

    /// <summary>One entry for each enemy that was attacked in the quest.</summary>
    public List<SerializedEnemyAttackedByHeroes> EnemiesAttacked = [];
}
