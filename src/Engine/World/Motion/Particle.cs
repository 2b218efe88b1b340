namespace Rendmark.Engine.World;

/// <summary>One spark of an effect as it looks now, placed in the world.</summary>
public readonly record struct Particle(Vector3 Position, float Size, Color Color);
