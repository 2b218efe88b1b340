namespace Orvik.Qelm;

/// <summary>A place on the world map that the party can travel to.</summary>
public interface IDestination
{
    string Id { get; }

    string NameKey { get; }

    string DescKey { get; }

    string Face { get; }

    /// <summary>From the middle of the map, y up.</summary>
    Vector2 MapCoordinates { get; }

    /// <summary>The way there is the usual one; otherwise the destination brings its own tree.</summary>
    bool UseDefaultTravelDT { get; }

    string DTTravelAssetPath { get; }

    bool HasArrivalDT { get; }

    string DTArrivalAssetPath { get; }
}
