/*
 * Builds fog as four flat grids of vertices, stacked evenly from zero up to Height, with the
 * thickness at each vertex carried in the paint's tint.
 */
namespace Rendmark.Workshop;

/// <summary>Fog or steam that stands on some cells, in layers, for a material of the kind Fog. Its first cell is the origin.</summary>
public sealed class Vapour : Model
{
    private const int Layers = 4;
    private const float Step = 0.25f, Spill = 0.5f;

    public Cell Size = new(1, 1);
    public float Height = 0.6f;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        // One vertex more than there are steps, to close the far edge: a size of 1 gives 2 / 0.25
        // + 1 = 9, from -1 to 1.
        int columns = (int)((Size.X + 2 * Spill) / Step) + 1, rows = (int)((Size.Y + 2 * Spill) / Step) + 1;
        for (int layer = 0; layer < Layers; layer++)
        {
            int first = b.Vertices.Count;
            for (int row = 0; row < rows; row++)
                for (int column = 0; column < columns; column++)
                {
                    float x = column * Step - Spill - 0.5f, z = row * Step - Spill - 0.5f;
                    // Zero on the rim, so the thickness falls to nothing there.
                    float inside = Math.Min(Math.Min(column, columns - 1 - column), Math.Min(row, rows - 1 - row)) * Step;
                    float billow = Noise.Fractal(x * 0.9f, z * 0.9f, 2, 0, Seed * Layers + layer);
                    // Each layer up loses another 0.14, which makes 0.42 at the top, so only
                    // strong billows reach it.
                    float thickness = Math.Clamp(inside * 2.2f * billow, 0, 1) * Math.Clamp(2.4f * billow - 0.3f - layer * 0.14f, 0, 1);
                    b.Paint = b.Paint with { Tint = thickness };
                    b.Add(new Vector3(x, Height * layer / (Layers - 1), z), Vector3.UnitY, Vector3.One, new Vector2(x, z));
                }
            b.Sheet(Vector3.UnitY, first, columns, rows);
        }
    }
}
