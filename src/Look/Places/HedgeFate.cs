namespace Rendmark.Look;

/// <summary>What has become of the Hedge.</summary>
public enum HedgeFate
{
    Shut,
    Laid,
    Burnt,

    /// <summary>Night came first, and the wolves with it.</summary>
    Benighted,
}
