namespace Rendmark.Workshop;

/// <summary>Deep fog that comes from the left and ends at the origin, in sheets of which the higher lag behind.</summary>
public sealed class FogFront : Model
{
    private const int Sheets = 6;
    private const float Step = 0.5f, Fade = 2;

    /// <summary>How far it reaches to the left, and how many rows it covers.</summary>
    public Cell Size = new(8, 7);

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        int columns = (int)((Size.X + Fade) / Step) + 1, rows = (int)((Size.Y + Fade) / Step) + 1;
        for (int sheet = 0; sheet < Sheets; sheet++)
        {
            int first = b.Vertices.Count;
            for (int row = 0; row < rows; row++)
                for (int column = 0; column < columns; column++)
                {
                    float behind = (columns - 1 - column) * Step, z = row * Step - Fade / 2 - 0.5f;
                    float edge = MathF.Min(column, Math.Min(row, rows - 1 - row)) * Step / Fade;
                    b.Paint = b.Paint with { Tint = Math.Clamp(MathF.Min(edge, (behind - sheet * 0.15f) * 2), 0, 1) };
                    b.Add(new Vector3(-behind, 0.1f + sheet * 0.16f, z), Vector3.UnitY, Vector3.One, new Vector2(-behind, z));
                }
            b.Sheet(Vector3.UnitY, first, columns, rows);
        }
    }
}
