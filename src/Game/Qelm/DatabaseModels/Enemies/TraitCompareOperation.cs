namespace Orvik.Qelm;

/// <summary>How the traits of an enemy are held against those asked for.</summary>
public enum TraitCompareOperation
{
    HasAny = 0,
    HasAll = 1,
    HasNone = 2
}
