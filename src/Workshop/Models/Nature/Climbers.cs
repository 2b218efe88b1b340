namespace Rendmark.Workshop;

/// <summary>Ivy on walls.</summary>
internal static class Climbers
{
    /// <summary>Strands that hang over the top of a wall along +x; their leaves grow smaller towards the end.</summary>
    public static void Hang(MeshBuilder b, float length, float top, float drop, float depth)
    {
        Paint low = new("3E5230", Grain.Earth, 0.2f) { Thin = 0.5f }, high = new("7C8F4A", Grain.Earth, 0.2f) { Thin = 0.5f };
        for (int strand = 0; strand < length * 15; strand++)
        {
            float x = b.Random.NextSingle() * length, reach = drop * (0.25f + 0.75f * b.Random.NextSingle());
            for (float down = -0.12f; down < reach; down += 0.042f)
            {
                x += b.Jitter(0.022f);
                // The first leaves lie on top.
                bool isOver = down < 0;
                Vector3 normal = isOver ? new(0, 1, -0.2f) : new(0, 0.25f, -1);
                Vector3 place = isOver ? new(x, top + 0.015f, -depth - down)
                    : new(x, top - down, -depth - 0.018f - 0.02f * b.Random.NextSingle());
                b.Paint = low.Towards(high, b.Random.NextSingle());
                b.Leaf(place, Vector3.Normalize(normal + b.JitterVector(0.5f)), 0.05f * (1.1f - 0.5f * MathF.Max(0, down) / drop));
            }
        }
    }
}
