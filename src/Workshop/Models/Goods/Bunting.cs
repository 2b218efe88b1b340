/*
 * Builds two poles and a sagging row of triangular flags between them, whose colours start at a
 * place in the list set by Seed.
 */
namespace Rendmark.Workshop;

/// <summary>A string of coloured flags between two poles, along x from the origin.</summary>
public sealed class Bunting : Model
{
    private const float Top = 1.3f, Sag = 0.3f;

    private static readonly string[] Colors = ["D04434", "E8B840", "3C9C88", "E4DCC8", "3C68B8"];

    public float Length = 3;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[0, Length]) b.Rod(new(x, 0, 0), new(x, Top, 0), 0.025f);
        // Four flags go to a unit of length, rounded down: 3 gives 12. Below 0.25 there are none,
        // and Knot is not called.
        int flags = (int)(Length * 4);
        for (int i = 0; i < flags; i++)
        {
            Vector3 from = Knot(i), to = Knot(i + 1), tip = (from + to) / 2 + new Vector3(0, -0.22f, -0.08f);
            b.Paint = Palette.Cloth(Colors[(i + Seed) % Colors.Length]);
            // A vertex holds one normal, so the two sides of a flag get vertices of their own.
            foreach (Vector3 normal in (ReadOnlySpan<Vector3>)[-Vector3.UnitZ, Vector3.UnitZ])
                b.Triangle(b.Add(from, normal, b.Paint.Color), b.Add(to, normal, b.Paint.Color), b.Add(tip, normal, b.Paint.Color));
        }

        // The ends hang at Top and the middle at 1.0. Neighbouring flags share a knot, which
        // closes the row.
        Vector3 Knot(int i) => new(Length * i / flags, Top - Sag * MathF.Sin(MathF.PI * i / flags), 0);
    }
}
