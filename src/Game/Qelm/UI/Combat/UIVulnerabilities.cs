namespace Orvik.Qelm;

/// <summary>What an enemy is weak to and what it resists, as far as the players have found out.</summary>
public sealed class UIVulnerabilities : Component
{
    private const float WidestIcon = 128, Gap = 6;

    public PrefabPool IconWeaksAndResistsPool = null!;
    public UIScrollerWithMaskEdges IconWeaksAndResistsScroller = null!;
    public SceneObject WeaknessAndResistanceText = null!;
    public SceneObject WeaknessOnlyText = null!;

    /// <summary>Which kinds of damage need not be tried again.</summary>
    public Label TextRuledOut = null!;

    /// <summary>From so many icons on the row scrolls.</summary>
    public int MostInRow = UIConstants.ICON_MAXIMUM_GROUP_SIZE_MAIN_DIALOG;

    private readonly List<UIDamageTypeIcon> _iconWeaksAndResists = [];

    /// <param name="enemy">Whose traits are shown.</param>
    /// <param name="strikingTraits">With what it is hit: what meets it glows, each in its own place.</param>
    public void SyncTo(SerializedEnemy enemy, IReadOnlyCollection<DamageTraits> strikingTraits)
    {
        Clear();
        List<AppliedDamageTrait> traits = enemy.GetAllWeaknessesAndResistances();
        for (int i = 0; i < traits.Count; i++)
        {
            if (IconWeaksAndResistsPool.Spawn<UIDamageTypeIcon>(active: true) is not { } icon) break;
            _iconWeaksAndResists.Add(icon);
            icon.Object.MoveToLast();
            Show(icon, enemy, traits[i], i);
            if (AttackDiscoveries.IsKnown(enemy, traits[i], i) && strikingTraits.Contains(traits[i].TraitValue)) icon.SetAsActivated();
        }
        foreach (UIDamageTypeIcon icon in _iconWeaksAndResists) Fit(icon, IconWeaksAndResistsScroller, Math.Min(traits.Count, MostInRow));
        bool resists = traits.Exists(trait => trait.TraitType == EnemyTraitType.Resistance);
        WeaknessAndResistanceText.IsSwitchedOn = resists;
        WeaknessOnlyText.IsSwitchedOn = !resists;
        IconWeaksAndResistsScroller.SyncTo(traits.Count > MostInRow, updateContentTransform: false);
        TextRuledOut.Text = DescribeRuledOut(enemy, traits);
    }

    /// <summary>The more there are, the closer they stand, so that all of a row can be seen at once.</summary>
    public static void Fit(UIDamageTypeIcon icon, UIScrollerWithMaskEdges row, int inRow)
    {
        float room = ((LayoutRect)row.Transform).Size.X - Gap;
        if (icon.Transform is LayoutRect rect) rect.Size = rect.Size with { X = Math.Min(WidestIcon, room / Math.Max(1, inRow) - Gap) };
    }

    public void Clear()
    {
        foreach (UIDamageTypeIcon icon in _iconWeaksAndResists)
        {
            icon.Reset();
            IconWeaksAndResistsPool.Return(icon.Object);
        }
        _iconWeaksAndResists.Clear();
    }

    /// <summary>Stops the glow while nobody sees it.</summary>
    public void ClearActivated() => _iconWeaksAndResists.ForEach(icon => icon.ClearActivated());

    /// <summary>Lets the traits flash that the blow has met.</summary>
    public void PulseActivated()
    {
        foreach (UIDamageTypeIcon icon in _iconWeaksAndResists)
            if (icon.IsActivated) UIPulseGraphicEffect.Get(icon.DamageTypeBG).Pulse(2, 0.75f, UIConstants.DEFAULT_ANIM_TIME);
    }

    /// <summary>Nothing once the players know all that there is to find.</summary>
    private static string DescribeRuledOut(SerializedEnemy enemy, List<AppliedDamageTrait> traits)
    {
        List<DamageTraits> ruledOut = AttackDiscoveries.FindRuledOut(enemy);
        bool isAllKnown = traits.Select((trait, place) => AttackDiscoveries.IsKnown(enemy, trait, place)).All(isKnown => isKnown);
        return isAllKnown || ruledOut.Count == 0
            ? ""
            : OrvikLocalization.Format(AttackDiscoveries.CanTryMore(enemy) ? "UI_NOT_WEAK_TO" : "UI_NOT_WEAK_TO_ANY",
                string.Join(", ", ruledOut.Select(UIDamageTypeIcon.ShortNameOf)));
    }

    /// <summary>Shows one kind of a weapon's damage. Where the enemy is known to resist it, it takes the look of a resistance.</summary>
    public static void ShowStriking(UIDamageTypeIcon icon, DamageTraits trait, SerializedEnemy? enemy)
    {
        List<AppliedDamageTrait> met = enemy == null ? [] : AttackDiscoveries.FindMet(enemy, [trait]);
        EnemyTraitType type = met.Count > 0 ? met[0].TraitType : EnemyTraitType.Weakness;
        icon.Reset();
        if (trait == DamageTraits.Unknown) icon.SetAsDrawnByBlow();
        else icon.SetDamageTypeIcon(type, trait);
        if (met.Count > 0) icon.SetAsActivated();
    }

    /// <summary>Shows one of the enemy's traits, or that there is one that nobody has found out.</summary>
    public static void Show(UIDamageTypeIcon icon, SerializedEnemy enemy, AppliedDamageTrait trait, int place)
    {
        icon.Reset();
        if (AttackDiscoveries.IsKnown(enemy, trait, place)) icon.SetDamageTypeIcon(trait.TraitType, trait.TraitValue);
        else icon.SetDamageTypeIcon(trait.TraitType);
        if (enemy.TraitIsTemporary(trait.TraitValue, trait.TraitType)) icon.SetAsTemporary();
    }
}
