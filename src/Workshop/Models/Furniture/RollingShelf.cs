/*
 * Builds boards, posts and wheels for a shelf of Length cells, then fills it at random. Build
 * works out the ends and tiers, Files packs one tier from end to end, and Bundle drops loose
 * papers on the top board. Sizes and colours come from b.Random in sequence, so one more draw
 * changes what follows it.
 */
namespace Rendmark.Workshop;

/// <summary>An archive's shelf on iron wheels, full of files. It fills whole cells along x; the first stands at the origin.</summary>
public sealed class RollingShelf : Model
{
    private const float Half = 0.24f, Foot = 0.13f, Tier = 0.24f;
    private const int Tiers = 3;
    private static readonly string[] Covers = ["A89B80", "8A7A58", "6E2F28", "2F4F55", "B5A780", "7A5A2C"];

    /// <summary>
    /// It must be at least 1, because the posts are spaced by dividing by it.
    /// </summary>
    public int Length = 3;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        // Cells are centred on whole numbers, so three of them span -0.5 to 2.5; the shelf stays
        // 0.05 inside, from -0.45 to 2.45.
        float left = -0.45f, right = Length - 0.55f, top = Foot + Tiers * Tier;
        b.Paint = Palette.Oak;
        for (int tier = 0; tier <= Tiers; tier++)
            b.Block(new(left, Foot + tier * Tier, -Half), new(right, Foot + tier * Tier + 0.03f, Half), 0.01f);
        for (int bay = 0; bay <= Length; bay++)
        {
            float x = float.Lerp(left, right, bay / (float)Length);
            b.Paint = Palette.Teal;
            b.Block(new(x - 0.03f, Foot - 0.03f, -Half - 0.015f), new(x + 0.03f, top + 0.06f, Half + 0.015f), 0.012f);
            b.Paint = Palette.Brass;
            foreach (float z in (ReadOnlySpan<float>)[-Half, Half]) b.Ring(new(x, 0.09f, z * 1.1f), 0.065f, 0.022f, Vector3.UnitZ, 10);
        }
        // A file is less than 0.09 thick and starts before right - 0.12, so the last one ends
        // short of the end post, whose inner face is at right - 0.03.
        for (int tier = 0; tier < Tiers; tier++) Files(b, left + 0.05f, right - 0.12f, Foot + tier * Tier + 0.03f);
        for (float x = left + 0.25f; x < right - 0.15f; x += 0.4f)
            if (b.Chance(0.7f)) Bundle(b, new Vector3(x, top + 0.03f, b.Jitter(0.05f)));
    }

    private static void Files(MeshBuilder b, float from, float to, float y)
    {
        for (float x = from; x < to;)
        {
            float thick = 0.05f + 0.04f * b.Random.NextSingle(), reach = Half - 0.02f - 0.03f * b.Random.NextSingle();
            b.Paint = Palette.Cloth(Covers[b.Random.Next(Covers.Length)]).Vary(b.Random, 0.12f);
            // Files are at most 0.19 high and fit the 0.21 between two boards.
            b.Block(new(x, y, -reach), new(x + thick, y + 0.14f + 0.05f * b.Random.NextSingle(), reach), 0.006f, sides: Sides.NoBottom);
            x += thick + 0.006f;
        }
    }

    /// <summary>Papers in red tape.</summary>
    internal static void Bundle(MeshBuilder b, Vector3 foot)
    {
        using IDisposable place = b.At(foot, b.Jitter(25));
        float height = 0.04f + 0.07f * b.Random.NextSingle();
        b.Paint = Palette.Chalk.Vary(b.Random, 0.12f);
        b.Block(new(-0.1f, 0, -0.14f), new(0.1f, height, 0.14f), 0.008f);
        b.Paint = Palette.Oxblood;
        // The tape is 0.004 larger than the papers at the sides and top, so that it shows around
        // them.
        b.Block(new(-0.104f, 0, -0.015f), new(0.104f, height + 0.004f, 0.015f), 0.002f);
    }
}
