namespace Orvik.Qelm.WorldMap;

/// <summary>A place on the world map where the party can stand.</summary>
public sealed class TravelPoint : Component;
