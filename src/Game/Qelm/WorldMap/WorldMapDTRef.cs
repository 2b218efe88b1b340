namespace Orvik.Qelm.WorldMap;

/// <summary>Marks the object that carries the world map's dialogue tree.</summary>
public sealed class WorldMapDTRef : Component;
