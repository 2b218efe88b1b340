namespace Orvik.Qelm.WorldMap.Elbrath;

/// <summary>A land that the fog eats, and a part of which may burn.</summary>
public sealed class ElbrathMap : WorldMapVisual
{
    public SceneObject Mistlands = null!;
    public FogBank MistlandsFog = null!;
    public FogBank MistlandsLargeClouds = null!;
    public FogBank MistlandsSmallClouds = null!;
    public SceneObject BurntLand = null!;

    public override void LoadMapSetup(float mistlandsValue, bool burntLandEnabled)
    {
        Mistlands.IsSwitchedOn = mistlandsValue > 0;
        MistlandsFog.FogAdvance = MistlandsLargeClouds.FogAdvance = MistlandsSmallClouds.FogAdvance = mistlandsValue;
        BurntLand.IsSwitchedOn = burntLandEnabled;
    }
}
