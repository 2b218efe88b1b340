namespace Orvik.Qelm;

/// <summary>What changes the damage of a card.</summary>
public enum DamageModifiers
{
    Vicious = 0,
    Brutal = 1,
    Stealth = 2
}
