/// <summary>The numbers of the combat and shop rules; shares of a whole are written as fractions.</summary>
public static class GameConstants
{
    public const int MIN_NUMBER_HEROES = 2;
    public const int MAX_NUMBER_HEROES = 4;
    public const int DEFAULT_LOOT_REMAINING = 10;
    public const int ESSENCE_AMOUNT_IN_SHOP = 4;

    // Enemies
    public const float DEFAULT_EXPOSE_MODIFIER = 0.2f;
    public const int DEFAULT_WEAKNESS_MODIFIER = 1;
    /// <summary>
    /// The sign belongs to the value: added to 1 it leaves 0.8, so 10 damage become 8. Subtracting
    /// it would raise the damage instead.
    /// </summary>
    public const float DEFAULT_ENFEEBLE_DMG_REDUCTION = -0.2f;
    public const int ENEMY_DEFENSE_MIN = 0;
    public const int ENEMY_HEALTH_MIN = 0;
    public const int MAX_ENEMY_SPAWN_COUNT = 5;
    /// <summary>
    /// Written without a sign, unlike the enfeeble modifier, so it has to be subtracted: 50 health
    /// less a tenth are 45.
    /// </summary>
    public const float DEFAULT_ENEMY_HEALTH_REDUCTION = 0.1f;
    public const int WARFARE_DEFENSE_MULTIPLIER = 2;

    // Weapon parts
    public const float DEFAULT_MIN_WEAPONPART_PROC_RATE = 0;
    public const float DEFAULT_MAX_WEAPONPART_PROC_RATE = 1;
    public const int DEFAULT_WP_DMG_INCREASE = 1;
    public const int DEFAULT_WP_DMG_INCREASE_UPGRADED = 2;
    public const int DEFAULT_EXTRA_HIT = 1;
    public const int DEFAULT_DMG_MULTIPLIER = 2;
    public const int DEFAULT_DMG_MULTIPLIER_UPGRADED = 3;
    public const int DEFAULT_DEFENSE_DISABLE_COUNT = 1;
    /// <summary>
    /// A step on the scale from 0 to 1 that the two proc rates above span. A rate of 0.98 raised by
    /// it comes to 1.03, which is past the maximum.
    /// </summary>
    public const float MANA_WEAVE_PROC_INCREASE = 0.05f;
    public const int SERRATED_DAMAGE_INCREASE_UPGRADED = 1;
    public const int BLOODLINE_DAMAGE_INCREASE_MINOR_INJURY = 2;
    public const int BLOODLINE_DAMAGE_INCREASE_MAJOR_INJURY = 3;
    public const int THREE_CURSES_CONDITION_COUNT = 3;
    public const int UNSEEN_STRIKE_THREAT = 0;
    public const int MAXIMUM_IMPACT_DMG_INCREASE = 2;
    public const int MAXIMUM_IMPACT_DMG_INCREASE_UPGRADED = 3;
    public const int FIRM_GRIP_MAX_DMG_INCREASE = 3;
    public const int FIRM_GRIP_MAX_DMG_INCREASE_UPGRADED = 4;
    /// <summary>
    /// Half of an odd round isn't whole: round 3 gives 1.5. Code that needs a whole number has to
    /// round it.
    /// </summary>
    public const float WEAPON_ABILITY_B_WARHAMMER_5_ROUND_MULTIPLIER = 0.5f;
    public const int WEAPON_ABILITY_C_BOW_5_DEFENSE_REDUCTION = 2;
    public const int WEAPON_ABILITY_C_BOW_5_DEFENSE_REDUCTION_UPGRADED = 4;
    /// <summary>
    /// A fraction, in spite of its name: a quarter of 40 health is 10. Set against a percentage
    /// such as 25 it would be a hundred times too small.
    /// </summary>
    public const float SUNBURST_ENEMY_HEALTH_PERCENTAGE = 0.25f;
    public const int WEAPON_ABILITY_C_STAFF_4_HIT_INCREASE = 2;
    public const int WEAPON_ABILITY_C_GAUNTLET_4_DMG_INCREASE = 3;
    public const int WEAPON_ABILITY_C_GAUNTLET_4_DMG_INCREASE_UPGRADED = 4;

    // Trinkets
    public const float HEART_THORN_ROOT_ENFEEBLE_MODIFIER = -0.1f;
    public const int SHADOW_BRACER_MAX_TRIGGER_COUNT = 3;
    public const int SHADOW_BRACER_MAX_TRIGGER_COUNT_UPGRADED = 4;
    public const int SHADOW_BRACER_DMG = 7;
    public const int SHADOW_BRACER_DMG_UPGRADED = 10;
    public const int BLOODTHIRSTY_BRACER_DAMAGE = 3;
    public const int BLOODTHIRSTY_BRACER_DAMAGE_UPGRADED = 5;
    public const int STORMBOUND_PENDANT_MIN_DMG = 1;
    public const int STORMBOUND_PENDANT_MAX_DMG = 8;
    public const int STORMBOUND_PENDANT_MAX_DMG_UPGRADED = 10;

    /// <summary>
    /// Being a float, it keeps the fraction in a division: 25 / 100f is 0.25, where two whole
    /// numbers would give 0.
    /// </summary>
    public const float HUNDRED_PERCENT_FLOAT_VALUE = 100;
}
