namespace Orvik.Qelm;

/// <summary>
/// A personal goal of one hero. After its timing comes a row of filters; an event of the game counts when it passes
/// every filter that is switched on.
/// </summary>
public sealed partial class FeatModel : ModelBase
{
    private const string BoldStart = "<b>";

    /// <summary>Names the feat in bold.</summary>
    [LocalizedPreview] public string DescriptionKey = "";

    /// <summary>What it asks for, in one sentence, where the name stands above and nobody needs to know how it is counted.</summary>
    [LocalizedPreview] public string TaskKey = null!;

    public int Goal;
    public HeroModel? HeroSource;

    /// <summary>So many feats of the hero come before this one.</summary>
    public int AmountCompletedRequired;

    public FeatModel[] PrerequisiteFeats = [];

    /// <summary>Each is an <see cref="IFeatReward"/>.</summary>
    public ModelBase[] Rewards = [];

    public FeatTiming Timing;

    public WeaponParam WeaponClasses = new();
    public EnemyParam EnemyTypes = new();
    public ItemParam ItemType = new();
    public HeroInjuryParam HeroInjured = new();
    public InteractableParam InteractableType = new();
    public StatusParam EnemyConditions = new();
    public BoolParam GoalIsTotalDamage = new();
    public BoolParam WeaknessDamage = new();
    public BoolParam ExcessWeaknessDamage = new();
    public BoolParam RequireObjectRemove = new();
    public BoolParam AttackWithBothWeapons = new();
    public SwitchParam SameEnemy = new();
    public SwitchParam DamagedEnemy = new();
    public SwitchParam AnyHero = new();
    public SwitchParam AnyHeroInjured = new();
    public SwitchParam AnyOtherHeroInjured = new();
    public SwitchParam EnemyHasTactic = new();
    public SwitchParam FirstAttackOfRound = new();
    public SwitchParam FirstInteractionOfRound = new();
    public SwitchParam FirstTimeInteracted = new();
    public SwitchParam FirstTimeAttackedByHero = new();
    public SwitchParam HeroAttackedThisRound = new();
    public BoolParam EnemyWasAttackedThisRound = new();
    public SwitchParam OtherHeroDidDamage = new();
    public SwitchParam AllOtherHeroesDidDamageThisRound = new();
    public SwitchParam AllHeroesDidDamageThisRound = new();
    public SwitchParam DiedFromAffliction = new();
    public SwitchParam IsVictory = new();
    public IntParam MinimumDamage = new();
    public IntParam AmountOfTimeDuringRound = new();
    public IntParam ForAmountOfRounds = new();
    public IntParam StatusCount = new();
    public IntParam EnemiesOnMap = new();

    /// <summary>The name, which the description holds in bold. Empty, and logged, when it doesn't.</summary>
    public string GetLocalizedFeatName()
    {
        string description = OrvikLocalization.Get(DescriptionKey);
        int start = description.IndexOf(BoldStart, StringComparison.Ordinal) + BoldStart.Length;
        int end = description.IndexOf("</b>", StringComparison.Ordinal);
        if (start >= BoldStart.Length && end >= start) return description[start..end];
        OrvikDebug.LogError($"[GetLocalizedFeatName] Malformed feat description for key '{DescriptionKey}': {description}");
        return "";
    }
}
