namespace Rendmark.Look;

/// <summary>How the dam stands, before its quest and after either of its ends.</summary>
public enum DamFate
{
    Working,
    Seated,
    Burst,
}
