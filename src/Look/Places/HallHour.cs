namespace Rendmark.Look;

/// <summary>How late it is at the founders' supper.</summary>
public enum HallHour
{
    Served,
    Knocking,
    Dark,

    /// <summary>The last lamp is out, and there is a moon.</summary>
    Out,
    Morning,
}
