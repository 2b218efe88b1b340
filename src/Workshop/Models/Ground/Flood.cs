namespace Rendmark.Workshop;

/// <summary>Water that has risen over a piece of the board. Its first cell lies at the origin.</summary>
public sealed class Flood : Model
{
    public Cell Size = new(4, 2);

    /// <summary>How far it keeps from the edges of its cells; below 0 it laps over them.</summary>
    public Vector2 Inset;

    /// <summary>What it leaves free between cells and round them, so that players can count them where figures still walk.</summary>
    public float Gap;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        if (Gap <= 0) Canal.Water(b, Inset, new Vector2(Size.X, Size.Y) - Inset, 0, Seed, isBelowGate: true);
        else
            foreach (Vector2 cell in Enumerable.Range(0, Size.X * Size.Y).Select(i => new Vector2(i % Size.X, i / Size.X)))
                Canal.Water(b, cell + new Vector2(Gap / 2), cell + new Vector2(1 - Gap / 2), 0, Seed);
    }
}
