namespace Rendmark.Look;

/// <summary>Who stands on the flooded road.</summary>
public enum RoadTraffic
{
    Cows,
    Empty,
}
