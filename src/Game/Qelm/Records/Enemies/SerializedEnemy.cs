namespace Orvik.Qelm;

/// <summary>An enemy in play. Scripts find it by its GUID, as they do things on the board.</summary>
public sealed partial class SerializedEnemy : IEntity, IBeforeWriting, IAfterReading
{
    public string ModelId = "";
    public int Health;
    public int Defense;
    public int Shield;

    /// <summary>The place in the party of whom the enemy turns to; -1 for nobody.</summary>
    public int TargetPlayerIndex = -1;

    public int Tier;
    public int BaseAttack;

    /// <summary>The colour of the figure's base.</summary>
    public PlasticIds PlasticId;

    public int StrongAgainstValue;
    public int WeakAgainstValue;
    public int StartingHealth;
    public int TemporaryDefense;
    public int TemporaryRoundDefense;

    /// <summary>So many effects switch the defence off.</summary>
    public int DefenseDisableCount;

    /// <summary>Come on top of those of the model.</summary>
    public EnemyConditions ConditionImmunities;

    public EnemyConditions CurrentConditions;
    public bool HasActivated;
    public bool HasDefended;
    public bool HasTactic;
    public bool WasAttackedThisRound;
    public bool IsSpecial;

    /// <summary>A character with a name of its own.</summary>
    public bool IsNamed;

    public bool IsUnkillableByManualDefeat;
    public string KeyName = "";
    public string ActivationId = "";
    public string PrevActivationId = "";
    public string DefenseKeyOverride = "";
    public string TempTargetOverride = "";

    /// <summary>Names a scene object whose tree takes the place of the usual one, like the four that follow.</summary>
    public string AttackLogicOverrideGUID = "";

    public string DefeatLogicOverrideGUID = "";
    public string PreemptiveLogicOverrideGUID = "";
    public string PostWeaponSelectLogicOverrideGUID = "";
    public string EnemyTacticSelectionLogicOverrideGUID = "";
    public SerializedEnemyActivationDelta ActivationDeltas;

    /// <summary>Toward each place in the party.</summary>
    public int[] ThreatValues = [];

    /// <summary>The gained weaknesses of saves before version 1.10.</summary>
    public List<DamageTraits> AdditionalWeaknesses = [];

    /// <summary>Gained in play, and on top of those of the model.</summary>
    public List<AppliedDamageTrait> AdditionalWeaknessesAndResistances = [];

    /// <summary>To each place in the party.</summary>
    public TargetRanges[] RangeApproximations = [];

    /// <summary>The cells on which its figure is put down; empty once it has acted.</summary>
    public List<Vector3> SpawnPositions = [];

    [Saved] private string _guid = "";

    private SerializedEnemy() { }

    public SerializedEnemy(EnemyModel model) => (ModelId, Model) = (model.Id, model);

    public EnemyModel? Model { get; private set; }

    public string GUID
    {
        get => _guid;
        set => _guid = value;
    }

    void IBeforeWriting.BeforeWriting()
    {
        SavedRecords.WarnIfAbsent(this, ThreatValues, nameof(ThreatValues));
        SavedRecords.WarnIfAbsent(this, AdditionalWeaknessesAndResistances, nameof(AdditionalWeaknessesAndResistances));
        SavedRecords.WarnIfAbsent(this, RangeApproximations, nameof(RangeApproximations));
    }

    void IAfterReading.AfterReading()
    {
        Model = ModelId == "" ? null : UserCollectionManager.GetEnemy(ModelId, true);
        foreach (DamageTraits trait in AdditionalWeaknesses)
            if (!this.IsWeakAgainst(trait)) this.AddTemporaryWeakness(trait);
        AdditionalWeaknesses.Clear();
    }
}
