/*
 * Builds a wooden stand and, if a collar colour is set, dresses it in a coat: body, lining,
 * sleeves with cuffs, then collar. The three colour strings go through Bright, which makes them
 * glow a little against the plain wool. Body and collar are round lofts squeezed along z, and the
 * other parts are placed by hand to stick out of them.
 */
namespace Rendmark.Workshop;

/// <summary>
/// A violet tailcoat on a stand. Collar, lining and cuffs are the three colours by which such coats are told apart, so
/// they are larger than any tailor would cut them. Without a collar the stand is bare.
/// </summary>
public sealed class CoatStand : Model
{
    private static readonly Paint Wool = Palette.Cloth("4C3264");

    /// <summary>
    /// Decides alone whether there is a coat; Lining and Cuffs have no effect without it.
    /// </summary>
    public string Collar = "";
    public string Lining = "";
    public string Cuffs = "";

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Walnut;
        b.Loft(Outline.Round(14), [new(0.24f, 0), new(0.23f, 0.035f), new(0.05f, 0.07f), new(0.03f, 0.1f)], 0.03f);
        b.Rod(new(0, 0.08f, 0.02f), new(0, 1.02f, 0.02f), 0.028f);
        b.Rod(new(-0.17f, 0.83f, 0.02f), new(0.17f, 0.83f, 0.02f), 0.022f);
        b.Paint = Palette.Brass;
        b.Loft(Outline.Round(10), [new(0.02f, 1.0f), new(0.045f, 1.03f), new(0.02f, 1.07f)], 0.02f);
        // The stand is complete at this point, so leaving early gives a bare one.
        if (Collar == "") return;
        b.Paint = Wool;
        // Squeezes the round body into an oval: 0.29 wide at the hem from the middle, but only
        // 0.18 deep.
        using (b.At(Matrix4x4.CreateScale(1, 1, 0.62f)))
            b.Loft(Outline.Round(18), [new(0.29f, 0.14f), new(0.25f, 0.4f), new(0.2f, 0.6f), new(0.23f, 0.76f), new(0.12f, 0.88f)],
                isSmooth: true);
        BuildLining(b, Bright(Lining));
        foreach (float side in (ReadOnlySpan<float>)[-1, 1]) BuildSleeve(b, side, Bright(Cuffs));
        BuildCollar(b, Bright(Collar));
    }

    private static Paint Bright(string color) => Palette.Cloth(color) with { Glow = 0.22f };

    /// <summary>The front hangs open from the chest to the hem.</summary>
    private static void BuildLining(MeshBuilder b, Paint lining)
    {
        b.Paint = lining;
        // The wedge narrows from 0.34 at the hem to 0.11 at the chest. Its front lies before the
        // wool and its back inside, so it shows without cutting the coat open.
        b.Hexahedron(
        [
            new(-0.17f, 0.12f, -0.235f), new(0.17f, 0.12f, -0.235f), new(-0.055f, 0.7f, -0.17f), new(0.055f, 0.7f, -0.17f),
            new(-0.17f, 0.12f, -0.1f), new(0.17f, 0.12f, -0.1f), new(-0.055f, 0.7f, -0.08f), new(0.055f, 0.7f, -0.08f),
        ], 0.012f);
    }

    private static void BuildSleeve(MeshBuilder b, float side, Paint cuff)
    {
        // Only x is mirrored by side; both arms bend forward, towards negative z.
        Vector3 shoulder = new(side * 0.19f, 0.78f, 0), elbow = new(side * 0.31f, 0.58f, -0.03f), wrist = new(side * 0.35f, 0.4f, -0.1f);
        b.Paint = Wool.Vary(b.Random);
        b.Tube([shoulder, elbow, wrist], [0.075f, 0.065f, 0.06f], 9);
        b.Paint = cuff;
        // Wider than the sleeve and starting above the wrist, so it swallows the sleeve's end.
        b.Tube([wrist + new Vector3(0, 0.05f, 0.01f), wrist + new Vector3(side * 0.01f, -0.1f, -0.03f)], [0.085f, 0.1f], 10);
    }

    private static void BuildCollar(MeshBuilder b, Paint collar)
    {
        b.Paint = collar;
        // Squeezed less than the body, so the collar stands out from the coat in front.
        using (b.At(Matrix4x4.CreateScale(1, 1, 0.75f)))
            b.Loft(Outline.Round(16), [new(0.19f, 0.79f), new(0.21f, 0.84f), new(0.17f, 0.95f), new(0.13f, 0.96f)], 0.02f);
        // Two lapels run down and inwards to a V above the lining.
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            b.Beam(new(side * 0.15f, 0.85f, -0.12f), new(side * 0.045f, 0.6f, -0.19f), 0.085f);
    }
}
