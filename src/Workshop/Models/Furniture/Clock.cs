/*
 * Stacks four walnut blocks into a case and layers the dial on its front, each part nearer to
 * negative z than the last so that none is hidden. Disc makes the round parts, and Hand makes both
 * the hour marks and the hands. Hour and Minute are read once, in Build.
 */
namespace Rendmark.Workshop;

/// <summary>A long-case clock.</summary>
public sealed class Clock : Model
{
    public int Hour = 5;
    public int Minute = 40;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        using IDisposable place = b.At(new Vector3(0, 0, 0.3f));
        b.Paint = Palette.Walnut;
        b.BlockAt(new(0, 0.09f, 0), new(0.3f, 0.18f, 0.2f), 0.016f);
        b.BlockAt(new(0, 0.43f, 0), new(0.22f, 0.54f, 0.16f), 0.014f);
        b.BlockAt(new(0, 0.86f, 0), new(0.34f, 0.34f, 0.2f), 0.016f);
        b.BlockAt(new(0, 1.045f, 0), new(0.38f, 0.04f, 0.23f), 0.012f);
        b.Paint = Palette.Brass;
        b.BlockAt(new(0, 0.45f, -0.082f), new(0.035f, 0.3f, 0.01f), 0.003f);
        Disc(new(0, 0.32f, -0.085f), 0.05f, 0.012f);
        Disc(new(0, 0.87f, -0.098f), 0.145f, 0.014f);
        b.Paint = Palette.Chalk with { Glow = 0.12f };
        Disc(new(0, 0.87f, -0.11f), 0.122f, 0.006f);
        b.Paint = Palette.Shadow;
        for (int i = 0; i < 12; i++) Hand(i / 12f, 0.092f, 0.112f, 0.01f);
        // The hour hand creeps with the minutes: 5:40 gives 5.67 / 12, or 0.47 of a turn. Hours
        // past 12 wrap around.
        Hand((Hour + Minute / 60f) / 12, -0.015f, 0.066f, 0.018f);
        Hand(Minute / 60f, -0.02f, 0.1f, 0.012f);

        void Disc(Vector3 at, float radius, float thick)
        {
            using (b.Along(at, -Vector3.UnitZ))
                b.Loft(Outline.Round(20), [new(radius, 0), new(radius, thick * 0.6f), new(radius - thick * 0.4f, thick)], 0.02f);
        }

        // A turn of 0 points up and a quarter points along x; a negative from leaves a short tail
        // behind the pivot.
        void Hand(float turn, float from, float to, float width)
        {
            (float sin, float cos) = MathF.SinCos(turn * MathF.Tau);
            var direction = new Vector3(sin, cos, 0);
            b.Beam(new Vector3(0, 0.87f, -0.119f) + direction * from, new Vector3(0, 0.87f, -0.119f) + direction * to, width, 0.002f);
        }
    }
}
