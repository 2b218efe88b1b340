namespace Orvik.Qelm;

/// <summary>What a searched place or a fallen enemy may hold.</summary>
[Flags]
public enum LootTraits
{
    Valuable = 1,
    Small = 2,
    Magical = 4,
    Perishable = 8,
    Dark = 16,
    Natural = 32,
    Old = 64
}
