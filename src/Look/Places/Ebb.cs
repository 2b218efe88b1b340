namespace Rendmark.Look;

/// <summary>How the lake stands over Low Sarn, and whether its bell was hung in time.</summary>
public enum Ebb
{
    Low,
    Rung,
    Missed,
}
