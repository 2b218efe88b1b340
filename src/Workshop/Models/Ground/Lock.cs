namespace Rendmark.Workshop;

/// <summary>
/// A lock in a canal along x: stone quays, dark water on two levels, and the gate that holds the upper one back. Its
/// first cell stands at the origin.
/// </summary>
public sealed class Lock : Model
{
    private const float Quay = 0.15f, Bottom = -0.33f, UpperWater = -0.085f, LowerWater = -0.235f;

    public Cell Size = new(12, 2);

    /// <summary>Where the gate stands, in cells from the first one.</summary>
    public float Gate = 7.5f;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        BuildGate(b);
        foreach (int side in (ReadOnlySpan<int>)[0, 1]) BuildQuay(b, side == 0 ? Quay / 2 : Size.Y - Quay / 2);
        Canal.Water(b, new(0.05f, Quay), new(Gate, Size.Y - Quay), UpperWater, Seed);
        Canal.Water(b, new(Gate, Quay), new(Size.X - 0.05f, Size.Y - Quay), LowerWater, Seed + 1, isBelowGate: true);
        BuildTray(b);
    }

    private void BuildQuay(MeshBuilder b, float z)
    {
        using (b.At(new Vector3(0.02f, 0, z)))
            Masonry.Courses(b, Size.X - 0.04f, Quay - 0.02f, Bottom, _ => -0.055f, Palette.Masonry, 0.14f, 0.3f);
        for (float x = 0.02f; x < Size.X - 0.03f;)
        {
            float length = MathF.Min(0.62f + 0.3f * b.Random.NextSingle(), Size.X - 0.02f - x);
            b.Paint = Palette.Sandstone.Towards(Palette.Slate, 0.5f).Vary(b.Random, 0.1f);
            b.Block(new(x + 0.005f, -0.06f, z - Quay / 2 - 0.008f), new(x + length - 0.005f, b.Jitter(0.006f), z + Quay / 2 + 0.008f),
                0.024f, 0.004f, 3);
            x += length;
        }
    }

    /// <summary>The ends of the tray show the water cut like resin.</summary>
    private void BuildTray(MeshBuilder b)
    {
        b.Paint = Palette.Walnut;
        b.Block(new(0.003f, -Tile.Thickness, 0.003f), new(Size.X - 0.003f, Bottom, Size.Y - 0.003f), 0.02f, sides: Sides.NoBottom);
        foreach (float x in (ReadOnlySpan<float>)[0.03f, Size.X - 0.03f])
        {
            float water = x < Gate ? UpperWater : LowerWater;
            b.Paint = Palette.Parchment;
            b.Block(new(x - 0.025f, water - 0.03f, Quay), new(x + 0.025f, water + 0.022f, Size.Y - Quay), 0.01f, top: 8);
            b.Paint = Palette.Walnut;
            b.Block(new(x - 0.027f, Bottom - 0.01f, Quay - 0.01f), new(x + 0.027f, water - 0.028f, Size.Y - Quay + 0.01f), 0.012f);
        }
    }

    /// <summary>Two leaves that lean on each other against the upper water, each with a beam to push it open.</summary>
    private void BuildGate(MeshBuilder b)
    {
        float middle = Size.Y / 2f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 heel = new(Gate, 0, middle + side * (middle - Quay)), toe = new(Gate - 0.26f, 0, middle);
            Vector3 along = Vector3.Normalize(toe - heel);
            float length = Vector3.Distance(heel, toe);
            const int planks = 6;
            for (int i = 0; i < planks; i++)
            {
                b.Paint = Palette.WetWood.Vary(b.Random, 0.16f);
                Vector3 at = heel + along * length * (i + 0.5f) / planks;
                using (b.Along(at with { Y = Bottom }, Vector3.UnitY, MathF.Atan2(along.X, along.Z)))
                    b.Block(new(-0.03f, 0, -length / planks / 2 + 0.004f),
                        new(0.03f, 0.14f - Bottom + b.Jitter(0.01f), length / planks / 2 - 0.004f), 0.01f);
            }
            b.Paint = Palette.Oak.Towards(Palette.WetWood, 0.4f);
            foreach (float y in (ReadOnlySpan<float>)[-0.02f, 0.12f]) b.Beam(heel with { Y = y }, toe with { Y = y }, 0.075f);
            // The beam lies on the gate and reaches over the quay.
            b.Paint = Palette.Chalk.Towards(Palette.Parchment, 0.4f);
            b.Beam(heel - along * 0.46f + new Vector3(0, 0.19f, 0), heel - along * 0.2f + new Vector3(0, 0.19f, 0), 0.085f);
            b.Paint = Palette.Oak.Vary(b.Random, 0.08f);
            b.Beam(heel - along * 0.2f + new Vector3(0, 0.19f, 0), toe - along * 0.05f + new Vector3(0, 0.19f, 0), 0.08f);
            b.Paint = Palette.Iron;
            b.Beam(heel + along * length * 0.55f, heel + along * length * 0.55f + new Vector3(0, 0.46f, 0), 0.03f);
            b.Ring(heel + along * length * 0.55f + new Vector3(0, 0.46f, 0), 0.035f, 0.009f, along, 10);
        }
    }
}
