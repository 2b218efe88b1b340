/*
 * Keeps track of which weaknesses and resistances the players know, as bit flags saved per enemy
 * model. Bit i stands for entry i of the enemy's list, so the flags hold their meaning only while
 * the order of that list stays the same. DiscoverVulnerabilities adds what the attack's traits
 * matched, and RevealRandomEnemyWeakness adds one hidden weakness.
 */
namespace Orvik.Qelm;

// What players find out about the target of an attack.
public sealed partial class HeroAttackAlgorithm
{
    /// <summary>The players learn of every weakness and resistance that the attack has met.</summary>
    private void DiscoverVulnerabilities()
    {
        int known = GameData.Game.GetEnemyVulnerabilityFlags(_enemy.ModelId);
        int found = known;
        List<AppliedDamageTrait> entries = _enemy.GetAllWeaknessesAndResistances();
        for (int i = 0; i < entries.Count; i++)
        {
            if (!AllTraits.Contains(entries[i].TraitValue)) continue;
            if ((known & 1 << i) == 0) PostLater(AudioConstants.WEAKNESS_DISCOVERED, DiscoveryDelay);
            // With known at 1 and matches at entries 0 and 2, found becomes 5, and the sound is
            // posted for entry 2 alone.
            found |= 1 << i;
        }
        // Must be stored before the nail acts, since RevealRandomEnemyWeakness reads the flags
        // afresh and could otherwise pick a weakness just found.
        GameData.Game.SetEnemyVulnerabilityFlags(_enemy.ModelId, (byte)found);
        bool isShown = _player.HasTrinketEquipped(TrinketModel.TrinketAbilityType.RustedNail) && RevealRandomEnemyWeakness();
        if (found != known && !isShown) RefreshEnemyView();
    }

    /// <summary>False when the players know them all.</summary>
    private bool RevealRandomEnemyWeakness()
    {
        byte known = GameData.Game.GetEnemyVulnerabilityFlags(_enemy.ModelId);
        List<AppliedDamageTrait> entries = _enemy.GetAllWeaknessesAndResistances();
        List<int> hidden = Enumerable.Range(0, entries.Count)
            .Where(i => entries[i].TraitType == EnemyTraitType.Weakness && (known & 1 << i) == 0).ToList();
        if (hidden.Count == 0) return false;
        int revealed = OrvikTools.GetRandomElement(hidden);
        PostLater(AudioConstants.WEAKNESS_DISCOVERED, DiscoveryDelay);
        GameData.Game.SetEnemyVulnerabilityFlags(_enemy.ModelId, (byte)(known | 1 << revealed));
        RefreshEnemyView();
        return true;
    }

    private static void RefreshEnemyView()
    {
        if (EnemyView.IsInitialized) EnemyView.Instance.SyncTo(GameData.Game.Enemies);
    }
}
