namespace Rendmark.Workshop;

/// <summary>As whom somebody has come to the ball.</summary>
public enum Costume
{
    Sheep,
    Widow,
    Waiter,
}
