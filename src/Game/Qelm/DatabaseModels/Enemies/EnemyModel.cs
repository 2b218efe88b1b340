namespace Orvik.Qelm;

/// <summary>A kind of enemy: its strength in each tier, its habits, its figure and its voice.</summary>
public sealed partial class EnemyModel : ModelBase
{
    public string KeyNameSingular = "";
    public string KeyNamePlural = "";
    public string KeyNameDescription = "";
    [LocalizedPreview] public string DefensiveKey = "";
    public bool ShowDefenseAfterAttack;
    public EnemyTier[] Tiers = [];
    public bool IsNamed;

    /// <summary>The figure has no coloured base.</summary>
    public bool NoPlasticID;

    public bool IsBossTexture;

    /// <summary>For authors, like the next one.</summary>
    public bool IsBossTabOverride;

    public string BossTabOverride = "";
    public bool IsRandomEligible = true;

    /// <summary>Random spawns of a new campaign leave the enemy out until the story allows it.</summary>
    public bool RandSpawnBlockedByDefault;

    /// <summary>For authors; no rule reads it.</summary>
    public bool IsRandomSpecial;

    public bool IsLimitiedSpawn;

    /// <summary>Counts only together with <see cref="IsLimitiedSpawn"/>.</summary>
    public int SpawnCountPerQuest = 1;

    public EnemyTypes Type;
    public EnemySize Size;
    public EnemyMechanicalTraits MechanicalTraits;
    public EnemyThemeTraits ThemeTraits;
    public int StrengthsValue;
    public AppliedDamageTrait[] WeaknessesAndResistances = [];
    public EnemyConditions ImmuneTo;

    /// <summary>Each is the first card of a chain; the enemy draws one of them at random.</summary>
    public EnemyActivationModel[] Activations = [];

    /// <summary>Cards that only the story plays.</summary>
    public EnemyActivationModel[] ManualActivations = [];

    public bool IsVillain;
    public SoundEvent SpawnSound;
    public SoundEvent AttackSound;
    public SoundEvent DefendSound;
    public SoundEvent DefeatSound;
    public LootModel[] DefaultLoot = [];
    public string DataAssetBundleName = "";
    public string TextureTabAssetPath = "";
    public string TextureTabBossAssetPath = "";
    public string AnimatedPrefabAssetPath = "";
    public string AnimatedBossPrefabAssetPath = "";
    public string PlasticPrefabAssetPath = "";
    public string PreviewPrefabAssetPath = "";
    public string MaterialAssetPath = "";
    public string LogicAssetPath = "";
}
