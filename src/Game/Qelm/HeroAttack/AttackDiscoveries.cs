namespace Orvik.Qelm;

/// <summary>What the players find out about an enemy while they attack it.</summary>
internal static class AttackDiscoveries
{
    private const float SoundDelay = 0.5f;

    /// <summary>The players learn of every weakness and resistance that the attack has met, and which kinds of damage met none.</summary>
    public static void DiscoverVulnerabilities(AttackInProgress attack)
    {
        SerializedEnemy enemy = attack.Enemy;
        int known = GameData.Game.GetEnemyVulnerabilityFlags(enemy.ModelId);
        int found = known;
        List<AppliedDamageTrait> entries = enemy.GetAllWeaknessesAndResistances();
        for (int i = 0; i < entries.Count; i++)
        {
            if (!attack.AllTraits.Contains(entries[i].TraitValue)) continue;
            if ((known & 1 << i) == 0) PlaySound();
            found |= 1 << i;
        }
        GameData.Game.SetEnemyVulnerabilityFlags(enemy.ModelId, (byte)found);
        foreach (DamageTraits trait in attack.AllTraits)
            if (trait != DamageTraits.Unknown && !Meets(entries, trait))
                GameData.Game.RuledOutTraits.AddUniqueItem(new EnemyRuledOutTrait(enemy.ModelId, trait));
        attack.Data.HasTrinketRevealed =
            attack.Player.HasTrinketEquipped(TrinketModel.TrinketAbilityType.RustedNail) && RevealRandomEnemyWeakness(enemy);
        if (found != known && !attack.Data.HasTrinketRevealed) SerializedEnemy.RefreshAllViews();
    }

    /// <summary>
    /// What the players know to meet nothing. The enemy may have become weak to it since, or be played in another difficulty.
    /// </summary>
    public static List<DamageTraits> FindRuledOut(SerializedEnemy enemy)
    {
        List<AppliedDamageTrait> entries = enemy.GetAllWeaknessesAndResistances();
        return GameData.Game.RuledOutTraits.Where(tried => tried.EnemyId == enemy.ModelId && !Meets(entries, tried.Trait))
            .Select(tried => tried.Trait).ToList();
    }

    /// <summary>What an attack has added is plain to see.</summary>
    /// <param name="place">Among all weaknesses and resistances of the enemy.</param>
    public static bool IsKnown(SerializedEnemy enemy, AppliedDamageTrait trait, int place) =>
        enemy.TraitIsTemporary(trait.TraitValue, trait.TraitType)
        || (GameData.Game.GetEnemyVulnerabilityFlags(enemy.ModelId) & 1 << place) != 0;

    /// <summary>Which of the enemy's traits that the players know an attack with these kinds of damage meets.</summary>
    public static List<AppliedDamageTrait> FindMet(SerializedEnemy enemy, IReadOnlyCollection<DamageTraits> striking) =>
    [
        .. enemy.GetAllWeaknessesAndResistances()
            .Where((trait, place) => striking.Contains(trait.TraitValue) && IsKnown(enemy, trait, place))
    ];

    /// <summary>
    /// Whether a weapon that a hero carries does a kind of damage that nobody has tried on such an enemy, or a trinket finds weaknesses.
    /// </summary>
    public static bool CanTryMore(SerializedEnemy enemy)
    {
        List<SerializedPlayer> party = GameData.Game.ActivePlayers;
        if (FindHiddenWeaknesses(enemy).Count > 0
            && party.Exists(player => player.HasTrinketEquipped(TrinketModel.TrinketAbilityType.RustedNail))) return true;
        List<DamageTraits> ruledOut = FindRuledOut(enemy);
        return party.SelectMany(player => player.EquippedWeapons)
            .SelectMany(weapon => weapon.GetPart(WeaponPartSlots.A)?.Traits ?? [])
            .Any(kind => !ruledOut.Contains(kind) && FindMet(enemy, [kind]).Count == 0);
    }

    /// <summary>False when the players know them all.</summary>
    public static bool RevealRandomEnemyWeakness(SerializedEnemy enemy)
    {
        List<int> hidden = FindHiddenWeaknesses(enemy);
        if (hidden.Count == 0) return false;
        Reveal(enemy, OrvikTools.GetRandomElement(hidden));
        return true;
    }

    /// <summary>False when the players know it, or there is none to this kind of damage.</summary>
    public static bool RevealWeakness(SerializedEnemy enemy, DamageTraits trait)
    {
        List<AppliedDamageTrait> entries = enemy.GetAllWeaknessesAndResistances();
        List<int> hidden = FindHiddenWeaknesses(enemy).FindAll(place => entries[place].TraitValue == trait);
        foreach (int place in hidden) Reveal(enemy, place);
        return hidden.Count > 0;
    }

    /// <summary>The places, among all weaknesses and resistances, of the weaknesses that the players don't know yet.</summary>
    public static List<int> FindHiddenWeaknesses(SerializedEnemy enemy)
    {
        List<AppliedDamageTrait> entries = enemy.GetAllWeaknessesAndResistances();
        return Enumerable.Range(0, entries.Count)
            .Where(i => entries[i].TraitType == EnemyTraitType.Weakness && !IsKnown(enemy, entries[i], i)).ToList();
    }

    private static bool Meets(List<AppliedDamageTrait> entries, DamageTraits trait) => entries.Exists(entry => entry.TraitValue == trait);

    private static void Reveal(SerializedEnemy enemy, int place)
    {
        byte known = GameData.Game.GetEnemyVulnerabilityFlags(enemy.ModelId);
        PlaySound();
        GameData.Game.SetEnemyVulnerabilityFlags(enemy.ModelId, (byte)(known | 1 << place));
        SerializedEnemy.RefreshAllViews();
    }

    private static void PlaySound() => AttackSounds.PostLater(AudioConstants.WEAKNESS_DISCOVERED, SoundDelay);
}
