namespace Orvik.Qelm;

/// <summary>
/// How the damage of an attack comes about, in lines that add up: before the blow as far as players know, after it in full.
/// </summary>
public sealed class UIAttackSum : Component
{
    public UISumLine Hits = null!;
    public UISumLine Traits = null!;

    /// <summary>Abilities, trinkets and conditions together; the drawer tells them apart.</summary>
    public UISumLine Extras = null!;

    public UISumLine Defence = null!;

    /// <summary>
    /// Shows what the weapon, the known traits and the enemy's conditions will do, and returns it. Abilities and defence are
    /// decided by the blow.
    /// </summary>
    public int ShowForecast(int hits, int eachHit, IReadOnlyCollection<DamageTraits> striking, SerializedEnemy enemy, bool isExposed)
    {
        List<AppliedDamageTrait> met = AttackDiscoveries.FindMet(enemy, striking);
        int change = met.Sum(known => striking.Count(trait => trait == known.TraitValue)
            * (known.TraitType == EnemyTraitType.Weakness ? GameConstants.DEFAULT_WEAKNESS_MODIFIER : -1));
        change = Math.Max(change, -eachHit);
        ShowHits(hits, eachHit, hits * eachHit);
        int damage = hits * (eachHit + change);
        int exposed = isExposed ? HeroAttackAlgorithm.GetDamageFromExposure(damage) : 0;
        // A kind of damage that the blow draws may still meet one.
        bool isSure = AttackDiscoveries.FindHiddenWeaknesses(enemy).Count == 0 && !striking.Contains(DamageTraits.Unknown);
        List<string> reasons = [];
        if (met.Count > 0 || !isExposed) reasons.Add(Describe(met, isSure ? "UI_SUM_MEETS_NO_WEAKNESS" : "UI_SUM_NO_KNOWN_WEAKNESS"));
        if (isExposed) reasons.Add(OrvikLocalization.Get("UI_EXPOSED"));
        Traits.Show(string.Join("; ", reasons), Signed(hits * change + exposed));
        Extras.Object.IsSwitchedOn = false;
        int defence = enemy.PresentDefense;
        Defence.Show(OrvikLocalization.Format(defence > 0 ? "UI_SUM_DEFENCE_AHEAD" : "UI_SUM_NO_DEFENCE", defence),
            defence > 0 ? "?" : Signed(0));
        return damage + exposed;
    }

    public void ShowResult(HeroAttackData attack, IReadOnlyCollection<DamageTraits> striking, SerializedEnemy enemy)
    {
        int blocked = attack.TotalDamage - attack.NetDamage;
        // Resistance has come off each hit already, and takes no hit below nothing.
        int resisted = Math.Min(attack.HitDamage + attack.TotalDamageFromWeakness, attack.TotalDefenseFromResistance);
        int extras = attack.TotalDamage - attack.HitDamage - attack.TotalDamageFromWeakness + resisted;
        ShowHits(attack.HitCount, attack.HitDamage / Math.Max(1, attack.HitCount), attack.HitDamage);
        string met = Describe(AttackDiscoveries.FindMet(enemy, striking), "UI_SUM_NO_WEAKNESS");
        Traits.Show(met, Signed(attack.TotalDamageFromWeakness - resisted));
        Extras.Object.IsSwitchedOn = extras != 0;
        Extras.Show(OrvikLocalization.Get("UI_SUM_EXTRAS"), Signed(extras));
        string defence = blocked > 0 ? "UI_SUM_STOPPED" : enemy.PresentDefense > 0 ? "UI_SUM_NOT_STOPPED" : "UI_SUM_NO_DEFENCE";
        Defence.Show(OrvikLocalization.Get(defence), Signed(-blocked));
    }

    private void ShowHits(int hits, int eachHit, int damage) => Hits.Show(
        OrvikLocalization.Format(hits switch { 0 => "UI_SUM_NO_HIT", 1 => "UI_SUM_ONE_HIT", _ => "UI_SUM_HITS" }, hits, eachHit),
        OrvikTools.GetNumeralString(damage));

    private static string Describe(List<AppliedDamageTrait> met, string keyForNone) => met.Count == 0
        ? OrvikLocalization.Get(keyForNone)
        : string.Join(". ", met.GroupBy(trait => trait.TraitType).Select(kind => OrvikLocalization.Format(
            kind.Key == EnemyTraitType.Weakness ? "UI_SUM_WEAK_TO" : "UI_SUM_RESISTS",
            string.Join(", ", kind.Select(trait => UIDamageTypeIcon.NameOf(trait.TraitValue))))));

    public static string Signed(int amount) => amount.ToString("+0;−0;0", CultureInfo.InvariantCulture);
}
