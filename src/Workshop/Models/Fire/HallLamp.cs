/*
 * Stacks a brass foot, a globe and a brass ring along y. IsLit decides the globe's paint, whether
 * Fires holds a flame and whether a dark strand rises from the top, so set it before either is
 * read.
 */
namespace Rendmark.Workshop;

/// <summary>An oil lamp on a tall brass foot, burning or put out.</summary>
public sealed class HallLamp : Model
{
    /// <summary>
    /// Height of the globe's widest ring and of the flame, so the two move together.
    /// </summary>
    private const float Globe = 0.86f;

    public bool IsLit = true;

    public override IReadOnlyList<FireSpot> Fires => IsLit ? [new(new Vector3(0, Globe, 0), 0.1f, 4.2f, 0.85f)] : [];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1;
        b.Paint = Palette.Brass;
        b.Loft(Outline.Round(14),
            [new(0.2f, 0), new(0.17f, 0.035f), new(0.05f, 0.08f), new(0.03f, 0.14f), new(0.045f, 0.34f), new(0.025f, 0.4f),
            new(0.025f, 0.62f), new(0.12f, 0.7f), new(0.1f, 0.75f)], 0.015f);
        b.Paint = IsLit ? Palette.Lamplight : Palette.Steel.Towards(Palette.Shadow, 0.55f);
        b.Loft(Outline.Round(14), [new(0.07f, 0.75f), new(0.13f, Globe), new(0.1f, 0.96f), new(0.055f, 1.02f)], 0.005f, isSmooth: true);
        b.Paint = Palette.Brass;
        b.Ring(new(0, 1.03f, 0), 0.055f, 0.014f, Vector3.UnitY, 12);
        // Only a lamp that is out gets the thin, wavering strand above its ring.
        if (IsLit) return;
        b.Paint = Palette.Char;
        b.Tube([new(0, 1.02f, 0), new(0.02f, 1.12f, 0.01f), new(-0.02f, 1.22f, 0), new(0.03f, 1.34f, 0.02f)],
            [0.012f, 0.016f, 0.014f, 0.003f], 5);
    }
}
