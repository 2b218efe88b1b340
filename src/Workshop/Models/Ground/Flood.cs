namespace Rendmark.Workshop;

/// <summary>Water that has risen over a piece of the board. Its first cell lies at the origin.</summary>
public sealed class Flood : Model
{
    public Cell Size = new(4, 2);

    /// <summary>How far it keeps from the edges of its cells; below 0 it laps over them.</summary>
    public Vector2 Inset;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        Canal.Water(b, Inset, new Vector2(Size.X, Size.Y) - Inset, 0, Seed, isBelowGate: true);
    }
}
