namespace Rendmark.Workshop;

/// <summary>A flame on a model.</summary>
/// <param name="Strength">The light that it throws; 0 for one of several flames of a fire.</param>
/// <param name="Halo">The radius of the glow around it; 0 for that of an open fire.</param>
public readonly record struct FireSpot(Vector3 Place, float Size, float Strength, float Halo = 0);
