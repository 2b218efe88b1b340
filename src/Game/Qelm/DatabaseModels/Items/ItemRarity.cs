namespace Orvik.Qelm;

/// <summary>How rare an item is; its tile is framed accordingly.</summary>
public enum ItemRarity
{
    Invalid = 0,
    Common = 1,
    Uncommon = 2,
    Gold = 3
}
