namespace Rendmark.Look;

/// <summary>When the forest is seen.</summary>
public enum ForestHour
{
    Day,
    Night,
}
