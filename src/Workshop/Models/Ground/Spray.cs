namespace Rendmark.Workshop;

/// <summary>A jet of water that leaves a wall towards the players and falls to the ground.</summary>
public sealed class Spray : Model
{
    private static readonly Paint Foam = new("B4D6D8", Grain.Cloth, 0.1f, 0.2f) { Gloss = 0.8f, Glow = 0.12f };

    /// <summary>Where it leaves the wall.</summary>
    public float Height = 0.7f;

    public override void Build(MeshBuilder b) => Pour(b, new(0, Height, 0.48f), new(0, 0, -0.7f), Height, 0.14f);

    /// <summary>Threads of water that bend downwards, and the foam where they land.</summary>
    internal static void Pour(MeshBuilder b, Vector3 from, Vector3 reach, float drop, float spread)
    {
        for (int i = 0; i < 14; i++)
        {
            Vector3 aside = b.JitterVector(spread) with { Y = 0 }, far = reach * (1 + b.Jitter(0.14f));
            Vector3[] path = [.. Enumerable.Range(0, 9).Select(step => step / 8f)
                .Select(t => from + aside * (0.5f + t) + far * t - Vector3.UnitY * drop * t * t * t)];
            b.Paint = Foam.Towards(Palette.Teal, 0.6f * b.Random.NextSingle());
            b.Tube(path, [0.018f, 0.026f], 5);
            b.Paint = Foam;
            b.Rock(path[^1], new(0.1f, 0.05f, 0.1f), 8, 6, 1, 0);
        }
    }
}
