namespace Rendmark.Look;

/// <summary>When Tolvane is seen.</summary>
public enum TolvaneHour
{
    /// <summary>In the night of the fire.</summary>
    Burning,

    /// <summary>From the river, in the morning, with the smoke going straight up.</summary>
    Morning,
}
