namespace Orvik.Core;

/// <summary>
/// The board as it is seen from its first place. Its sides slant, so panels in two corners of the window take less from it than
/// whole strips would.
/// </summary>
internal sealed class BoardOutline
{
    private const int StepsToFit = 8, StepsToMakeWay = 16;

    private static readonly float[] AcrossCell = [-0.5f, 0, 0.5f];

    /// <summary>What a panel in the upper left corner can cover first, in tangents from the middle of the board's picture.</summary>
    private readonly Vector2[] _upperLeft;

    private readonly Vector2[] _lowerRight;

    private readonly Area _whole;

    /// <param name="cells">All of the board.</param>
    /// <param name="height">Of what stands on the last row or closes it, such as the wall of a house.</param>
    /// <param name="rulers">The names of rows and columns.</param>
    /// <param name="toEye">Leads from the world to the camera.</param>
    /// <param name="picture">The whole board, in tangents of the angles from the line of sight.</param>
    public BoardOutline(IEnumerable<Cell3> cells, float height, List<WorldText> rulers, Matrix4x4 toEye, Area picture)
    {
        IEnumerable<Vector3> places = cells.Select(cell => cell.ToVector())
            .SelectMany(cell => AcrossCell.SelectMany(x => AcrossCell.Select(z => cell + new Vector3(x, 0, z))))
            .SelectMany(place => (Vector3[])[place, place + Vector3.UnitY * height])
            .Concat(rulers.SelectMany(ruler => (Vector3[])[ruler.Bounds.Min, ruler.Bounds.Max]));
        Vector2[] seen = [.. places.Select(place => Vector3.Transform(place, toEye))
            .Select(place => new Vector2(place.X, place.Y) / place.Z - picture.Center)];
        _upperLeft = [.. FindUpperLeft(seen)];
        _lowerRight = [.. FindUpperLeft(seen.Select(point => -point)).Select(point => -point)];
        _whole = new Area(-picture.Width / 2, -picture.Height / 2, picture.Width, picture.Height);
    }

    /// <summary>The largest picture that has a place there, and the place of its middle that is nearest to the wish.</summary>
    public (float Pixels, Vector2 Middle) Fit(BoardRoom room, Vector2 wish, float least, float most)
    {
        if (FindMiddle(room, wish, most) is { } unchanged) return (most, unchanged);
        for (int i = 0; i < StepsToFit; i++)
        {
            float half = (least + most) / 2;
            if (FindMiddle(room, wish, half) == null) most = half;
            else least = half;
        }
        return (least, FindMiddle(room, wish, least) ?? room.Whole.Center);
    }

    /// <summary>The picture that has a place there and differs least from this one, measured where it moves most.</summary>
    public (float Pixels, Vector2 Middle) MakeWay(BoardRoom room, Vector2 middle, float least, float pixels)
    {
        (float Pixels, Vector2 Middle) best = (least, room.Whole.Center);
        float leastChange = float.MaxValue;
        for (int i = 0; i <= StepsToMakeWay; i++)
        {
            float size = float.Lerp(pixels, least, (float)i / StepsToMakeWay);
            if (FindMiddle(room, middle, size) is not { } place) continue;
            float change = Vector2.Distance(middle, place) + (pixels - size) * _whole.Size.Length() / 2;
            if (change < leastChange) (best, leastChange) = ((size, place), change);
        }
        return best;
    }

    /// <summary>The points that have no other one to their upper left, from left to right.</summary>
    private static IEnumerable<Vector2> FindUpperLeft(IEnumerable<Vector2> points)
    {
        float highest = float.NegativeInfinity;
        foreach (Vector2 point in points.OrderBy(point => point.X).ThenByDescending(point => point.Y))
        {
            if (point.Y <= highest) continue;
            highest = point.Y;
            yield return point;
        }
    }

    /// <summary>Null when a picture of this size is covered wherever it lies.</summary>
    private Vector2? FindMiddle(BoardRoom room, Vector2 wish, float pixels)
    {
        Area whole = room.Whole;
        Vector2 lowest = new Vector2(whole.X, whole.Y) - new Vector2(_whole.X, _whole.Y) * pixels;
        Vector2 highest = new Vector2(whole.Right, whole.Top) - new Vector2(_whole.Right, _whole.Top) * pixels;
        if (lowest.X > highest.X || lowest.Y > highest.Y) return null;

        Vector2? nearest = null;
        Try(wish.Y);
        // Elsewhere it can only be nearer where a part of the board just slips below or above a panel.
        foreach (Vector2 point in _upperLeft) Try(room.UpperLeft.Y - point.Y * pixels);
        foreach (Vector2 point in _lowerRight) Try(room.LowerRight.Y - point.Y * pixels);
        return nearest;

        void Try(float height)
        {
            float y = Math.Clamp(height, lowest.Y, highest.Y), left = lowest.X, right = highest.X;
            foreach (Vector2 point in _upperLeft)
                if (y + point.Y * pixels > room.UpperLeft.Y + 0.5f) left = MathF.Max(left, room.UpperLeft.X - point.X * pixels);
            foreach (Vector2 point in _lowerRight)
                if (y + point.Y * pixels < room.LowerRight.Y - 0.5f) right = MathF.Min(right, room.LowerRight.X - point.X * pixels);
            if (left > right) return;
            Vector2 place = new(Math.Clamp(wish.X, left, right), y);
            if (nearest is not { } best || Vector2.Distance(wish, place) < Vector2.Distance(wish, best)) nearest = place;
        }
    }
}
