/*
 * Strings rungs along the line between foot and top, with rails that narrow slightly upwards and
 * end 0.12 above the next level.
 */
namespace Rendmark.Workshop;

/// <summary>A ladder that leans towards +z, up to the next level.</summary>
public sealed class Ladder : Model
{
    public float Height = 1;

    public override void Build(MeshBuilder b)
    {
        const float half = 0.26f;
        Vector3 foot = new(0, 0, -0.25f), top = new(0, Height + 0.12f, 0.48f);
        b.GrainSize = 1.1f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.Walnut.Vary(b.Random, 0.1f);
            b.Beam(foot + new Vector3(side * half, 0, 0), top + new Vector3(side * half * 0.92f, 0, 0), 0.07f);
        }
        int rungs = (int)(Height * 5) + 1;
        for (int i = 1; i <= rungs; i++)
        {
            // Counting from 1 and dividing by half a step more than the number of rungs keeps both
            // ends free: six rungs at Height 1 lie between 1/6.5 and 6/6.5.
            Vector3 at = Vector3.Lerp(foot, top, i / (rungs + 0.5f));
            b.Paint = Palette.Walnut.Towards(Palette.Oak, 0.5f).Vary(b.Random, 0.15f);
            b.Rod(at - new Vector3(half + 0.03f, 0, 0), at + new Vector3(half + 0.03f, 0, 0), 0.032f, 6);
        }
    }
}
