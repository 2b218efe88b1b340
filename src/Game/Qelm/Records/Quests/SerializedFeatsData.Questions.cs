/*
 * Records hero attacks and answers questions about them from two lists. EnemiesAttackedThisRound
 * holds one entry per hero with each attack in order and is emptied every round, while
 * EnemiesAttacked holds one entry per enemy with its attackers and lasts until the quest ends.
 * AddEnemyAttackedByHero feeds both, and the questions go through AttacksOf, AttackersOf and
 * TargetsOf, which turn a missing entry into null or an empty sequence.
 */
namespace Orvik.Qelm;

// What the conditions of feats ask. "This round" and "ever in this quest" are kept apart.
public sealed partial class SerializedFeatsData
{
    public void AddEnemyAttackedByHero(string heroId, string weaponId, string enemyGUID)
    {
        // Repeated attacks are kept here, since the counts per weapon need them.
        if (AttacksOf(heroId) is { } attacks)
        {
            // Both lists must grow together: TargetsOf pairs them by position, and a lone entry
            // would shift or drop pairs.
            attacks.EnemiesAttackedGUID.Add(enemyGUID);
            attacks.WeaponUsedIds.Add(weaponId);
        }
        else EnemiesAttackedThisRound.Add(new SerializedHeroAttackedEnemies(heroId, weaponId, enemyGUID));

        // Here a hero is listed once however often he attacks, which
        // WasEnemyAttackedByThisHeroOnly relies on.
        if (AttackersOf(enemyGUID) is { } attackers) attackers.AddUniqueItem(heroId);
        else EnemiesAttacked.Add(new SerializedEnemyAttackedByHeroes(enemyGUID, heroId));
    }

    /// <summary>
    /// Leaves InteractablesInteracted and EnemiesAttacked alone, as they cover the whole quest.
    /// </summary>
    public void EndOfRoundClear()
    {
        HeroesInteractedThisRound.Clear();
        EnemiesAttackedThisRound.Clear();
        WeaponsUsedThisRound.Clear();
    }

    public void EndOfQuestReset()
    {
        EndOfRoundClear();
        InteractablesInteracted.Clear();
        EnemiesAttacked.Clear();
    }

    public bool WasEnemyAttackedThisRound(string enemyGUID) =>
        EnemiesAttackedThisRound.Exists(attacks => attacks.EnemiesAttackedGUID.Contains(enemyGUID));

    public bool WasEnemyAttacked(string enemyGUID) => AttackersOf(enemyGUID) != null;

    public bool WasEnemyAttackedByHero(string heroId, string enemyGUID) => AttackersOf(enemyGUID)?.Contains(heroId) == true;

    public bool WasEnemyAttackedByHeroThisRound(string heroId, string enemyGUID) =>
        TargetsOf(heroId).Any(attack => attack.Enemy == enemyGUID);

    public bool WasAnotherEnemyAttackedByHeroThisRound(string heroId, string enemyGUID) =>
        TargetsOf(heroId).Any(attack => attack.Enemy != enemyGUID);

    public bool WasEnemyAttackedByHeroWithWeaponThisRound(string heroId, string weaponId, string enemyGUID) =>
        GetAmountOfTimeEnemyAttackedWithWeapon(heroId, weaponId, enemyGUID) > 0;

    public bool WasAnotherEnemyAttackedByHeroWithWeaponThisRound(string heroId, string weaponId, string enemyGUID) =>
        TargetsOf(heroId).Any(attack => attack.Weapon == weaponId && attack.Enemy != enemyGUID);

    public bool DidHeroAttackedAnyEnemyThisRound(string heroId) => AttacksOf(heroId) != null;

    /// <summary>
    /// The pattern matches a list of exactly one hero, so an enemy that nobody attacked gives
    /// false.
    /// </summary>
    public bool WasEnemyAttackedByThisHeroOnly(string heroId, string enemyGUID) =>
        AttackersOf(enemyGUID) is [var only] && only == heroId;

    /// <summary>
    /// False as soon as the hero himself has attacked; otherwise each other active hero must have
    /// an entry.
    /// </summary>
    public bool AllHeroesButThisHeroAttackedThisRound(string heroId) =>
        !DidHeroAttackedAnyEnemyThisRound(heroId)
        && Party.TrueForAll(player => player.HeroId == heroId || DidHeroAttackedAnyEnemyThisRound(player.HeroId));

    /// <summary>
    /// An empty party gives true, as TrueForAll does on an empty list.
    /// </summary>
    public bool AllHeroesAttackedThisRound() => Party.TrueForAll(player => DidHeroAttackedAnyEnemyThisRound(player.HeroId));

    public int GetAmountOfTimeEnemyAttackedWithWeapon(string heroId, string weaponId, string enemyGUID) =>
        TargetsOf(heroId).Count(attack => attack == (weaponId, enemyGUID));

    /// <summary>
    /// The weapon is the same in all remaining pairs, so distinct pairs are distinct enemies:
    /// attacks on A, A and B give 2, where the count for A alone gives 2 and for B 1.
    /// </summary>
    public int GetAmountOfDifferentEnemyAttackedWithWeapon(string heroId, string weaponId) =>
        TargetsOf(heroId).Where(attack => attack.Weapon == weaponId).Distinct().Count();

    private static List<SerializedPlayer> Party => GameData.Game.ActivePlayers;

    private SerializedHeroAttackedEnemies? AttacksOf(string heroId) => EnemiesAttackedThisRound.Find(attacks => attacks.HeroId == heroId);

    private List<string>? AttackersOf(string enemyGUID) => EnemiesAttacked.Find(attacked => attacked.EnemyGUID == enemyGUID)?.HeroIds;

    /// <summary>The hero's attacks of this round, in order.</summary>
    private IEnumerable<(string Weapon, string Enemy)> TargetsOf(string heroId) =>
        AttacksOf(heroId) is { } attacks ? attacks.WeaponUsedIds.Zip(attacks.EnemiesAttackedGUID) : [];
}
