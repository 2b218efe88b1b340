namespace Rendmark.Workshop;

/// <summary>The turfed banks below a raised tile. It stands where the tile does, and reaches down to the table.</summary>
public sealed class Hillside : Model
{
    private const float Bed = 0.2f, Spread = 0.045f;

    public Cell Size = new(3, 7);

    /// <summary>The level of the tile.</summary>
    public float Height = 1;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        for (int bed = 0; bed * Bed < Height + Tile.Thickness - 0.1f; bed++)
        {
            float spread = Spread * (bed + 1), top = -0.1f - bed * Bed;
            b.Paint = Palette.Grass.Towards(bed % 3 == 2 ? Palette.Chalk : Palette.Soil, 0.1f * bed).Vary(b.Random);
            b.Block(new(-spread, top - Bed, -spread), new(Size.X + spread, top, Size.Y + spread), 0.06f, 0.02f, 6);
            for (int i = 0; i < 6; i++)
            {
                Plants.Tuft(b, new Vector3(Size.X * b.Random.NextSingle(), top, 0.02f - spread));
                Plants.Tuft(b, new Vector3(i % 2 == 0 ? 0.02f - spread : Size.X + spread - 0.02f, top, Size.Y * b.Random.NextSingle()));
            }
        }
    }
}
