/*
 * Lists what made up an attack's damage, using figures already worked out in HeroAttackData.
 * SyncTo resets the drawer, then adds the gains before the deductions, so the order of its calls
 * is the order of the lines. Gains that depend on hits go through AddHits, which is skipped when
 * nothing hit.
 */
namespace Orvik.Qelm;

/// <summary>Breaks the damage of an attack down line by line, over the shorter sum. Its arrow stays where it is.</summary>
public sealed class UIAttackSummaryDrawer() : UISummaryDrawer(300, 300)
{
    public void SyncTo(SerializedPlayer attacker, HeroAttackData attack)
    {
        Reset();
        string trinket = Localize(attacker.EquippedTrinket);
        if (attack.HitCount > 0) AddHits(attacker, attack, trinket);
        if (attack.TrinketExtraDamageOnTotal > 0) AddDamageDetail($"{Plus(attack.TrinketExtraDamageOnTotal)} ({trinket})");
        if (attack.StormBoundPendantDamage > 0)
            AddDamageDetail($"{Plus(attack.StormBoundPendantDamage)} ({OrvikLocalization.Get("TRINKET9_ID")})");
        if (attack.TotalDefenseFromResistance > 0)
            AddDamageDetail($"{Minus(attack.TotalDefenseFromResistance)} {OrvikLocalization.Get("UI_RESISTANCE")} {From(attack.HitCount)}");
        // Has no check for 0, unlike the lines above, so even an attack without hits or bonuses
        // gets this line.
        AddDamageDetail($"{Minus(attack.TotalDefense)} {OrvikLocalization.Get("UI_BLOCKED")}");
    }

    private void AddHits(SerializedPlayer attacker, HeroAttackData attack, string trinket)
    {
        int hits = attack.HitCount;
        if (attack.HitDamage > 0) AddDamageDetail($"{OrvikLocalization.Format("UI_DAMAGE_FORMATTED", attack.HitDamage)} {From(hits)}");
        // Only this bonus is stored per hit: 2 extra damage over 3 hits is listed as 6. The ones
        // below are passed on unmultiplied.
        AddBonus(attack.TrinketExtraDamagePerHit * hits, $"{trinket} {From(hits)}");
        AddBonus(attack.TotalDamageFromWeakness, $"{OrvikLocalization.Get("UI_WEAKNESS")} {From(hits)}");
        AddBonus(attack.TotalDamageFromEffects, $"{OrvikLocalization.Get("UI_EXPOSED")} {From(hits)}");
        AddBonus(attack.DamageFromWeaponAbilityPartB, Localize(attacker.EquippedWeapon?.PartB));
        AddBonus(attack.DamageFromWeaponAbilityPartC, Localize(attacker.EquippedWeapon?.PartC));
    }

    private void AddBonus(int damage, string source)
    {
        if (damage > 0) AddDamageDetail($"{Plus(damage)} {source}");
    }

    /// <summary>
    /// A count of 0 takes the plural term too.
    /// </summary>
    private static string From(int hits) => OrvikLocalization.Format(hits == 1 ? "UI_FROM_ONE_HIT" : "UI_FROM_HITS", hits);

    private static string Localize(ItemModel? item) => OrvikLocalization.Get(item?.GetNameKey() ?? "");
}
