namespace Rendmark.Look;

/// <summary>Before or after the shops of the founders' square have shut.</summary>
public enum SquareHour
{
    Evening,
    Shut,
}
