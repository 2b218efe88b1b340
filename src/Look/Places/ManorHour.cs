namespace Rendmark.Look;

/// <summary>When the great house is seen.</summary>
public enum ManorHour
{
    Night,
    Dawn,
}
