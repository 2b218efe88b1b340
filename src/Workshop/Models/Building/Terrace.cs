namespace Rendmark.Workshop;

/// <summary>The brick walls that carry a raised tile. It stands where the tile does, and reaches down to the table.</summary>
public sealed class Terrace : Model
{
    public Cell Size = new(4, 2);

    /// <summary>The level of the tile.</summary>
    public float Height = 1;

    public override void Build(MeshBuilder b)
    {
        float foot = -Height - Tile.Thickness;
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        b.Paint = Palette.Mortar;
        b.Block(new(0.01f, foot, 0.01f), new(Size.X - 0.01f, -0.1f, Size.Y - 0.01f), 0.01f);
        using (b.At(new Vector3(0, 0, 0.02f))) Face(b, Size.X, -1.05f);
        foreach (float x in (ReadOnlySpan<float>)[0.02f, Size.X - 0.02f])
            using (b.At(new Vector3(x, 0, 0), -90)) Face(b, Size.Y, foot);
    }

    private static void Face(MeshBuilder b, float length, float foot)
    {
        Masonry.Courses(b, length, 0.12f, foot, _ => -0.16f, Palette.Brick, 0.19f);
        Masonry.Coping(b, length, -0.15f, 0.17f, Palette.Sandstone);
    }
}
