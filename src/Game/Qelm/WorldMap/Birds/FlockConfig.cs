namespace Orvik.Qelm.WorldMap.Birds;

/// <summary>Where flocks fly, and how.</summary>
public sealed class FlockConfig
{
    public float MinSpeed = 2, MaxSpeed = 5;
    public float MinHeight = -0.5f, MaxHeight = 0.5f;

    /// <summary>The size of a flock at the upper edge of the band, and at the lower one, which is nearer.</summary>
    public float MinParallaxSizeMultiplier = 0.5f, MaxParallaxSizeMultiplier = 1.2f;

    /// <summary>The corners of the band that they cross.</summary>
    public Vector2 MinRect = new(-80, -60), MaxRect = new(80, 60);
}
