/*
 * Puts the goat together from plain rounded shapes with fixed measures, head towards -x and hooves
 * at height 0. Body, neck, head, beard and tail share one pale paint; legs and horns are leather,
 * and the bell is brass.
 */
namespace Rendmark.Workshop;

/// <summary>A white goat with a bell. It stands along x and looks to the left.</summary>
public sealed class Goat : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Cloth("C4BCA8");
        b.Rock(new(0, 0.3f, 0), new(0.22f, 0.12f, 0.11f), 12, 4, 2, 0);
        b.Tube([new(-0.14f, 0.33f, 0), new(-0.23f, 0.48f, 0)], [0.07f, 0.045f]);
        b.Rock(new(-0.28f, 0.49f, 0), new(0.095f, 0.052f, 0.048f), 12, 4, 2, 0);
        b.Tube([new(-0.32f, 0.46f, 0), new(-0.32f, 0.37f, 0)], [0.022f, 0.004f], 5);
        b.Tube([new(0.19f, 0.35f, 0), new(0.26f, 0.44f, 0)], [0.026f, 0.008f], 5);
        // Side mirrors a pair of legs and one horn across z = 0.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.Leather;
            // The legs end at 0.25, inside the body, whose underside there is at about 0.22, so no
            // gap shows.
            foreach (float x in (ReadOnlySpan<float>)[-0.13f, 0.14f])
                b.Rod(new(x, 0, side * 0.06f), new(x, 0.25f, side * 0.05f), 0.022f, 5);
            b.Tube([new(-0.25f, 0.52f, side * 0.02f), new(-0.2f, 0.63f, side * 0.05f), new(-0.1f, 0.62f, side * 0.08f)],
                [0.02f, 0.015f, 0.004f], 5);
        }
        b.Paint = Palette.Brass;
        b.BlockAt(new(-0.24f, 0.33f, 0), new(0.05f), 0.012f);
    }
}
