/*
 * Fills a small case with jars and puts either a cap or one more jar on top. Bookshelf supplies
 * the case and its boards, while this class decides what stands on them. Everything is shifted
 * 0.25 towards +z. The item on top is built last, so HasCap doesn't disturb the random draws for
 * the jars below.
 */
namespace Rendmark.Workshop;

/// <summary>A low shelf with jars, and with a keeper's cap on top if it is his.</summary>
public sealed class Shelf : Model
{
    private const float Width = 0.7f, Height = 0.56f, Depth = 0.26f;

    public bool HasCap;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        using IDisposable place = b.At(new Vector3(0, 0, 0.25f));
        Bookshelf.Case(b, Width, Height, Depth);
        foreach (float y in (ReadOnlySpan<float>)[0.05f, 0.31f])
        {
            Bookshelf.Board(b, Width, Depth, y);
            // Jars are less than 0.088 wide and at least 0.1 apart, so they can't touch. The step
            // is drawn anew after each jar, and their number varies with it.
            for (float x = -0.25f; x < 0.3f; x += 0.1f + 0.05f * b.Random.NextSingle()) Jar(b, new Vector3(x, y + 0.03f, -0.02f));
        }
        if (HasCap) Cap(b, new Vector3(0.02f, Height + 0.05f, 0));
        else Jar(b, new Vector3(-0.1f, Height + 0.05f, 0));
    }

    /// <summary>The peaked cap of a lock-keeper, large enough to be found.</summary>
    private static void Cap(MeshBuilder b, Vector3 at)
    {
        Paint cloth = Palette.Cloth("2E505C");
        // A wide, flat crown melts into a short upright band. The cap's solids add the position
        // themselves, since no b.At surrounds them.
        b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(at + new Vector3(0, 0.1f, 0), new(0.15f, 0.045f, 0.14f)),
            Solid.Limb(at + new Vector3(0, 0.03f, 0), at + new Vector3(0, 0.07f, 0), 0.105f, 0.115f)), cloth, 0.012f);
        b.Carve(Solid.Ellipsoid(at + new Vector3(0, 0.022f, -0.12f), new(0.085f, 0.012f, 0.06f), new(12, 0, 0)),
            Palette.Shadow with { Gloss = 0.8f }, 0.01f);
        // The badge sits at the front of the band, and is only 0.01 deep from its centre, hence
        // the finest step of the three.
        b.Carve(Solid.Ellipsoid(at + new Vector3(0, 0.065f, -0.118f), new(0.025f, 0.025f, 0.01f)), Palette.Brass, 0.007f);
    }

    private static void Jar(MeshBuilder b, Vector3 at)
    {
        float radius = 0.026f + 0.018f * b.Random.NextSingle(), height = 0.08f + 0.07f * b.Random.NextSingle();
        b.Paint = (b.Random.Next(3) switch { 0 => Palette.Teal, 1 => Palette.Chalk, _ => Palette.Brick }).Vary(b.Random,
            0.2f) with
        { Gloss = 0.6f };
        using (b.At(at)) b.Loft(Outline.Round(9),
            [new(radius * 0.8f, 0), new(radius, height * 0.3f), new(radius, height * 0.7f), new(radius * 0.6f, height)], 0.02f);
    }
}
