namespace Rendmark.Engine.World;

/// <summary>What is drawn at a quality level.</summary>
public sealed record DrawingQuality(string Name)
{
    public static readonly DrawingQuality Low = new("Low");

    public static readonly DrawingQuality Medium = new("Medium")
    {
        LightsPixels = true,
        ShadowSize = 1536,
        SmoothsEdges = true,
        HasGlow = true,
    };

    /// <summary>Multisampling costs little on a real graphics card and makes better edges than smoothing.</summary>
    public static readonly DrawingQuality High = new("High")
    {
        LightsPixels = true,
        ShadowSize = 2048,
        HasSoftShadows = true,
        HasRelief = true,
        LiveFires = 8,
        Samples = 4,
        HasGlow = true,
        HasFocus = true,
    };

    /// <summary>From the fastest to the finest.</summary>
    public static readonly DrawingQuality[] Levels = [Low, Medium, High];

    /// <summary>Light is worked out for each pixel; otherwise once for each vertex, when something comes or moves.</summary>
    public bool LightsPixels { get; init; }

    /// <summary>Pixels along a side of the lamp's shadow map; 0 for the baked shadows alone.</summary>
    public int ShadowSize { get; init; }

    public bool HasSoftShadows { get; init; }

    public bool HasRelief { get; init; }

    /// <summary>The number of fires that shine on the relief.</summary>
    public int LiveFires { get; init; }

    public int Samples { get; init; } = 1;

    public bool SmoothsEdges { get; init; }

    public bool HasGlow { get; init; }

    /// <summary>The top and the bottom of the picture are a little out of focus, as with a small model.</summary>
    public bool HasFocus { get; init; }

    /// <summary>True when the picture needs further steps before it can be shown.</summary>
    internal bool NeedsFinish => Samples > 1 || SmoothsEdges || HasGlow || HasFocus;
}
