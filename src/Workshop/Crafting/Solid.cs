namespace Rendmark.Workshop;

/// <summary>
/// A shape given by the distance to its surface, negative inside, with a box that surely holds it. Such shapes melt into
/// one another, which gives figures the look of a cast and painted miniature.
/// </summary>
public sealed record Solid(Func<Vector3, float> Distance, Box Bounds)
{
    public static Solid Ball(Vector3 center, float radius) => Ellipsoid(center, new Vector3(radius));

    /// <param name="turn">Degrees around x, y and z.</param>
    public static Solid Ellipsoid(Vector3 center, Vector3 radii, Vector3 turn = default)
    {
        Quaternion back = Quaternion.Conjugate(Angles.ToRotation(turn));
        float least = MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)), most = MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z));
        return new Solid(point =>
        {
            Vector3 p = Vector3.Transform(point - center, back);
            float near = (p / radii).Length(), slope = (p / (radii * radii)).Length();
            return slope < 1e-6f ? -least : near * (near - 1) / slope;
        }, Box.Around(center, new Vector3(most * 2)));
    }

    /// <summary>A tapering limb with round ends.</summary>
    public static Solid Limb(Vector3 from, Vector3 to, float radiusFrom, float radiusTo)
    {
        Vector3 axis = to - from;
        float length2 = Vector3.Dot(axis, axis), taper = radiusFrom - radiusTo, slope = length2 - taper * taper, inverse = 1 / length2;
        var reach = new Vector3(MathF.Max(radiusFrom, radiusTo));
        return new Solid(point =>
        {
            Vector3 p = point - from;
            float y = Vector3.Dot(p, axis), z = y - length2;
            Vector3 across = p * length2 - axis * y;
            float x2 = Vector3.Dot(across, across), y2 = y * y * length2, z2 = z * z * length2;
            float edge = MathF.Sign(taper) * taper * taper * x2;
            if (MathF.Sign(z) * slope * z2 > edge) return MathF.Sqrt(x2 + z2) * inverse - radiusTo;
            if (MathF.Sign(y) * slope * y2 < edge) return MathF.Sqrt(x2 + y2) * inverse - radiusFrom;
            return (MathF.Sqrt(x2 * slope * inverse) + y * taper) * inverse - radiusFrom;
        }, new Box(Vector3.Min(from, to) - reach, Vector3.Max(from, to) + reach));
    }

    public static Solid Block(Vector3 center, Vector3 half, float round = 0.02f, Vector3 turn = default)
    {
        Quaternion back = Quaternion.Conjugate(Angles.ToRotation(turn));
        Vector3 inner = half - new Vector3(round);
        return new Solid(point =>
        {
            Vector3 away = Vector3.Abs(Vector3.Transform(point - center, back)) - inner;
            return Vector3.Max(away, Vector3.Zero).Length() + MathF.Min(MathF.Max(away.X, MathF.Max(away.Y, away.Z)), 0) - round;
        }, Box.Around(center, new Vector3(half.Length() * 2)));
    }

    /// <param name="squash">How deep the ring is, front to back, against its width.</param>
    public static Solid Ring(Vector3 center, float radius, float thickness, Vector3 turn = default, float squash = 1)
    {
        Quaternion back = Quaternion.Conjugate(Angles.ToRotation(turn));
        return new Solid(point =>
        {
            Vector3 p = Vector3.Transform(point - center, back);
            float away = MathF.Sqrt(p.X * p.X + p.Z * p.Z / (squash * squash)) - radius;
            return (MathF.Sqrt(away * away + p.Y * p.Y) - thickness) * MathF.Min(1, squash);
        }, Box.Around(center, new Vector3((radius + thickness) * 2)));
    }

    /// <summary>
    /// Cloth that hangs around a leaning axis, given by (height, radius) points from the hem up. It is flatter front to
    /// back, and its folds deepen towards the hem.
    /// </summary>
    /// <param name="ragged">How far the hem is torn.</param>
    /// <param name="seed">Turns the folds, so that two cloths differ.</param>
    public static Solid Drape(Vector3 foot, Vector3 lean, Vector2[] profile, float depth = 0.8f, int folds = 7, float fold = 0.1f,
        float ragged = 0, float seed = 0)
    {
        float low = profile[0].X, high = profile[^1].X, widest = profile.Max(point => point.Y) * (1 + fold) + 0.02f;
        return new Solid(point =>
        {
            float rise = Math.Clamp((point.Y - foot.Y - low) / (high - low), 0, 1);
            Vector3 p = point - foot - lean * rise * rise;
            p.Z /= depth;
            float angle = MathF.Atan2(p.Z, p.X);
            float hem = low + ragged * MathF.Abs(MathF.Sin(angle * folds / 2 + seed * 3));
            float radius = RadiusAt(profile, p.Y) * (1 + fold * (1 - rise) * MathF.Sin(angle * folds + seed + p.Y * 2));
            float side = (MathF.Sqrt(p.X * p.X + p.Z * p.Z) - radius) * 0.75f, ends = MathF.Max(hem - p.Y, p.Y - high);
            return MathF.Min(MathF.Max(side, ends), 0) + new Vector2(MathF.Max(side, 0), MathF.Max(ends, 0)).Length() - 0.006f;
        }, new Box(foot + new Vector3(-widest, low, -widest) + Vector3.Min(lean, Vector3.Zero),
            foot + new Vector3(widest, high + 0.01f, widest) + Vector3.Max(lean, Vector3.Zero)));
    }

    /// <summary>One shape of several, whose seams are filled in over a distance.</summary>
    public static Solid Melt(float seam, params Solid[] parts) => new(point =>
    {
        float distance = parts[0].Distance(point);
        for (int i = 1; i < parts.Length; i++)
        {
            float other = parts[i].Distance(point), filling = MathF.Max(seam - MathF.Abs(distance - other), 0) / seam;
            distance = MathF.Min(distance, other) - filling * filling * seam / 4;
        }
        return distance;
    }, parts.Select(part => part.Bounds).Aggregate((all, box) => all.Union(box)));

    /// <summary>This shape with another one cut out of it.</summary>
    public Solid Without(Solid other, float seam = 0.02f) => this with
    {
        Distance = point =>
        {
            float distance = Distance(point), hole = -other.Distance(point);
            float filling = MathF.Max(seam - MathF.Abs(distance - hole), 0) / seam;
            return MathF.Max(distance, hole) + filling * filling * seam / 4;
        },
    };

    /// <summary>What lies in both shapes.</summary>
    public Solid Within(Solid other) => new(point => MathF.Max(Distance(point), other.Distance(point)),
        new Box(Vector3.Max(Bounds.Min, other.Bounds.Min), Vector3.Min(Bounds.Max, other.Bounds.Max)));

    private static float RadiusAt(Vector2[] profile, float height)
    {
        int i = 0;
        while (i < profile.Length - 2 && height > profile[i + 1].X) i++;
        float part = Math.Clamp((height - profile[i].X) / (profile[i + 1].X - profile[i].X), 0, 1);
        return float.Lerp(profile[i].Y, profile[i + 1].Y, (Numbers.SmoothStep(part) + part) / 2);
    }
}
