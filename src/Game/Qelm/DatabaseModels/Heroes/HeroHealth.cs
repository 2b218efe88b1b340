namespace Orvik.Qelm;

/// <summary>How badly a hero is hurt.</summary>
public enum HeroHealth
{
    Normal = 0,
    MinorInjury = 1,
    MajorInjury = 2,
    Defeated = 3
}
