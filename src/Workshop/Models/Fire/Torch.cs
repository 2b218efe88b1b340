/*
 * Builds a wall plate with its back at z = 0, a bent iron arm and a shaft that leans away towards
 * negative z, topped by a cup and a glowing rock. The flame in Fires is 0.02 above the rock's
 * centre.
 */
namespace Rendmark.Workshop;

/// <summary>A torch in an iron ring that leans out from a wall or pillar behind it.</summary>
public sealed class Torch : Model
{
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0, 0.185f, -0.165f), 0.14f, 0.7f)];

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Iron;
        b.Block(new(-0.04f, -0.1f, -0.03f), new(0.04f, 0.08f, 0), 0.01f);
        b.Tube([new(0, -0.02f, -0.02f), new(0, -0.03f, -0.07f), new(0, 0.01f, -0.105f)], [0.012f], 5);
        b.Paint = Palette.Oak;
        b.Tube([new(0, -0.16f, -0.06f), new(0, 0.12f, -0.145f)], [0.018f, 0.026f], 7);
        b.Paint = Palette.Iron;
        // Starts at the shaft's upper end; the cup begins 0.03 further back to enclose it.
        using (b.Along(new(0, 0.12f, -0.145f), new(0, 1, -0.3f)))
            b.Loft(Outline.Round(8), [new(0.026f, -0.03f), new(0.05f, 0.02f), new(0.056f, 0.03f), new(0.05f, 0.045f)]);
        b.Paint = Palette.Ember;
        b.Rock(new Vector3(0, 0.165f, -0.16f), new Vector3(0.035f), 8, 14, 1);
    }
}
