/*
 * Maps an enemy's type, conditions and traits to text: folder names, asset paths, table keys and
 * readable trait lists. The methods keep no state and mostly are plain switches, whose fallback is
 * an empty string for a type and null for a condition. The asset path is built on
 * GetEnemyTypeName, so a change of spelling there changes where delayed texts are looked for.
 */
namespace Orvik.Qelm;

// The names that follow from an enemy's type and conditions. The keys are those of the text tables, odd ones included.
public sealed partial class EnemyModel
{
    /// <summary>The type as its folder is called.</summary>
    public static string GetEnemyTypeName(EnemyTypes enemyType) =>
        enemyType == EnemyTypes.Thornmaiden ? "Thorn Maiden" : enemyType.ToString();

    /// <summary>
    /// A Thornmaiden card named Lash gives "qelm/enemies/Thorn Maiden/Activations/Lash Delayed
    /// Text.asset".
    /// </summary>
    public string GetDelayedTextDialogueTreeAssetPath(EnemyActivationModel activation) =>
        $"qelm/enemies/{GetEnemyTypeName(Type)}/Activations/{activation.Name} Delayed Text.asset";

    /// <summary>
    /// The keys can't be built from the enum names: Legionnaire uses VIPER, and only some have a
    /// number.
    /// </summary>
    public string GetBasicNameKeyFromType() => Type switch
    {
        EnemyTypes.Berserker => "ENEMY_BERSERKER_SING",
        EnemyTypes.Bandit => "ENEMY_BANDIT_1_SING",
        EnemyTypes.Zealot => "ENEMY_ZEALOT_1_SING",
        EnemyTypes.Golem => "ENEMY_GOLEM_1_SING",
        EnemyTypes.Fae => "ENEMY_FAE_SING",
        EnemyTypes.Wolf => "ENEMY_WOLF_1_SING",
        EnemyTypes.Specter => "ENEMY_SPECTER_1_SING",
        EnemyTypes.Wight => "ENEMY_WIGHT_1_SING",
        EnemyTypes.Harbinger => "ENEMY_HARBINGER_1_SING",
        EnemyTypes.Centurion => "ENEMY_CENTURIAN_SING",
        EnemyTypes.Thornmaiden => "ENEMY_THORN_MAIDEN_1_SING",
        EnemyTypes.Gravecrier => "ENEMY_GRAVECRIER_1_SING",
        EnemyTypes.Dragon => "ENEMY_DRAGON_1_SING",
        EnemyTypes.Salamander => "ENEMY_SALAMANDER_1_SING",
        EnemyTypes.Vampire => "ENEMY_VAMPIRE_1_SING",
        EnemyTypes.Reanimate => "ENEMY_REANIMATE_1_SING",
        EnemyTypes.Legionnaire => "ENEMY_VIPER_1_SING",
        EnemyTypes.Mercenary => "ENEMY_MERCENARY_SING",
        _ => ""
    };

    /// <summary>The name of a single condition; none for several at once.</summary>
    public static string? GetConditionKey(EnemyConditions condition) => condition switch
    {
        EnemyConditions.Dazed => "UI_CONDITION_DAZED",
        EnemyConditions.Enfeebled => "UI_CONDITION_ENFEEBLED",
        EnemyConditions.Afflicted => "UI_CONDITION_AFFLICTED",
        EnemyConditions.Slowed => "UI_CONDITION_SLOWED",
        EnemyConditions.Exposed => "UI_CONDITION_EXPOSED",
        EnemyConditions.Doomed => "UI_CONDITION_DOOMED",
        EnemyConditions.Confused => "UI_CONDITION_CONFUSED",
        _ => null
    };

    public static string GetTraitsString(EnemyMechanicalTraits traits) => Describe((int)traits, traits);

    public static string GetTraitsString(EnemyThemeTraits traits) => Describe((int)traits, traits);

    /// <summary>
    /// Minus one has all bits set and zero has none; neither matches named flags, so ToString would
    /// give bare numbers. Mechanical traits of 3 give "Melee, Ranged".
    /// </summary>
    private static string Describe(int bits, Enum traits) => bits switch
    {
        -1 => "Everything",
        0 => "Nothing",
        _ => traits.ToString()
    };
}
