/*
 * Stands a framed picture on a three-legged easel and paints it with thin blocks. Build raises the
 * legs first, then tilts the space it builds in; the tilt lasts to the end of the method, so
 * BuildGuest works in it too. The picture faces -z, and its layers rely on depth: canvas, diners,
 * tablecloth and guest each reach a little further that way than the one before.
 */
namespace Rendmark.Workshop;

/// <summary>
/// A supper in a gilded frame, on an easel: nine people in brown, and a tenth in violet whose coat has a red collar, green
/// lining and gold cuffs.
/// </summary>
public sealed class FoundersPicture : Model
{
    private static readonly Paint Varnish = Palette.Cloth("6A5030"), Diner = Palette.Cloth("3A2818"), Face = Palette.Cloth("C8A078");

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Walnut;
        foreach (float x in (ReadOnlySpan<float>)[-0.3f, 0.3f]) b.Beam(new(x, 0, 0), new(x * 0.4f, 1.2f, 0.14f), 0.05f);
        b.Beam(new(0, 0, 0.34f), new(0, 1.1f, 0.16f), 0.05f);
        using IDisposable place = b.At(Matrix4x4.CreateRotationX(0.16f) * Matrix4x4.CreateTranslation(0, 0.66f, 0));
        b.Paint = Palette.Brass;
        b.BlockAt(Vector3.Zero, new(0.96f, 0.74f, 0.06f), 0.025f);
        b.Paint = Varnish;
        b.BlockAt(new(0, 0, -0.03f), new(0.82f, 0.6f, 0.02f), 0.003f);
        for (int i = 0; i < 9; i++)
        {
            // Five diners sit from x -0.36 to 0, and the other four are moved 0.02 along, from
            // 0.11 to 0.38. Those with an odd number sit 0.05 higher, which staggers the row.
            float x = -0.36f + i * 0.09f + (i > 4 ? 0.02f : 0), y = 0.1f + i % 2 * 0.05f;
            b.Paint = Diner.Vary(b.Random, 0.2f);
            b.BlockAt(new(x, y - 0.08f, -0.042f), new(0.08f, 0.12f, 0.01f), 0.01f);
            b.Paint = Face.Vary(b.Random);
            b.BlockAt(new(x, y + 0.02f, -0.044f), new(0.045f, 0.055f, 0.01f), 0.01f);
        }
        b.Paint = Palette.Chalk;
        b.BlockAt(new(0, -0.06f, -0.046f), new(0.78f, 0.06f, 0.01f), 0.004f);
        BuildGuest(b);
    }

    private static void BuildGuest(MeshBuilder b)
    {
        void Dab(string color, float x, float y, float wide, float high)
        {
            b.Paint = Palette.Cloth(color) with { Glow = 0.25f };
            // The front of a dab lies at z -0.063, ahead of the tablecloth's -0.051, so the guest
            // covers the cloth and the diners behind.
            b.BlockAt(new(x, y, -0.056f), new(wide, high, 0.014f), 0.006f);
        }
        Dab("6C4490", 0.14f, -0.06f, 0.2f, 0.3f);
        Dab("58B058", 0.14f, -0.12f, 0.06f, 0.18f);
        Dab("E03828", 0.14f, 0.07f, 0.16f, 0.05f);
        Dab("F0B830", 0.03f, -0.12f, 0.05f, 0.06f);
        Dab("F0B830", 0.25f, -0.12f, 0.05f, 0.06f);
        Dab("D8B898", 0.14f, 0.14f, 0.07f, 0.085f);
    }
}
