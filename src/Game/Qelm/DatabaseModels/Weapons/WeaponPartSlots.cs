namespace Orvik.Qelm;

/// <summary>The three parts that every weapon is built from.</summary>
public enum WeaponPartSlots
{
    A = 0,
    B = 1,
    C = 2
}
