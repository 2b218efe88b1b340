using Orvik.Qelm.WorldMap.LOD;

namespace Orvik.Qelm.WorldMap.Clouds;

/// <summary>Lets a cloud fade when the camera comes down through it.</summary>
public sealed class LODCloud : LODObject
{
    protected override float Alpha
    {
        get => Get<Image>()!.Alpha;
        set => Get<Image>()!.Alpha = value;
    }
}
