namespace Rendmark.Workshop;

/// <summary>How a surface is painted, like a miniature: a base coat, lighter worn edges, grain and shine.</summary>
public readonly record struct Paint
{
    public Paint(string hex, Grain grain = Grain.Stone, float contrast = 0.5f, float edge = 0.35f)
    {
        Color = Rgb(hex);
        Edge = Vector3.Min(Vector3.One, Color * (1 + edge) + new Vector3(0.1f, 0.085f, 0.06f) * edge);
        Grain = grain;
        Contrast = contrast;
        Gloss = 0.12f;
    }

    /// <summary>The base coat.</summary>
    public Vector3 Color { get; init; }

    /// <summary>Where the paint is worn, or brushed with a lighter one.</summary>
    public Vector3 Edge { get; init; }

    public Grain Grain { get; init; }

    /// <summary>How strongly the grain shows.</summary>
    public float Contrast { get; init; }

    public float Gloss { get; init; }

    public float Metal { get; init; }

    /// <summary>Light that the surface gives by itself.</summary>
    public float Glow { get; init; }

    /// <summary>Light that shines through from behind: leaves, cloth, wax.</summary>
    public float Thin { get; init; }

    /// <summary>How strongly the material's colour changes the paint: 1 for the rim of a base.</summary>
    public float Tint { get; init; }

    public static Vector3 Rgb(string hex) =>
        Engine.Values.Color.TryParse(hex, out Color color) ? new(color.R, color.G, color.B)
            : throw new ArgumentException($"{hex} is no colour.");

    /// <summary>The same paint, a little lighter, darker, warmer or cooler.</summary>
    public Paint Vary(Random random, float amount = 0.08f)
    {
        float light = 1 + (random.NextSingle() * 2 - 1) * amount, warm = (random.NextSingle() * 2 - 1) * amount * 0.35f;
        var tint = new Vector3(light * (1 + warm), light, light * (1 - warm));
        return this with
        {
            Color = Vector3.Clamp(Color * tint, Vector3.Zero, Vector3.One),
            Edge = Vector3.Clamp(Edge * tint, Vector3.Zero, Vector3.One),
        };
    }

    /// <summary>A mixture; grain and shine stay those of this paint.</summary>
    public Paint Towards(Paint other, float amount) => this with
    {
        Color = Vector3.Lerp(Color, other.Color, amount),
        Edge = Vector3.Lerp(Edge, other.Edge, amount),
    };
}
