namespace Rendmark.Workshop;

/// <summary>What grows.</summary>
public enum TreeKind
{
    Fir,
    Oak,

    /// <summary>An oak in autumn.</summary>
    Golden,

    Willow,
}
