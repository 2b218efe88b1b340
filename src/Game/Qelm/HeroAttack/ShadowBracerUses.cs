using static Orvik.Qelm.TrinketModel.TrinketAbilityType;

namespace Orvik.Qelm;

/// <summary>
/// Shadow bracers help a few times in each encounter. The count stands in the saved game, so that an attack that is
/// taken back costs nothing.
/// </summary>
internal static class ShadowBracerUses
{
    private const int NoEncounter = -1;

    private static SerializedHeroAttackAlgorithm Uses => GameData.Game.HeroAttackAlgorithm;

    public static void Reset() => Uses.SetShadowBracerData(NoEncounter, 0);

    public static bool AreActive(SerializedPlayer player) =>
        player.EquippedTrinket is { AbilityType: ShadowBracers } bracers && Uses.shadowBracerUseCount < MostUses(bracers);

    /// <summary>Gives the damage that they add, 0 when they are spent.</summary>
    public static int Use(TrinketModel bracers, AttackInProgress attack)
    {
        int encounter = GameController.Instance.EncounterIndex;
        if (encounter > Uses.shadowBracerIndex) Uses.SetShadowBracerData(encounter, 0);
        if (Uses.shadowBracerUseCount >= MostUses(bracers)) return 0;
        Uses.shadowBracerUseCount++;
        if (!bracers.IsUpgrade) return GameConstants.SHADOW_BRACER_DMG;
        attack.Inflict(SerializedEnemy.BoolFields.IsDazed);
        return GameConstants.SHADOW_BRACER_DMG_UPGRADED;
    }

    private static int MostUses(TrinketModel bracers) => bracers.IsUpgrade
        ? GameConstants.SHADOW_BRACER_MAX_TRIGGER_COUNT_UPGRADED
        : GameConstants.SHADOW_BRACER_MAX_TRIGGER_COUNT;
}
