namespace Rendmark.Workshop;

/// <summary>A pawnbroker's three brass balls, which hang from the arm of a post.</summary>
public sealed class PawnSign : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Iron;
        b.Beam(Vector3.Zero, new(0, 1.35f, 0), 0.06f);
        b.Beam(new(0, 1.3f, 0), new(0.72f, 1.3f, 0), 0.04f);
        foreach (Vector3 ball in (ReadOnlySpan<Vector3>)[new(0.2f, 1.05f, 0), new(0.42f, 0.86f, 0), new(0.64f, 1.05f, 0)])
        {
            b.Paint = Palette.Iron;
            b.Rod(ball, ball with { Y = 1.3f }, 0.01f);
            b.Carve(Solid.Ball(ball, 0.11f), Palette.Brass.Towards(Palette.Lamplight, 0.4f), 0.025f);
        }
    }
}
