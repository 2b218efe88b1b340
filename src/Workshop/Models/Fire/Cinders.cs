namespace Rendmark.Workshop;

/// <summary>A stretch of street that the fire has taken: embers and a low flame on each cell. Its first cell is the origin.</summary>
public sealed class Cinders : Model
{
    public Cell Size = new(2, 2);

    public override IReadOnlyList<FireSpot> Fires =>
        [.. Cells().Select((cell, i) => new FireSpot(cell + new Vector3(0, 0.04f, 0), 0.3f + 0.08f * ((i + Seed) * 5 % 3), 0.15f))];

    public override void Build(MeshBuilder b)
    {
        foreach (Vector3 cell in Cells())
        {
            Embers.Heap(b, cell, 0.42f, 14);
            b.Paint = Palette.Char;
            using (b.At(cell, b.Jitter(90))) b.Beam(new(-0.34f, 0.03f, 0.1f), new(0.3f, 0.09f, 0), 0.07f);
        }
    }

    private IEnumerable<Vector3> Cells() => Enumerable.Range(0, Size.X * Size.Y).Select(i => new Vector3(i % Size.X, 0, i / Size.X));
}
