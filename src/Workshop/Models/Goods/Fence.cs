/*
 * Spaces posts evenly over Length and joins each to the next with two rails.
 */
namespace Rendmark.Workshop;

/// <summary>A low fence of posts and rails along x from the origin.</summary>
public sealed class Fence : Model
{
    public float Length = 3;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        // At least one gap, or x would divide by zero below. Length 3 gives 4.84, rounded to 5
        // gaps of 0.6, and so six posts.
        int posts = Math.Max(1, (int)MathF.Round(Length / 0.62f));
        for (int i = 0; i <= posts; i++)
        {
            float x = Length * i / posts;
            b.Paint = Palette.Bark.Towards(Palette.Oak, 0.5f).Vary(b.Random, 0.15f);
            b.Beam(new(x, 0, 0), new(x + b.Jitter(0.02f), 0.42f + b.Jitter(0.03f), b.Jitter(0.015f)), 0.055f);
            // The last post has no neighbour to carry rails to.
            if (i == posts) break;
            float next = Length * (i + 1) / posts;
            foreach (float y in (ReadOnlySpan<float>)[0.17f, 0.33f])
            {
                b.Paint = Palette.Oak.Vary(b.Random, 0.15f);
                b.Beam(new(x - 0.03f, y + b.Jitter(0.015f), -0.035f), new(next + 0.03f, y + b.Jitter(0.015f), -0.035f), 0.035f);
            }
        }
    }
}
