namespace Rendmark.Workshop;

/// <summary>The earth below a tile one level up, along z, with piles and wattle on both sides. It stands where the tile does.</summary>
public sealed class Dyke : Model
{
    public Cell Size = new(2, 8);

    public override void Build(MeshBuilder b)
    {
        const float foot = -1 - Tile.Thickness;
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        for (int layer = 0; layer < 4; layer++)
        {
            float spread = 0.06f * (3 - layer);
            b.Paint = Palette.Soil.Towards(layer % 2 == 0 ? Palette.Ochre : Palette.Moss, 0.4f);
            b.Block(new(-spread, foot + layer * 0.31f, -0.02f), new(Size.X + spread, foot + (layer + 1) * 0.31f, Size.Y), 0.04f, 0.01f, 6);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (float z = 0.1f; z < Size.Y; z += 0.32f)
            {
                float x = side < 0 ? 0 : Size.X;
                b.Paint = Palette.WetWood.Vary(b.Random, 0.2f);
                b.Rod(new(x + side * 0.2f, -1, z), new(x + side * 0.03f, 0.04f + b.Jitter(0.05f), z), 0.045f, 6);
            }
    }
}
