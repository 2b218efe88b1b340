/*
 * Stacks 20 tapering courses whose radii come from RadiusAt, then sets a stone surround and a
 * glowing block into the front. Fires places one spot at the neck and one just before the mouth,
 * so both have to move with the shape.
 */
namespace Rendmark.Workshop;

/// <summary>A potter's kiln of brick, shaped like a bottle, with iron hoops, a glowing mouth and a flame at its neck.</summary>
public sealed class BottleKiln : Model
{
    private const int Courses = 20;
    private const float Height = 1.6f;

    public override IReadOnlyList<FireSpot> Fires => [new(new(0, Height, 0), 0.34f, 0.5f), new(new(0, 0.08f, -0.62f), 0.2f, 0.6f)];

    public override void Build(MeshBuilder b)
    {
        for (int course = 0; course < Courses; course++)
        {
            float low = Height * course / Courses, high = Height * (course + 1) / Courses;
            // Soot grows with the square of the height: a share of 0.125 halfway up and 0.45 at
            // the top course.
            b.Paint = Palette.Brick.Towards(Palette.Char, 0.5f * low * low / (Height * Height)).Vary(b.Random, 0.12f);
            // The upper edge is 0.008 wider than the next course's foot, which leaves a small
            // ledge at each joint.
            b.Loft(Outline.Round(16), [new(RadiusAt(low), low), new(RadiusAt(high) + 0.008f, high)], 0.012f);
            b.Paint = Palette.Iron;
            if (course is 5 or 8 or 19) b.Ring(new(0, high, 0), RadiusAt(high) + 0.01f, 0.018f, Vector3.UnitY, 18);
        }
        b.Paint = Palette.Sandstone;
        b.Block(new(-0.2f, 0, -0.58f), new(0.2f, 0.42f, -0.4f), 0.05f);
        b.Paint = Palette.Lamplight.Towards(Palette.Ember, 0.5f);
        b.Block(new(-0.13f, 0.03f, -0.59f), new(0.13f, 0.33f, -0.5f), 0.04f);
    }

    /// <summary>
    /// Stays 0.54 up to y = 0.4, narrows smoothly and stays 0.17 from 1.44 on; halfway, at 0.92, it
    /// is 0.355.
    /// </summary>
    private static float RadiusAt(float y)
    {
        float up = Math.Clamp((y / Height - 0.25f) / 0.65f, 0, 1);
        return float.Lerp(0.54f, 0.17f, Numbers.SmoothStep(up));
    }
}
