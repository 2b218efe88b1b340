namespace Rendmark.Look;

/// <summary>How far the farm people have come at the rope bridge.</summary>
public enum GorgeCrossing
{
    Waiting,
    Crossed,
    Untied,
}
