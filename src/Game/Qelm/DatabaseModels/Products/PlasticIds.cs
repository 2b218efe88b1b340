namespace Orvik.Qelm;

/// <summary>The base colours that tell figures of one type apart.</summary>
public enum PlasticIds
{
    INVALID = -1,
    Orange = 0,
    Green = 1,
    Yellow = 2,
    Purple = 3,
    Unique = 4
}
