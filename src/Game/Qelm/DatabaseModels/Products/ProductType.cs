namespace Orvik.Qelm;

/// <summary>How large a product is. The core product cannot be given up.</summary>
public enum ProductType
{
    Core = 0,
    Expansion = 1,
    SmallBox = 2
}
