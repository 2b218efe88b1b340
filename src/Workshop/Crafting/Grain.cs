namespace Rendmark.Workshop;

/// <summary>The four patterns that give painted surfaces their grain, in the order of the texture's channels.</summary>
public enum Grain
{
    Stone,
    Wood,
    Earth,
    Cloth,
}
