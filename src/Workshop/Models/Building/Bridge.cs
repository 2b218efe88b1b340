/*
 * Cuts the span into rows a quarter of a cell long, each with two paving slabs and a parapet stone
 * on either side. RiseAt gives the height at both ends of a row, and since one row ends where the
 * next begins, the hump has no steps. The local functions share the builder and end in Wedge,
 * which takes a flat foot and a sloping top.
 */
namespace Rendmark.Workshop;

/// <summary>A humpbacked stone bridge along z, one cell wide. Its first cell stands at the origin.</summary>
public sealed class Bridge : Model
{
    public int Length = 3;
    public float Height = 0.3f;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        int rows = Length * 4;
        for (int row = 0; row < rows; row++)
        {
            float from = Length * row / (float)rows, to = Length * (row + 1) / (float)rows;
            float low = RiseAt(from), high = RiseAt(to);
            // The joint wanders between 0.35 and 0.65 so that it doesn't run straight along the
            // bridge.
            float split = 0.35f + 0.3f * b.Random.NextSingle();
            Slab(0.14f, split, from, to, low, high);
            Slab(split, 0.86f, from, to, low, high);
            foreach (float x in (ReadOnlySpan<float>)[0.07f, 0.93f]) Parapet(x, from, to, low, high);
        }

        void Slab(float left, float right, float from, float to, float low, float high)
        {
            b.Paint = Palette.Slate.Vary(b.Random, 0.13f);
            // The foot hangs from the near edge only, so slabs thin out on the way down: the last
            // row of a default bridge drops 0.078 and is 0.062 thick at its far end.
            Wedge(left + 0.005f, right - 0.005f, from + 0.006f, to - 0.006f, low - 0.14f, low, high);
        }

        void Parapet(float x, float from, float to, float low, float high)
        {
            b.Paint = Palette.Masonry.Towards(Palette.Sandstone, 0.3f).Vary(b.Random, 0.12f);
            Wedge(x - 0.07f, x + 0.07f, from + 0.004f, to - 0.004f, low - 0.2f, low + 0.26f, high + 0.26f);
        }

        void Wedge(float left, float right, float from, float to, float foot, float low, float high) => b.Hexahedron(
        [
            new(left, foot, from), new(right, foot, from), new(left, low, from), new(right, low, from),
            new(left, foot, to), new(right, foot, to), new(left, high, to), new(right, high, to),
        ], 0.02f);
    }

    /// <summary>
    /// Zero at both ends and Height in the middle; at z = 0.5 of 3 cells it is half of Height.
    /// </summary>
    private float RiseAt(float z) => Height * MathF.Sin(MathF.PI * z / Length);
}
