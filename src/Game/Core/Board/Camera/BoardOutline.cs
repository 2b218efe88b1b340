namespace Orvik.Core;

/// <summary>
/// The back left of the board as it is seen from its first place. It slants away from the corner of the window, so a panel that
/// hangs there takes less from the board than a whole strip.
/// </summary>
internal sealed class BoardOutline
{
    /// <summary>The left corners of a cell, from its middle.</summary>
    private static readonly Vector3 FrontCorner = new(-0.5f, 0, -0.5f), BackCorner = new(-0.5f, 0, 0.5f);

    /// <summary>From the left to the top, in steps of five degrees.</summary>
    private static readonly Vector2[] Directions = [.. Enumerable.Range(0, 19)
        .Select(step => float.DegreesToRadians(5 * step)).Select(angle => new Vector2(-MathF.Cos(angle), MathF.Sin(angle)))];

    /// <summary>How far the board reaches in each direction, from the lower right corner of its picture.</summary>
    private readonly float[] _reaches;

    /// <param name="cells">All of the board.</param>
    /// <param name="height">Of what stands on the last row or closes it, such as the wall of a house.</param>
    /// <param name="rulers">The names of rows and columns.</param>
    /// <param name="toEye">Leads from the world to the camera.</param>
    /// <param name="foot">The lower right corner of the board's picture, in tangents of the angles from the line of sight.</param>
    public BoardOutline(IEnumerable<Cell3> cells, float height, List<WorldText> rulers, Matrix4x4 toEye, Vector2 foot)
    {
        IEnumerable<Vector3> places = cells.Select(cell => cell.ToVector())
            .SelectMany(cell => (Vector3[])[cell + FrontCorner, cell + BackCorner, cell + BackCorner + Vector3.UnitY * height])
            .Concat(rulers.SelectMany(ruler => (Vector3[])[ruler.Bounds.Min, ruler.Bounds.Max]));
        Vector2[] seen = [.. places.Select(place => Vector3.Transform(place, toEye))
            .Select(place => new Vector2(place.X, place.Y) / place.Z)];
        _reaches = Array.ConvertAll(Directions, direction => seen.Max(point => Vector2.Dot(direction, point - foot)));
    }

    /// <summary>The pixels per tangent at which a board with its foot there just touches the panel's lower right corner.</summary>
    public float PixelsBeside(Vector2 panel, Vector2 foot)
    {
        float most = 0;
        for (int i = 0; i < _reaches.Length; i++) most = MathF.Max(most, Vector2.Dot(Directions[i], panel - foot) / _reaches[i]);
        return most;
    }

    /// <summary>Moves the board's foot towards the farthest place that it may have, only until the panel covers nothing.</summary>
    public Vector2 MakeWay(Vector2 panel, Vector2 foot, Vector2 farthest, float pixels)
    {
        float least = 1;
        for (int i = 0; i < _reaches.Length; i++)
        {
            float missing = _reaches[i] * pixels - Vector2.Dot(Directions[i], panel - foot);
            if (missing <= 0) return foot;
            float gained = Vector2.Dot(Directions[i], foot - farthest);
            if (gained > 0) least = MathF.Min(least, missing / gained);
        }
        return Vector2.Lerp(foot, farthest, least);
    }
}
