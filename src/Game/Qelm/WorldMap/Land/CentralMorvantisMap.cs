namespace Orvik.Qelm.WorldMap.CentralMorvantis;

/// <summary>A land that neither fog nor fire changes.</summary>
public sealed class CentralMorvantisMap : WorldMapVisual
{
    public override void LoadMapSetup(float mistlandsValue, bool burntLandEnabled) { }
}
