/*
 * Build works in coordinates whose zero is the corner of the first cell, with the front at low z
 * and the water behind Thickness. BuildWalls makes the core and its masonry, and then come the
 * water, the piers, the gates between them, and the spouts on the front. The shared constants tie
 * these together: the gates stand just behind Thickness, and the water reaches from there over
 * LakeDepth.
 */
namespace Rendmark.Workshop;

/// <summary>
/// The Great Weir along x: a wall two cells thick and one level high, a row of gates on its far side, and the river standing
/// behind them. Its first cell lies at the origin, and the floor on top of it is a tile of its own.
/// </summary>
public sealed class Weir : Model
{
    /// <summary>
    /// Foot lies below zero by a tile's thickness, so the masonry reaches down past the floor. Lake
    /// is the water's level and stays under Top, the height of the masonry.
    /// </summary>
    private const float Thickness = 2, Top = 0.9f, Lake = 0.8f, LakeDepth = 2.2f, Foot = -Tile.Thickness;
    private const int Gates = 9;

    public int Length = 13;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        BuildWalls(b);
        Canal.Water(b, new(0.12f, Thickness), new(Length - 0.12f, Thickness + LakeDepth), Lake, Seed);
        // The 0.3 is one pier's width, half at either end, which keeps the outer piers within
        // Length. With 13 cells a gate is about 1.411 wide, and the last pier stands at 12.85 and
        // ends at 13.
        float width = (Length - 0.3f) / Gates;
        // There is one pier more than there are gates, since a pier stands on either side of each.
        for (int i = 0; i <= Gates; i++) BuildPier(b, 0.15f + i * width);
        for (int i = 0; i < Gates; i++) BuildGate(b, 0.15f + i * width, width);
        foreach (float x in (ReadOnlySpan<float>)[0.55f, 1.45f, Length - 1.45f, Length - 0.55f]) BuildSpout(b, x);
    }

    private void BuildWalls(MeshBuilder b)
    {
        b.Paint = Palette.DarkStone;
        // The core stops at 0.68, below the water at 0.8, so it serves as the river's bed as well
        // as the wall's filling.
        b.Block(new(0.06f, Foot, 0.06f), new(Length - 0.06f, 0.68f, Thickness + LakeDepth), 0.02f, sides: Sides.NoBottom);
        using (b.At(new Vector3(0, 0, 0.04f))) Masonry.Courses(b, Length, 0.2f, Foot, _ => Top, Palette.Masonry, 0.25f, 0.3f);
        // Courses are laid along x, so the turn by -90 carries them back along the short sides,
        // past the wall and the whole depth of the water.
        foreach (float x in (ReadOnlySpan<float>)[0.06f, Length - 0.06f])
            using (b.At(new Vector3(x, 0, 0.1f), -90))
                Masonry.Courses(b, Thickness + LakeDepth, 0.2f, Foot, _ => Top, Palette.Masonry, 0.25f, 0.3f);
        using (b.At(new Vector3(0, 0, Thickness + LakeDepth))) Masonry.Coping(b, Length, Lake - 0.03f, 0.2f, Palette.Masonry);
    }

    private static void BuildPier(MeshBuilder b, float x)
    {
        b.Paint = Palette.Sandstone.Vary(b.Random, 0.1f);
        // The pier starts at 0.6, sunk into the core that ends at 0.68, so no gap shows under it.
        b.Block(new(x - 0.15f, 0.6f, Thickness), new(x + 0.15f, 1.5f, Thickness + 0.42f), 0.03f, 0.006f);
        b.Block(new(x - 0.19f, 1.5f, Thickness - 0.03f), new(x + 0.19f, 1.6f, Thickness + 0.45f), 0.03f, 0.006f);
    }

    /// <summary>Old boards below, and above them those that the Works has added month by month.</summary>
    private static void BuildGate(MeshBuilder b, float left, float width)
    {
        const float z = Thickness + 0.16f;
        for (int board = 0; board < 4; board++)
        {
            b.Paint = (board < 2 ? Palette.WetWood : Palette.Pine).Vary(b.Random, 0.16f);
            // The boards are 0.125 high and 0.135 apart, which leaves slits of 0.01. They start at
            // about 0.82, just above the water's level. Piers leave width - 0.3 between them, so
            // each board end is held 0.02 deep in a pier.
            b.BlockAt(new(left + width / 2, 0.88f + board * 0.135f, z), new(width - 0.26f, 0.125f, 0.07f), 0.012f, 0.008f);
        }
        b.Paint = Palette.Oak;
        // The beam runs from one pier's middle to the next, so those of neighbouring gates join
        // into one line.
        b.Beam(new(left, 1.65f, z), new(left + width, 1.65f, z), 0.1f);
        b.Paint = Palette.Iron;
        b.Beam(new(left + width / 2, 0.9f, z - 0.06f), new(left + width / 2, 1.8f, z - 0.06f), 0.04f);
        b.Paint = Palette.Brass;
        b.Ring(new(left + width / 2, 1.68f, z - 0.1f), 0.11f, 0.022f, Vector3.UnitZ, 12);
    }

    private static void BuildSpout(MeshBuilder b, float x)
    {
        b.Paint = Palette.Shadow;
        b.BlockAt(new(x, 0.5f, -0.05f), new(0.46f, 0.34f, 0.08f), 0.03f);
        b.Paint = Palette.Sandstone;
        b.BlockAt(new(x, 0.72f, -0.07f), new(0.62f, 0.12f, 0.14f), 0.025f);
        // Seven strands stand side by side, from 0.174 left to 0.174 right of the middle, within
        // an opening 0.46 wide. The same i then spreads them further apart as they fall.
        for (int i = -3; i <= 3; i++)
        {
            // The with expression makes a changed copy, so the glow doesn't reach the lake, which
            // is painted elsewhere.
            b.Paint = (Palette.Water with { Glow = 0.12f }).Towards(Palette.Cloth("C4E4E0"), 0.45f + 0.4f * b.Random.NextSingle());
            float across = x + i * 0.058f, reach = 0.5f + b.Jitter(0.07f);
            b.Tube([new(across, 0.42f, -0.05f), new(across, 0.35f, -reach * 0.55f), new(across + i * 0.01f, 0.1f, -reach * 0.9f),
                new(across + i * 0.02f, -0.2f, -reach)], [0.04f], 5);
            b.Paint = Palette.Cloth("D4E6E0");
            // The foam uses the strand's own reach, so it lies where that strand ends, and it
            // spreads wider than the water does.
            b.Rock(new(across + i * 0.04f, -0.17f, -reach - b.Jitter(0.12f)), new(0.1f, 0.06f, 0.12f), 8, 6, 1);
        }
    }
}
