/*
 * Builds a barge on three rollers: twelve hull frames, two gilt rails, a canopy, a chair and a
 * barrel on deck, and the fittings at bow and stern. Beam and Sheer give the half-width and the
 * deck height at any x, and both hull and rails follow them, so a change to either curve reshapes
 * the two together. The canopy, furniture and ends use fixed places and have to be moved by hand.
 */
namespace Rendmark.Workshop;

/// <summary>The <i>Princess</i> on her rollers: three cells of red paint and gold leaf, with her bow towards +x.</summary>
public sealed class StateBarge : Model
{
    /// <summary>
    /// Keel equals the diameter of a Roller, so the hull rests on top of them; change the two
    /// together.
    /// </summary>
    private const float Half = 1.5f, Keel = 0.18f, Deck = 0.6f;

    private static readonly Paint Lacquer = new("9A2A24", Grain.Wood, 0.35f, 0.4f) { Gloss = 0.5f };
    private static readonly Paint Gilt = new("D8A438", Grain.Cloth, 0.2f, 0.5f) { Gloss = 0.6f, Metal = 0.4f };

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.2f;
        foreach (float x in (ReadOnlySpan<float>)[-0.85f, 0, 0.85f])
            using (b.At(new Vector3(x, 0, 0))) new Roller { Length = 1.25f }.Build(b);
        // Frames are a quarter cell long, the first from -1.5 to -1.25. Twelve of them fill
        // exactly twice Half, and neighbours share their x, so the hull has no gaps.
        for (int frame = 0; frame < 12; frame++) BuildHull(b, frame / 4f - Half, (frame + 1) / 4f - Half);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) BuildRail(b, side);
        BuildCanopy(b);
        using (b.At(new Vector3(-0.6f, Deck, 0), -70, 0.75f)) new Chair { IsArmchair = true }.Build(b);
        using (b.At(new Vector3(0.75f, Deck, 0.05f), 0, 0.45f)) new Barrel().Build(b);
        BuildEnds(b);
    }

    /// <summary>
    /// Half the width: 0.5 amidships and 0.09 at the ends. The cube keeps the middle nearly
    /// straight and pinches the ends.
    /// </summary>
    private static float Beam(float x) => 0.5f * (1 - 0.82f * MathF.Pow(MathF.Abs(x) / Half, 3));

    /// <summary>
    /// Deck height, from 0.6 amidships to 0.8 at the ends.
    /// </summary>
    private static float Sheer(float x) => Deck + 0.2f * MathF.Pow(MathF.Abs(x) / Half, 3);

    private static void BuildHull(MeshBuilder b, float from, float to)
    {
        // Finds a hull point, with up from 0 at the bottom to 1 at the deck. The bottom rises with
        // the sheer, so the hull stays 0.42 deep, and is 85% as wide as the top.
        Vector3 At(float x, int side, float up) =>
            new(x, float.Lerp(Keel + Sheer(x) - Deck, Sheer(x), up), side * Beam(x) * (0.85f + 0.15f * up));
        void Strake(float low, float high, Paint paint)
        {
            b.Paint = paint.Vary(b.Random, 0.04f);
            // Corners go from aft to fore first, then low to high, then left to right; another
            // order would twist the box.
            b.Hexahedron(
            [
                At(from, -1, low), At(to, -1, low), At(from, -1, high), At(to, -1, high),
                At(from, 1, low), At(to, 1, low), At(from, 1, high), At(to, 1, high),
            ], 0.004f);
        }
        Strake(0, 0.25f, Palette.WetWood);
        Strake(0.25f, 0.92f, Lacquer);
        Strake(0.92f, 1, Lacquer);
    }

    private static void BuildRail(MeshBuilder b, int side)
    {
        b.Paint = Gilt;
        // Thirteen points, because twelve frames have thirteen edges; the rail bends just where
        // the hull does.
        Vector3[] rail = [.. Enumerable.Range(0, 13).Select(i => i / 4f - Half).Select(x => new Vector3(x, Sheer(x), side * Beam(x)))];
        b.Tube(rail, [0.035f]);
        // Skips two points at each end, which leaves nine rings.
        foreach (Vector3 place in rail[2..^2])
            b.Ring(place with { Y = place.Y - 0.15f, Z = place.Z * 0.93f }, 0.055f, 0.018f, Vector3.UnitZ, 9);
    }

    private static void BuildCanopy(MeshBuilder b)
    {
        b.Paint = Gilt;
        foreach (float x in (ReadOnlySpan<float>)[-0.95f, 0.15f])
            foreach (float z in (ReadOnlySpan<float>)[-0.3f, 0.3f]) b.Rod(new(x, Deck, z), new(x, 1.3f, z), 0.028f);
        for (int stripe = 0; stripe < 9; stripe++)
        {
            b.Paint = stripe % 2 == 0 ? Palette.Teal : Palette.Chalk;
            // Stripes are as wide as their step and run from -0.96 to 0.16, just past the canopy's
            // posts. Two slopes meet at the ridge.
            float x = stripe * 0.14f - 0.96f;
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) b.Beam(new(x, 1.26f, side * 0.33f), new(x, 1.38f, 0), 0.14f);
        }
    }

    /// <summary>A swan's neck at the bow, the tiller and the city's flag at the stern.</summary>
    private static void BuildEnds(MeshBuilder b)
    {
        b.Paint = Gilt;
        // Six radii match the six points: thick at the breast, thin in the neck, wider at the head
        // and pointed at the beak.
        b.Tube([new(1.4f, 0.5f, 0), new(1.55f, 0.8f, 0), new(1.42f, 1.1f, 0), new(1.42f, 1.3f, 0), new(1.55f, 1.34f, 0),
            new(1.72f, 1.22f, 0)], [0.11f, 0.1f, 0.065f, 0.06f, 0.075f, 0.015f]);
        b.Paint = Palette.Oak;
        b.Block(new(-1.62f, 0.3f, -0.025f), new(-1.45f, 0.95f, 0.025f), 0.01f);
        b.Rod(new(-1.55f, 0.92f, 0), new(-1.05f, 1, 0), 0.025f);
        b.Rod(new(-1.35f, 0.7f, 0.08f), new(-1.35f, 1.7f, 0.08f), 0.02f);
        b.Paint = Lacquer;
        b.Block(new(-1.35f, 1.45f, 0.07f), new(-0.95f, 1.68f, 0.09f), 0.004f);
    }
}
