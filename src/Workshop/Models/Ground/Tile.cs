namespace Rendmark.Workshop;

/// <summary>
/// A piece of the board: a walnut tray with a parchment trim, filled with one small relief for each cell. Its first
/// cell stands at the origin.
/// </summary>
public sealed class Tile : Model
{
    /// <summary>From the floor down to the table.</summary>
    public const float Thickness = 0.36f;

    /// <summary>Half of the dark groove between cells. It is wider than any joint inside one, so cells can be counted.</summary>
    private const float Groove = 0.028f;

    /// <summary>Cells at the rim leave room for the trim.</summary>
    private const float Rim = 0.065f;

    public Floor Floor;

    /// <summary>Cells along x and z.</summary>
    public Cell Size = new(4, 4);

    public override void Build(MeshBuilder b)
    {
        bool isGrass = Floor is Floor.Meadow or Floor.Verge;
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        if (isGrass) new Meadow(b, Size, hasCells: Floor == Floor.Meadow).Build();
        else
            for (int z = 0; z < Size.Y; z++)
                for (int x = 0; x < Size.X; x++) BuildCell(b, x, z);
        if (Floor == Floor.Marsh)
            Pool.Surface(b, Vector2.Zero + new Vector2(0.04f), new Vector2(Size.X, Size.Y) - new Vector2(0.04f), -0.032f);
        Tray(b, new Vector2(Size.X, Size.Y), isGrass ? -0.062f : -0.036f);
    }

    /// <summary>The tray below any floor, from the origin to its size.</summary>
    /// <param name="trim">The height of the trim: the ground of a meadow dips lower than any slab.</param>
    public static void Tray(MeshBuilder b, Vector2 size, float trim = -0.036f)
    {
        int parts = (int)MathF.Max(size.X, size.Y) * 4;
        b.Paint = Palette.Mortar;
        b.Block(new(0.05f, -0.08f, 0.05f), new(size.X - 0.05f, trim + 0.003f, size.Y - 0.05f), 0.004f, top: parts, sides: Sides.NoBottom);
        b.Paint = Palette.Parchment;
        b.Block(new(0.006f, -0.09f, 0.006f), new(size.X - 0.006f, trim, size.Y - 0.006f), 0.01f, sides: Sides.NoBottom);
        b.Paint = Palette.Walnut;
        b.Block(new(0.003f, -Thickness, 0.003f), new(size.X - 0.003f, -0.08f, size.Y - 0.003f), 0.035f, sides: Sides.NoBottom);
    }

    private void BuildCell(MeshBuilder b, int x, int z)
    {
        var min = new Vector2(x + (x == 0 ? Rim : Groove), z + (z == 0 ? Rim : Groove));
        var max = new Vector2(x + 1 - (x == Size.X - 1 ? Rim : Groove), z + 1 - (z == Size.Y - 1 ? Rim : Groove));
        switch (Floor)
        {
            case Floor.Slate: Paving.Slabs(b, min, max, Palette.Slate, moss: 0.12f); break;
            case Floor.Yard: Paving.Slabs(b, min, max, Palette.DarkStone, moss: 0); break;
            case Floor.Quarry: Paving.Bedrock(b, min, max); break;
            case Floor.Snow: Paving.Snow(b, min, max); break;
            case Floor.Cobbles: Paving.Cobbles(b, min, max); break;
            case Floor.Hall: Paving.Polished(b, min, max, (x + z) % 2 == 0); break;
            case Floor.Carpet: Paving.Carpet(b, min, max); break;
            case Floor.Marsh: Pool.SteppingStone(b, min, max); break;
            default: Paving.Planks(b, min, max); break;
        }
        if (Floor is not (Floor.Slate or Floor.Cobbles or Floor.Quarry)) return;
        // Weeds in the joints.
        for (int i = 0; i < 3; i++)
            if (b.Chance(0.28f)) Plants.Tuft(b, new Vector3(min.X - 0.02f, -0.03f, min.Y + b.Random.NextSingle()),
                0.45f + 0.35f * b.Random.NextSingle());
    }
}
