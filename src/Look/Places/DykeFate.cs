namespace Rendmark.Look;

/// <summary>What has become of the land behind the two dykes.</summary>
public enum DykeFate
{
    Holding,
    VillageDrowned,
    BarleyDrowned,
    BothDrowned,
}
