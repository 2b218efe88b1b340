namespace Rendmark.Look;

/// <summary>The pass to Kelmarr while the carts go over it, and with whatever stays up there afterwards.</summary>
public enum EyrieWinter
{
    Snowing,
    Crossed,
    Golems,
    Runestones,
    Shut,
}
