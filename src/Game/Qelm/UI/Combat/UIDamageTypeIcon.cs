using Rendmark.Look;

namespace Orvik.Qelm;

/// <summary>One weakness or resistance, or a trait of a weapon. The shape of its frame tells which.</summary>
public sealed class UIDamageTypeIcon : Component
{
    private const float DimmestGlow = 0.5f;

    /// <summary>The frame with the picture of the trait in it.</summary>
    public Panel DamageTypeBG = null!;

    /// <summary>How a weakness glows.</summary>
    public Color HighlightColor = Color.White;

    public Color ResistanceHighlightColor = Color.White;
    public OpacityGroup HighlightGroup = null!;
    public Graphic HighlightGlow = null!;

    /// <summary>Names the trait, where there is room for that.</summary>
    public Label? LabelName;

    public bool IsActivated { get; private set; }

    public static string NameOf(DamageTraits trait) =>
        OrvikLocalization.Get(trait == DamageTraits.Unknown ? "UI_UNKNOWN_TRAIT" : OrvikLocalization.KeyOf("TERM_", trait));

    /// <summary>Without the plain word in brackets: the picture says the same, and there is no room for both.</summary>
    public static string ShortNameOf(DamageTraits trait) => NameOf(trait).Split(" (")[0];

    /// <summary>What the icon shows, for those who must not know the trait yet.</summary>
    public void SetDamageTypeIcon(EnemyTraitType traitType)
    {
        bool isWeakness = traitType == EnemyTraitType.Weakness;
        DamageTypeBG.Style = isWeakness ? PartStyles.Weakness : PartStyles.Resistance;
        HighlightGlow.Color = isWeakness ? HighlightColor : ResistanceHighlightColor;
    }

    public void SetDamageTypeIcon(EnemyTraitType traitType, DamageTraits traitValue)
    {
        DamageTypeBG.Detail = traitValue.ToString();
        LabelName?.Text = ShortNameOf(traitValue);
        SetDamageTypeIcon(traitType);
    }

    /// <summary>Stands for the kind of damage that a trinket will draw for the attack.</summary>
    public void SetAsDrawnByBlow()
    {
        SetDamageTypeIcon(EnemyTraitType.Weakness);
        LabelName?.Text = OrvikLocalization.Get("UI_RANDOM_TRAIT");
    }

    /// <summary>Back to a trait that nobody has found out.</summary>
    public void Reset()
    {
        ClearActivated();
        DamageTypeBG.Color = Color.White;
        DamageTypeBG.Detail = "";
        LabelName?.Text = NameOf(DamageTraits.Unknown);
        HighlightGroup.Object.IsSwitchedOn = false;
        HighlightGroup.Alpha = 1;
        HighlightGlow.Color = HighlightColor;
    }

    public void SetAsTemporary() => DamageTypeBG.Color = HighlightGlow.Color = DataConstants.COLOR_WEAK_OR_RESIST_TEMPORARY.WithAlpha(1);

    /// <summary>Lets the icon glow: weapon and enemy meet in this trait.</summary>
    public void SetAsActivated()
    {
        ClearActivated();
        IsActivated = true;
        HighlightGroup.Alpha = 1;
        HighlightGroup.Object.IsSwitchedOn = true;
        Tween.Alpha(HighlightGroup, DimmestGlow, 1).Ease(Curve.InOutQuad).BackAndForth(endless: true);
    }

    public void ClearActivated()
    {
        IsActivated = false;
        Tween.CancelAll(HighlightGroup.Object);
    }
}
