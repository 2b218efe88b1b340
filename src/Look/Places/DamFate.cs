namespace Rendmark.Look;

/// <summary>How the dam stands: before its quest, at its last choice and after either of its ends.</summary>
public enum DamFate
{
    Working,
    LastBell,
    Seated,
    Burst,
}
