namespace Rendmark.Workshop;

/// <summary>
/// How somebody stands: places of hands and feet for a body of height 1 that looks along -z, so its right hand is at
/// negative x. Elbows and knees follow from them.
/// </summary>
public sealed record Pose
{
    public Vector3 RightHand { get; init; } = new(-0.24f, 0.42f, -0.08f);

    public Vector3 LeftHand { get; init; } = new(0.24f, 0.42f, -0.08f);

    public Vector3 RightFoot { get; init; } = new(-0.1f, 0, -0.05f);

    public Vector3 LeftFoot { get; init; } = new(0.1f, 0, 0.04f);

    /// <summary>How far the shoulders are from above the hips.</summary>
    public Vector2 Lean { get; init; }

    /// <summary>Degrees by which the head turns towards its left.</summary>
    public float Look { get; init; }

    /// <summary>How far the hips are lowered.</summary>
    public float Crouch { get; init; }

    /// <summary>Without what has grown on them.</summary>
    public bool IsWashed { get; init; }
}
