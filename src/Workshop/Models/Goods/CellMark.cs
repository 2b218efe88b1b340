namespace Rendmark.Workshop;

/// <summary>A flat square that covers a cell, for stains and frames on the floor.</summary>
public sealed class CellMark : Model
{
    public float Size = 0.95f;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        b.Paint = b.Paint with { Tint = 1 };
        int first = b.Vertices.Count;
        foreach (float z in (ReadOnlySpan<float>)[0, 1])
            foreach (float x in (ReadOnlySpan<float>)[0, 1])
                b.Add(new Vector3(x - 0.5f, 0, z - 0.5f) * Size, Vector3.UnitY, Vector3.One, new Vector2(x, 1 - z));
        b.Sheet(Vector3.UnitY, first, 2, 2);
    }
}
