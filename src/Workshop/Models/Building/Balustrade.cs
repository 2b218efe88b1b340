/*
 * Spaces uprights evenly between a top and a bottom rail, with square posts at both ends and at
 * every eighth place. At Length 3 there are 13 uprights, with posts at 0, 8 and 12.
 */
namespace Rendmark.Workshop;

/// <summary>A row of turned balusters under a rail, along x from the middle of its first cell.</summary>
public sealed class Balustrade : Model
{
    private const float Height = 0.34f;

    public float Length = 3;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        using IDisposable place = b.At(new Vector3(-0.5f, 0, 0));
        b.Paint = Palette.Walnut;
        b.Block(new(0.02f, Height - 0.05f, -0.045f), new(Length - 0.02f, Height, 0.045f), 0.015f, 0.003f, 8);
        b.Block(new(0.02f, 0, -0.035f), new(Length - 0.02f, 0.035f, 0.035f), 0.01f);
        // Four gaps to a cell, rounded down. Length has to be at least 0.25, since count is a
        // divisor below.
        int count = (int)(Length * 4);
        for (int i = 0; i <= count; i++)
        {
            bool isPost = i == 0 || i == count || i % 8 == 0;
            using IDisposable at = b.At(new Vector3(float.Lerp(0.05f, Length - 0.05f, i / (float)count), 0, 0));
            b.Paint = isPost ? Palette.Walnut : Palette.Oak;
            // Posts rise past the rail, while balusters end 0.01 inside its underside so that no
            // gap shows.
            if (isPost) b.Block(new(-0.05f, 0, -0.05f), new(0.05f, Height + 0.06f, 0.05f), 0.012f);
            else b.Loft(Outline.Round(8), [new(0.018f, 0.03f), new(0.034f, 0.1f), new(0.014f, 0.2f), new(0.022f, Height - 0.04f)]);
        }
    }
}
