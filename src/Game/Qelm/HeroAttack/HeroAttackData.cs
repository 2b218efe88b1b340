namespace Orvik.Qelm;

/// <summary>What one attack of a hero came to, and from which sources.</summary>
public sealed class HeroAttackData
{
    public int HitCount;
    public int HitDamage;

    /// <summary>Before the enemy's defence.</summary>
    public int TotalDamage;

    /// <summary>What the enemy loses.</summary>
    public int NetDamage;

    public int TotalDamageFromWeakness;
    public int TotalDefenseFromResistance;
    public int TotalDamageFromEffects;
    public int DamageFromWeaponAbilityPartB;
    public int DamageFromWeaponAbilityPartC;
    public int TrinketExtraDamagePerHit;
    public int TrinketExtraDamageOnTotal;
    public int StormBoundPendantDamage;

    /// <summary>The attacker's trinket gave the enemy a condition.</summary>
    public bool HasTrinketCursed;

    /// <summary>The kind of damage that the attacker's trinket drew. Unknown is one of them, and hurts nobody more.</summary>
    public DamageTraits? DrawnTrait;

    /// <summary>The attacker's trinket showed the players a weakness that they didn't know.</summary>
    public bool HasTrinketRevealed;

    public int TotalDefense;
    public int ThreatGenerated;

    /// <summary>The part of the damage from weaknesses that went beyond the enemy's health.</summary>
    public int ExcessDamageFromWeakness;

    public List<int> HitsResults = [];

    /// <summary>Those of part B before those of part C.</summary>
    public List<WeaponAbilityModel> AppliedWeaponAbilities = [];

    /// <summary>What abilities that do now more, now less added to each hit.</summary>
    public Dictionary<WeaponAbilityModel, int> VaryingDamage = [];

    public string?[] AppliedAbilityArguments = new string?[2];
    public List<DamageTraits> TemporaryDamageTraits = [];
}
