namespace Orvik.Qelm;

/// <summary>Finds room for a new figure among the spaces that an author has marked.</summary>
internal static class SpawnSpaces
{
    private const float SamePlace = 1e-10f;

    /// <summary>
    /// The spaces for one figure, by chance; none when it doesn't fit. It stands on another only where there is no room beside:
    /// then the players find a place.
    /// </summary>
    public static List<Transform> GetEligibleSpaces(EnemySize size, List<Transform> eligible)
    {
        List<Transform> free = eligible.FindAll(space => !IsTaken(space));
        List<Transform> spaces = ChooseAmong(size, free);
        return spaces.Count > 0 || free.Count == eligible.Count ? spaces : ChooseAmong(size, eligible);
    }

    /// <summary>Only of enemies that haven't acted yet is it known where they stand.</summary>
    private static bool IsTaken(Transform space) =>
        GameData.Game.Enemies.Exists(enemy => enemy.SpawnPositions.Exists(place => IsAt(place, space.Position)));

    private static List<Transform> ChooseAmong(EnemySize size, List<Transform> eligible) => size switch
    {
        EnemySize.OneByOne => OrvikTools.GetRandomElement(eligible) is { } space ? [space] : [],
        EnemySize.TwoByOne => ChoosePair(eligible),
        EnemySize.TwoByTwo => OrvikTools.GetRandomElement(FindSquares(eligible)) ?? [],
        _ => []
    };

    public static bool IsAt(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < SamePlace;

    private static List<Transform> ChoosePair(List<Transform> eligible)
    {
        List<Transform> candidates = eligible.FindAll(space => eligible.Exists(other => AreAdjacent(space, other)));
        if (OrvikTools.GetRandomElement(candidates) is not { } first) return [];
        return [first, OrvikTools.GetRandomElement(candidates.FindAll(other => AreAdjacent(first, other)))!];
    }

    /// <summary>Each square once, beginning with two opposite corners.</summary>
    private static List<List<Transform>> FindSquares(List<Transform> eligible)
    {
        var squares = new List<List<Transform>>();
        foreach (Transform a in eligible)
            foreach (Transform b in eligible)
                if (AreDiagonal(a, b) && FindSquare(a, b, eligible) is { } square && !squares.Exists(known => !known.Except(square).Any()))
                    squares.Add(square);
        return squares;
    }

    private static List<Transform>? FindSquare(Transform a, Transform b, List<Transform> eligible)
    {
        foreach (Transform c in eligible)
            if (IsCorner(c, a, b) && eligible.Find(space => IsAt(space.Position, GetFourthCorner(a, b, c))) is { } d) return [a, b, c, d];
        return null;
    }

    private static Vector3 GetFourthCorner(Transform a, Transform b, Transform c)
    {
        Cell3 step = CellOf(b) - CellOf(c);
        return a.Position + new Vector3(step.X, a.Position.Y - c.Position.Y, step.Z);
    }

    private static bool AreAdjacent(Transform a, Transform b)
    {
        Cell3 step = CellOf(a) - CellOf(b);
        return Math.Abs(step.X) + Math.Abs(step.Z) == 1;
    }

    private static bool AreDiagonal(Transform a, Transform b)
    {
        Cell3 step = CellOf(a) - CellOf(b);
        return Math.Abs(step.X) == 1 && Math.Abs(step.Z) == 1;
    }

    private static bool IsCorner(Transform corner, Transform a, Transform b)
    {
        (Cell3 c, Cell3 s, Cell3 t) = (CellOf(corner), CellOf(a), CellOf(b));
        return c.X == s.X && c.Z == t.Z || c.Z == s.Z && c.X == t.X;
    }

    private static Cell3 CellOf(Transform space) => Cell3.Nearest(space.Position);
}
