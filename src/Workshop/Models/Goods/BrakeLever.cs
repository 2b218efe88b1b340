/*
 * Builds a lever on an iron base, upright and red, or thrown over to the other side and charred
 * when IsPulled is set.
 */
namespace Rendmark.Workshop;

/// <summary>A long red lever in an iron shoe.</summary>
public sealed class BrakeLever : Model
{
    public bool IsPulled;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Iron;
        b.BlockAt(new(0, 0.07f, 0), new(0.5f, 0.14f, 0.26f), 0.02f);
        b.Ring(new(0, 0.12f, 0.07f), 0.18f, 0.025f, Vector3.UnitZ);
        Vector3 end = IsPulled ? new(-0.5f, 0.25f, 0) : new(0.24f, 0.8f, 0);
        // The ember lends its hue alone, as its glow is set to 0 before mixing.
        b.Paint = IsPulled ? Palette.Char : Palette.Oxblood.Towards(Palette.Ember with { Glow = 0 }, 0.5f);
        b.Beam(new(0, 0.1f, 0), end, 0.07f);
        b.Paint = Palette.Brass;
        // The grip is measured from the end of the lever, so it follows in both positions.
        b.Rod(end - new Vector3(0, 0, 0.12f), end + new Vector3(0, 0, 0.12f), 0.03f);
    }
}
