namespace Rendmark.PackBuilder.Workshop;

/// <summary>A flame on a model.</summary>
/// <param name="Strength">The light that it throws; 0 for one of several flames of a fire.</param>
public readonly record struct FireSpot(Vector3 Place, float Size, float Strength);
