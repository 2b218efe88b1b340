namespace Orvik.Qelm;

/// <summary>How far an attack reaches.</summary>
public enum TargetRanges
{
    Melee = 0,
    Near = 1,
    Far = 2,
    Unknown = 3
}
