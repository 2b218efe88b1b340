namespace Rendmark.Look;

/// <summary>Who or what is met on the road through the uplands of Kelmarr.</summary>
public enum UplandTraffic
{
    Fog,
    Tolls,
    TollsLeftOpen,
    TollsRightOpen,
    Gentleman,
    Wardrobe,
    WardrobeOnFire,
    Stove,
    Echo,
    Goat,
    Queue,
    Sheet,
}
