namespace Rendmark.Look;

/// <summary>What becomes of the dragonsbane.</summary>
public enum BaneHarvest
{
    Standing,
    Burnt,
    Bought,
    Sown,
}
