namespace Orvik.Qelm;

// What the rules ask of an enemy.
public sealed partial class EnemyModel
{
    private int _minTier = int.MaxValue;
    private int _maxTier = int.MinValue;

    /// <summary>The largest number there is for an enemy without tiers.</summary>
    public int MinTier
    {
        get
        {
            if (_minTier == int.MaxValue && Tiers.Length > 0) _minTier = Tiers.Min(tier => tier.Tier);
            return _minTier;
        }
    }

    /// <summary>The smallest number there is for an enemy without tiers.</summary>
    public int MaxTier
    {
        get
        {
            if (_maxTier == int.MinValue && Tiers.Length > 0) _maxTier = Tiers.Max(tier => tier.Tier);
            return _maxTier;
        }
    }

    /// <summary>No card moves such an enemy from where it was put down.</summary>
    public bool NeverMoves => !Array.Exists(Activations, card => card.Speed > 0);

    public EnemyTier? GetEnemyTierInfo(int tier) => Array.Find(Tiers, info => info.Tier == tier);

    public int GetBaseAttackByTeir(int targetTeir) => GetEnemyTierInfo(targetTeir)?.BaseAttack ?? -1;

    /// <summary>The highest tier that the spawn points buy; -1 when they buy none.</summary>
    public int GetHighestTier(int availablePts, int maxTier)
    {
        int best = -1;
        foreach (EnemyTier info in Tiers)
            if (info.Tier <= maxTier && info.Tier > best && EnemyTierCostModel.Instance!.GetTierCost(info.Tier) <= availablePts)
                best = info.Tier;
        return best;
    }

    /// <summary>The largest are part of their quest's board, which shows them for as long as they stand.</summary>
    public bool IsShownByBoard => Size == EnemySize.ThreeByTwo;

    /// <summary>How many figures one enemy takes from the box.</summary>
    public int GetNumberOfPlasticIDsUsed() => Size is EnemySize.TwoByTwo or EnemySize.ThreeByTwo ? 2 : 1;

    public static int GetNumberOfPlasticIdsUsedByType(EnemyTypes type) => type == EnemyTypes.Centurion ? 2 : 1;

    public bool HasAny(EnemyMechanicalTraits traits) => (MechanicalTraits & traits) != 0;

    public bool HasAny(EnemyThemeTraits traits) => (ThemeTraits & traits) != 0;

    public bool HasAll(EnemyMechanicalTraits traits) => (MechanicalTraits & traits) == traits;

    public bool HasAll(EnemyThemeTraits traits) => (ThemeTraits & traits) == traits;

    public bool MeetsTraitCriteria(EnemyMechanicalTraits traits, TraitCompareOperation traitsCompareOp) =>
        Compare(HasAny(traits), HasAll(traits), traitsCompareOp);

    public bool MeetsTraitCriteria(EnemyThemeTraits traits, TraitCompareOperation traitsCompareOp) =>
        Compare(HasAny(traits), HasAll(traits), traitsCompareOp);

    /// <summary>Posts the sound of the enemy's type; villains have a voice of their own.</summary>
    public void PlayDefaultOrVillainSound(VillainSoundEffects villainSFX)
    {
        SoundEvent own = villainSFX switch
        {
            VillainSoundEffects.Spawn => SpawnSound,
            VillainSoundEffects.Attack => AttackSound,
            VillainSoundEffects.Defend => DefendSound,
            VillainSoundEffects.Defeat => DefeatSound,
            _ => default
        };
        string name = IsVillain && own.IsSet ? own.Name : $"{AudioConstants.ENEMY_SOUND}_{Type}";
        AudioController.Post(name);
    }

    private static bool Compare(bool hasAny, bool hasAll, TraitCompareOperation operation) => operation switch
    {
        TraitCompareOperation.HasAny => hasAny,
        TraitCompareOperation.HasAll => hasAll,
        TraitCompareOperation.HasNone => !hasAny,
        _ => true
    };
}
