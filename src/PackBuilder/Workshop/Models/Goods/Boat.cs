/*
 * Builds the hull in seven sections along x, each with two side boards and a floor board, then
 * adds two seats, the pole and a coil of rope. X turns a part of the length, from 0 to 1, into a
 * position, and Half gives half the floor's width there; all pieces but the pole take their places
 * from these two. Colours come from the builder's random numbers, so the order of the calls
 * decides the shades.
 */
namespace Rendmark.PackBuilder.Workshop;

/// <summary>A flat-bottomed boat along x, with its pole in it. It floats at height 0.</summary>
public sealed class Boat : Model
{
    /// <summary>
    /// Stretches the boat along x only; width, height and the number of sections stay.
    /// </summary>
    public float Length = 1.7f;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        const int ribs = 7;
        for (int i = 0; i < ribs; i++)
        {
            float from = i / (float)ribs, to = (i + 1) / (float)ribs;
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Side(b, from, to, side);
            b.Paint = Palette.Oak.Towards(Palette.WetWood, 0.4f).Vary(b.Random, 0.1f);
            // A board is a plain box, so it takes its width from about the middle of its section
            // (a seventh is 0.143, half of it 0.07).
            b.Block(new(X(from) + 0.004f, -0.05f, -Half(from + 0.07f) + 0.01f), new(X(to) - 0.004f, -0.02f, Half(from + 0.07f) - 0.01f), 0.006f);
        }
        b.Paint = Palette.Pine;
        foreach (float part in (ReadOnlySpan<float>)[0.28f, 0.68f]) b.BlockAt(new(X(part), 0.085f, 0), new(0.13f, 0.022f, Half(part) * 2 - 0.02f), 0.006f);
        b.Rod(new(-Length * 0.42f, 0.12f, 0.05f), new(Length * 0.5f, 0.15f, -0.09f), 0.013f, 6);
        b.Paint = Palette.Rope;
        for (int i = 0; i < 3; i++) b.Ring(new(X(0.87f), 0.01f + i * 0.016f, 0.01f), 0.055f - i * 0.006f, 0.009f, Vector3.UnitY, 11);
    }

    private float X(float part) => Length * (part - 0.5f);

    /// <summary>
    /// The sine is cut short at both ends to leave them blunt: half the width is 0.25 amidships and
    /// about 0.116 at either end.
    /// </summary>
    private static float Half(float part) => 0.25f * MathF.Pow(MathF.Sin(MathF.PI * Math.Clamp(0.08f + part * 0.84f, 0, 1)), 0.55f);

    private void Side(MeshBuilder b, float from, float to, int side)
    {
        const float thick = 0.022f, flare = 0.05f;
        float low = side * Half(from), lowNext = side * Half(to), high = low + side * flare, highNext = lowNext + side * flare;
        // The rim climbs from 0.13 amidships to 0.22 at the ends. Both ends of a board use the
        // same formula, so neighbouring sections meet.
        float rise = 0.13f + 0.09f * MathF.Pow(from * 2 - 1, 2), riseNext = 0.13f + 0.09f * MathF.Pow(to * 2 - 1, 2);
        b.Paint = Palette.Teal.Towards(Palette.Oak, 0.35f).Vary(b.Random, 0.06f);
        b.Hexahedron(
        [
            new(X(from), -0.05f, low - thick / 2), new(X(to), -0.05f, lowNext - thick / 2), new(X(from), rise, high - thick / 2), new(X(to), riseNext, highNext - thick / 2),
            new(X(from), -0.05f, low + thick / 2), new(X(to), -0.05f, lowNext + thick / 2), new(X(from), rise, high + thick / 2), new(X(to), riseNext, highNext + thick / 2),
        ], 0.006f);
    }
}
