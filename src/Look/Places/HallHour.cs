namespace Rendmark.Look;

/// <summary>How late it is at the founders' supper.</summary>
public enum HallHour
{
    Served,
    Knocking,
    Dark,
    Morning,
}
