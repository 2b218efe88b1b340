namespace Rendmark.Engine.World;

/// <summary>
/// What lights a scene: one lamp, which hangs at the object's place over the middle of a pool of light, the sky above
/// and the table below. A camera takes the surroundings whose layer it sees.
/// </summary>
public sealed class Surroundings : InPlay<Surroundings>
{
    // All quests have the same one. The map between them has none, and would let it go.
    private static Texture? s_latestGrain;

    /// <summary>The place that the lamp shines on, counted like the lamp's own place: from its parent.</summary>
    [Saved] private Vector3 _target;

    public Color LampColor = new(1, 0.81f, 0.6f);
    public float LampStrength = 2.2f;

    /// <summary>A larger lamp throws softer shadows.</summary>
    public float LampRadius = 0.9f;

    /// <summary>How far from the target the light begins to fade, and where all is dark.</summary>
    public Vector2 Pool = new(9, 21);

    public Color Sky = new(0.24f, 0.4f, 0.66f);
    public float SkyStrength = 0.46f;
    public Color Ground = new(0.36f, 0.24f, 0.15f);
    public float GroundStrength = 0.3f;
    public Color Fire = new(1, 0.42f, 0.11f);
    public float FireStrength = 5;

    public float Exposure = 0.85f;

    /// <summary>What lies in the dark around the pool.</summary>
    public Color Darkness = new(0.06f, 0.063f, 0.077f);

    /// <summary>Degrees that the lamp's shadows reach.</summary>
    public float ShadowAngle = 58;

    /// <summary>Stone, wood, earth and cloth in grey, one in each channel: the grain of everything that is painted.</summary>
    public Texture? Grain;

    /// <summary>The place in the world that the lamp shines on.</summary>
    public Vector3 Target
    {
        get => Object.Parent is { } parent ? Vector3.Transform(_target, parent.Transform.ToWorld) : _target;
        init => _target = value;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        s_latestGrain = Grain ?? s_latestGrain;
    }

    internal static Surroundings? For(int layers)
    {
        foreach (Surroundings surroundings in Running)
            if ((layers >> surroundings.Object.Layer & 1) != 0) return surroundings;
        return null;
    }
}
