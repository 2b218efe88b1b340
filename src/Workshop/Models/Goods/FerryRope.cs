/*
 * Stands a post at each end of Length and hangs a rope between them. Only x scales with Length, so
 * a longer rope sags no deeper than 0.39.
 */
namespace Rendmark.Workshop;

/// <summary>A rope along x from the origin, between two posts.</summary>
public sealed class FerryRope : Model
{
    public float Length = 3.4f;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[0, Length]) b.Rod(new(x, 0, 0), new(x, 0.62f, 0), 0.065f);
        b.Paint = Palette.Rope.Towards(Palette.Chalk, 0.5f);
        b.Tube([new(0, 0.52f, 0), new(Length / 4, 0.42f, 0), new(Length / 2, 0.39f, 0), new(Length * 0.75f, 0.42f, 0),
            new(Length, 0.52f, 0)],
            [0.022f], 6);
    }
}
