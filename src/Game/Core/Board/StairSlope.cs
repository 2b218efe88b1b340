namespace Orvik.Core;

/// <summary>
/// The slope of a staircase, from the middle of the cell at its foot. Marks of cells lie on steps that would hide them.
/// </summary>
public sealed class StairSlope : Component
{
    /// <summary>The edges of the steps stand out of the slope by about so much of the rise.</summary>
    private const float HeightOfStep = 0.17f;

    private static readonly List<StairSlope> Present = [];

    public float Width = 1;
    public float Run = 1;
    public float Rise = 1;

    /// <summary>Puts the mark of a cell on the steps that cover the cell, if any do.</summary>
    /// <param name="view">Only on steps that lead up this way: seen from the side, the mark would lie across the cell behind.</param>
    public static void Lift(Transform mark, Vector3 view)
    {
        Vector3 cell = mark.Position;
        foreach (StairSlope slope in Present)
            if (slope.Covers(slope.Transform.ToLocalPoint(cell)) && slope.LeadsUp(view)) slope.Stretch(mark);
    }

    protected override void OnEnabled() => Present.Add(this);

    protected override void OnDisabled() => Present.Remove(this);

    private bool Covers(Vector3 cell) =>
        MathF.Abs(cell.Y) < 0.5f && cell.X > -0.5f && cell.X < Width - 0.5f && cell.Z > -0.5f && cell.Z < Run - 0.5f;

    private bool LeadsUp(Vector3 view) => Vector3.Dot(Transform.Forward, view) > MathF.Abs(Vector3.Dot(Transform.Right, view));

    /// <summary>Stretches the mark up the steps, so that it covers its cell as seen from above.</summary>
    private void Stretch(Transform mark)
    {
        Vector3 cell = Transform.ToLocalPoint(mark.Position);
        mark.Position = Transform.ToWorldPoint(cell with { Y = Rise * ((cell.Z + 0.5f) / Run + HeightOfStep) });
        Vector3 up = Vector3.Transform(Vector3.Normalize(new Vector3(0, Run, -Rise)), Transform.Rotation);
        mark.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(Vector3.UnitY, up)), MathF.Acos(up.Y));
        float stretch = 1 / up.Y;
        mark.LocalScale = MathF.Abs(up.X) > MathF.Abs(up.Z) ? new Vector3(stretch, 1, 1) : new Vector3(1, 1, stretch);
        // The steps face the players, so its text would seem twice as high as those on the ground.
        if (mark.Object.FindBelow<WorldText>() is { } text) text.Transform.LocalScale *= new Vector3(1, up.Y * up.Y, 1);
    }
}
