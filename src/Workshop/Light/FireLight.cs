namespace Rendmark.Workshop;

/// <summary>The light of one fire while it is baked.</summary>
public readonly record struct FireLight(Vector3 Position, float Strength, int Group)
{
    /// <summary>How far the light goes.</summary>
    public float Reach => 4.5f * MathF.Sqrt(Strength);
}
