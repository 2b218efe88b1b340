namespace Orvik.Qelm;

/// <summary>What walking is like.</summary>
public enum GridTraits
{
    Difficult = 0,
}
