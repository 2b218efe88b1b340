namespace Rendmark.Look;

/// <summary>Who or what is met on the flooded road.</summary>
public enum RoadTraffic
{
    Cows,
    Empty,
    DeadMen,
    Swimmer,
    Bees,
    Trader,
    WarmHill,
    Fog,
    Carts,
    Counter,
}
