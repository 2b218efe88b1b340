namespace Orvik.Qelm;

/// <summary>The base colours that tell figures of one type apart.</summary>
public enum PlasticIds
{
    INVALID = -1,
    Orange = 0,
    Green = 1,
    Yellow = 2,
    Purple = 3,
    Unique = 4,

    // These come when the first four are on the table.
    Blue = 5,
    Red = 6,
    Sky = 7
}
