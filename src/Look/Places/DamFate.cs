namespace Rendmark.Look;

/// <summary>How the dam stands: before its quest, at its last choice and after each of its ends.</summary>
public enum DamFate
{
    Working,
    LastBell,
    Seated,
    UnderProtest,
    Burst,
}
