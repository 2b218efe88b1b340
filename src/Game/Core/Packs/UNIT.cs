namespace Orvik.Core;

/// <summary>How large amounts of data are shown.</summary>
public enum UNIT
{
    BYTE = 0,
    KB = 1,
    MB = 2,
    GB = 3,
}
