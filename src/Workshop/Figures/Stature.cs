namespace Rendmark.Workshop;

/// <summary>The measures of a body.</summary>
public sealed record Stature
{
    public float Height { get; init; } = 1;

    /// <summary>Half the width of the shoulders.</summary>
    public float Shoulders { get; init; } = 0.165f;

    public float Belly { get; init; } = 0.115f;

    /// <summary>How thick arms and legs are.</summary>
    public float Limbs { get; init; } = 0.05f;

    /// <summary>Half the width, the height and the depth of the head. Heads are large, since one sees them from above.</summary>
    public Vector3 Head { get; init; } = new(0.1f, 0.12f, 0.105f);
}
