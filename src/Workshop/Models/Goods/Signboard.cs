/*
 * Tilts a board on top of a post and paints three bars on it, in a frame that leans back.
 */
namespace Rendmark.Workshop;

/// <summary>A white board on a post, which forbids something in three lines.</summary>
public sealed class Signboard : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Oak;
        b.Beam(Vector3.Zero, new(0, 0.5f, 0), 0.06f);
        using IDisposable slope = b.Along(new(0, 0.6f, -0.02f), new(0, 1, 0.35f));
        b.Paint = Palette.Chalk;
        b.BlockAt(Vector3.Zero, new(0.56f, 0.36f, 0.04f), 0.01f);
        b.Paint = Palette.Oxblood;
        // The bars are 0.42, 0.22 and 0.42 wide, and deeper than the board, so they stand proud of
        // both faces.
        for (int line = 0; line < 3; line++)
            b.BlockAt(new(0, 0.1f - line * 0.1f, 0), new(0.42f - line % 2 * 0.2f, 0.045f, 0.048f), 0.002f);
    }
}
