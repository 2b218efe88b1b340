namespace Rendmark.Engine.World;

/// <summary>The ways in which something in the world can be drawn.</summary>
public enum MaterialKind
{
    /// <summary>Painted like a miniature and lit; a colour with alpha below 1 lets the view through.</summary>
    Paint,

    /// <summary>As it is, without light: signs, numbers, frames.</summary>
    Print,

    /// <summary>Fog that drifts. "_FogAdvance" from 0 to 1 lets it spread.</summary>
    Fog,

    /// <summary>Nothing but a line around the silhouette.</summary>
    Outline,
}
