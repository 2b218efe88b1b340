namespace Rendmark.Workshop;

/// <summary>
/// A timber deck one level up, on posts, with rails. Its first cell stands at the origin; the deck is at height 0, so it
/// stands at the height of its level.
/// </summary>
public sealed class Platform : Model
{
    private const float Post = 0.11f;

    public Cell Size = new(2, 4);

    /// <summary>From the deck down to the ground.</summary>
    public float Height = 1;

    /// <summary>The sides with a rail.</summary>
    public Sides Rails = Sides.Left | Sides.Right;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        b.GrainSize = 1.6f;
        for (int z = 0; z < Size.Y; z++)
            for (int x = 0; x < Size.X; x++) Cell(b, x, z);
        Frame(b);
        if (Rails.HasFlag(Sides.Left)) Rail(b, new(Post / 2, 0, 0), new(Post / 2, 0, Size.Y));
        if (Rails.HasFlag(Sides.Right)) Rail(b, new(Size.X - Post / 2, 0, 0), new(Size.X - Post / 2, 0, Size.Y));
        if (Rails.HasFlag(Sides.Back)) Rail(b, new(0, 0, Post / 2), new(Size.X, 0, Post / 2));
        if (Rails.HasFlag(Sides.Front)) Rail(b, new(0, 0, Size.Y - Post / 2), new(Size.X, 0, Size.Y - Post / 2));
    }

    private static void Cell(MeshBuilder b, int x, int z)
    {
        const int planks = 4;
        // Wider than between planks, or nobody could tell the cells apart.
        const float gap = 0.036f;
        for (int i = 0; i < planks; i++)
        {
            float from = x + gap + (1 - 2 * gap) * i / planks, width = (1 - 2 * gap) / planks;
            b.Paint = Palette.Oak.Towards(Palette.Pine, 0.4f * b.Random.NextSingle()).Vary(b.Random, 0.07f);
            b.Block(new(from + 0.001f, -0.06f, z + gap), new(from + width - 0.001f, b.Jitter(0.005f) - 0.004f, z + 1 - gap),
                0.013f, 0.003f, 3);
        }
    }

    private void Frame(MeshBuilder b)
    {
        float[] columns = [Post / 2, Size.X - Post / 2];
        foreach (float x in columns)
        {
            Beam(new(x, -0.13f, 0), new(x, -0.13f, Size.Y));
            for (int z = 0; z <= Size.Y; z++)
            {
                // Posts stand on the ground at both ends; over the middle the deck hangs free.
                bool isEnd = z == 0 || z == Size.Y || Size.Y < 4;
                float at = Math.Clamp(z, Post / 2, Size.Y - Post / 2);
                if (isEnd) Beam(new(x, -Height, at), new(x, -0.06f, at));
                else if (z == 1 || z == Size.Y - 1)
                    Beam(new(x, -Height * 0.62f, z == 1 ? Post : Size.Y - Post), new(x, -0.16f, at));
            }
        }
        for (float z = 0.25f; z < Size.Y; z += 0.7f) Beam(new(0, -0.095f, z), new(Size.X, -0.095f, z), 0.07f);
        Beam(new(columns[0], -Height * 0.85f, Post / 2), new(columns[1], -0.2f, Post / 2), 0.06f);
        Beam(new(columns[1], -Height * 0.85f, Post / 2), new(columns[0], -0.2f, Post / 2), 0.06f);

        void Beam(Vector3 from, Vector3 to, float width = Post)
        {
            b.Paint = Palette.WetWood.Towards(Palette.Oak, 0.35f).Vary(b.Random, 0.12f);
            b.Beam(from, to, width);
        }
    }

    private static void Rail(MeshBuilder b, Vector3 from, Vector3 to)
    {
        int posts = (int)MathF.Round(Vector3.Distance(from, to));
        Vector3 up = new(0, 0.4f, 0);
        for (int i = 0; i <= posts; i++)
        {
            Vector3 at = Vector3.Lerp(from, to, Math.Clamp(i / (float)posts, 0.02f, 0.98f));
            b.Paint = Palette.Oak.Vary(b.Random, 0.12f);
            b.Beam(at, at + up + new Vector3(0, 0.03f, 0), 0.055f);
        }
        b.Paint = Palette.Oak.Vary(b.Random, 0.12f);
        b.Beam(from + up, to + up, 0.05f);
        b.Beam(from + up * 0.5f, to + up * 0.5f, 0.035f);
    }
}
