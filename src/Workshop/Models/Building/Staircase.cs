/*
 * Build turns the rise into a number of steps, moves to the corner of the foot cell, and hands
 * over to Wooden or Stone. Both divide Rise and Run evenly by that number, so the last tread ends
 * level with Rise. Wooden adds two sloping side boards with rails, while Stone adds side walls
 * that climb in steps through Cheek.
 */
namespace Rendmark.Workshop;

/// <summary>Steps that climb along +z. The origin is the cell at their foot.</summary>
public sealed class Staircase : Model
{
    public float Width = 1;
    public float Run = 1;
    public float Rise = 1;
    public bool IsWooden;

    public override void Build(MeshBuilder b)
    {
        // Six steps go to one unit of rise, so a Rise of 1 gives treads about 0.167 apart. Run has
        // no part in the count and just makes them deeper or shallower.
        int steps = (int)MathF.Round(Rise * 6);
        using (b.At(new Vector3(-0.5f, 0, -0.5f)))
        {
            if (IsWooden) Wooden(b, steps);
            else Stone(b, steps);
        }
    }

    private void Wooden(MeshBuilder b, int steps)
    {
        const float side = 0.07f;
        b.GrainSize = 1.4f;
        for (int i = 0; i < steps; i++)
        {
            b.Paint = Palette.Oak.Vary(b.Random, 0.13f);
            // Here y is the top of the tread and z its front edge. With six steps and a rise and
            // run of 1, the last has y = 1 and z of about 0.833.
            float y = Rise * (i + 1) / steps, z = Run * i / steps;
            // The extra 0.035 at the back reaches under the next tread, which hides the seam
            // between them.
            b.Block(new(side, y - 0.045f, z), new(Width - side, y, z + Run / steps + 0.035f), 0.01f, 0.003f, 2);
        }
        foreach (float x in (ReadOnlySpan<float>)[side / 2, Width - side / 2])
        {
            b.Paint = Palette.Walnut.Towards(Palette.Oak, 0.5f);
            // The corners go in pairs from left to right: bottom then top at the foot, and the
            // same at the far end. Keep that order, or the board is twisted.
            b.Hexahedron(
            [
                new(x - side / 2, 0, 0), new(x + side / 2, 0, 0), new(x - side / 2, 0.13f, -0.01f), new(x + side / 2, 0.13f, -0.01f),
                new(x - side / 2, Rise - 0.16f, Run), new(x + side / 2, Rise - 0.16f, Run), new(x - side / 2, Rise + 0.02f, Run),
                new(x + side / 2, Rise + 0.02f, Run),
            ], 0.014f);
            b.Beam(new(x, 0, 0.04f), new(x, 0.5f, 0.04f), 0.06f);
            b.Beam(new(x, 0.48f, 0.02f), new(x, Rise + 0.42f, Run), 0.05f);
        }
    }

    private void Stone(MeshBuilder b, int steps)
    {
        const float cheek = 0.15f;
        float deep = Run / steps, high = Rise / steps;
        for (int i = 0; i < steps; i++)
        {
            // A stone is about 0.75 wide: a Width of 1 gives one and a Width of 2 gives three. The
            // Max keeps a narrow stair from having none.
            int stones = Math.Max(1, (int)MathF.Round(Width / 0.75f));
            float x = cheek;
            for (int stone = 0; stone < stones; stone++)
            {
                // The jittered end becomes the next stone's start, so neighbours still meet. The
                // last stone ends exactly at the cheek, whatever the jitter before it has added up
                // to.
                float end = stone == stones - 1 ? Width - cheek : x + (Width - 2 * cheek) / stones + b.Jitter(0.09f);
                b.Paint = Palette.Slate.Vary(b.Random, 0.08f);
                b.Block(new(x + 0.005f, i * high, i * deep + 0.03f),
                    new(end - 0.005f, (i + 1) * high - 0.055f, (i + 1) * deep + 0.08f), 0.015f, 0.004f,
                    sides: Sides.NoBottom);
                // The worn tread overhangs the stones below it.
                b.Paint = Palette.Slate.Towards(Palette.Sandstone, 0.25f).Vary(b.Random, 0.08f);
                // The tread starts 0.06 below the step's height and the stone under it stops at
                // 0.055, so the two overlap by 0.005.
                b.Block(new(x + 0.004f, (i + 1) * high - 0.06f, i * deep + b.Jitter(0.006f)),
                    new(end - 0.004f, (i + 1) * high, (i + 1) * deep + 0.05f),
                    0.022f, 0.004f, 3);
                x = end;
            }
        }
        // Cheek works along x, and the turn by -90 lays that axis along the climb. Each piece has
        // a flat top 0.02 above its own step, before its cap stone is added.
        foreach (float x in (ReadOnlySpan<float>)[cheek / 2, Width - cheek / 2])
            using (b.At(new Vector3(x, 0, 0.01f), -90))
                for (int i = 0; i < steps; i++) Cheek(b, i * deep, deep, (i + 1) * high + 0.02f, cheek);
    }

    private static void Cheek(MeshBuilder b, float from, float length, float top, float width)
    {
        using (b.At(new Vector3(from, 0, 0))) Masonry.Courses(b, length, width, 0, _ => top, Palette.Masonry, 0.2f, 0.1f);
        b.Paint = Palette.Sandstone.Towards(Palette.Slate, 0.4f).Vary(b.Random, 0.06f);
        b.Block(new(from + 0.004f, top, -width * 0.6f), new(from + length - 0.004f, top + 0.05f, width * 0.6f), 0.018f, 0.004f);
    }
}
