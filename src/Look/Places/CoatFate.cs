namespace Rendmark.Look;

/// <summary>What has come of the search for the oldest coat.</summary>
public enum CoatFate
{
    Found,

    /// <summary>He helps you into yours.</summary>
    Offered,
}
