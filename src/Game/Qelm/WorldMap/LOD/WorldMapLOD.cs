namespace Orvik.Qelm.WorldMap.LOD;

/// <summary>From how far away something on the map is seen.</summary>
public enum WorldMapLOD
{
    /// <summary>From everywhere, always in the same size.</summary>
    Auto = 0,
    Far = 1,
    Mid = 2,
    Near = 3,

    /// <summary>The zoom neither shows nor hides it.</summary>
    Fixed = 4
}
