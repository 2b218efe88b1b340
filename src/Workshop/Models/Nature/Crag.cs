namespace Rendmark.Workshop;

/// <summary>Grey rock that nobody has quarried, in upright ribs. It runs along x from the origin, and reaches back along z.</summary>
public sealed class Crag : Model
{
    private const float Rib = 0.55f;

    public float Length = 4;
    public float Depth = 1;
    public float Height = 1;

    /// <summary>How far it reaches below the floor: down to the table, unless it stands on a tile.</summary>
    public float Foot = Tile.Thickness;

    /// <summary>Its ribs end at one height, so that a tile can lie on them.</summary>
    public bool IsFlat;

    public bool HasSnow;

    public override void Build(MeshBuilder b)
    {
        int columns = Math.Max(1, (int)MathF.Round(Length / Rib)), rows = Math.Max(1, (int)MathF.Round(Depth / Rib));
        var size = new Vector2(Length / columns, Depth / rows);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                bool isHidden = IsFlat && row > 0 && row < rows - 1 && column > 0 && column < columns - 1;
                if (!isHidden) BuildRib(b, new Vector2(column + 0.5f, row + 0.5f) * size, size);
            }
    }

    private void BuildRib(MeshBuilder b, Vector2 middle, Vector2 size)
    {
        float top = IsFlat ? Height - 0.05f * b.Random.NextSingle() : Height * (0.5f + 0.5f * b.Random.NextSingle());
        float waist = float.Lerp(-Foot, top, 0.5f + b.Jitter(0.2f));
        b.Paint = Palette.Slate.Towards(HasSnow ? Palette.DarkStone : Palette.Masonry, b.Random.NextSingle()).Vary(b.Random, 0.12f);
        using IDisposable place = b.At(new Vector3(middle.X, 0, middle.Y), b.Jitter(IsFlat ? 12 : 40));
        Vector2 wide = size * (0.64f + b.Jitter(0.08f)), slim = size * (IsFlat ? 0.54f : 0.4f);
        b.Block(new(-wide.X, -Foot, -wide.Y), new(wide.X, waist, wide.Y), 0.07f, 0.05f, 1, Sides.NoBottom);
        b.Block(new(-slim.X, waist - 0.1f, -slim.Y), new(slim.X, top, slim.Y), 0.06f, IsFlat ? 0.015f : 0.08f, 1, Sides.NoBottom);
        if (HasSnow)
        {
            b.Paint = Palette.Snow.Vary(b.Random, 0.03f);
            b.Rock(new Vector3(0, top, 0), new Vector3(slim.X * 1.35f, 0.13f, slim.Y * 1.35f), 12, 6, 2);
            b.Rock(new Vector3(0, waist, 0), new Vector3(wide.X * 1.1f, 0.08f, wide.Y * 1.1f), 12, 6, 2);
        }
        else if (b.Chance(0.35f)) Plants.Tuft(b, new Vector3(b.Jitter(wide.X), waist, -wide.Y * 0.9f), 0.9f);
    }
}
