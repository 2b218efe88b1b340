namespace Rendmark.Look;

/// <summary>Where the <i>Princess</i> is: on her way up the hill, afloat behind it, or on top for good.</summary>
public enum PortageFate
{
    Climbing,
    Afloat,
    Inn,
}
