namespace Rendmark.Workshop;

/// <summary>
/// Works out the light that never changes: how open a place is to the sky, how much it sees of the lamp, whose size
/// makes the shadows soft, and what reaches it from the fires.
/// </summary>
public sealed class LightBaker(RayTree scene, Vector3 lamp, float lampRadius, IReadOnlyList<FireLight> fires)
{
    private const int SkyRays = 40, LampRays = 10, FireRays = 2;
    private const float SkyReach = 2.4f;
    private const float GoldenAngle = 2.39996f;

    /// <summary>Half a ball of directions around z, more of them near its top, where more light comes from.</summary>
    private static readonly Vector3[] Sky = [.. Enumerable.Range(0, SkyRays).Select(i =>
    {
        float radius = MathF.Sqrt((i + 0.5f) / SkyRays);
        (float sin, float cos) = MathF.SinCos(i * GoldenAngle);
        return new Vector3(radius * cos, radius * sin, MathF.Sqrt(1 - radius * radius));
    })];

    /// <param name="isBuried">True when the place lies inside some solid.</param>
    /// <param name="seed">Gives neighbours different rays, which hides their small number.</param>
    public Vector4 LightAt(Vector3 place, Vector3 normal, int seed, out bool isBuried)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        float turn = Noise.Hash(seed) * MathF.Tau;
        float open = GetOpenness(place, normal, side, turn, out isBuried);
        Vector2 fire = GetFireLight(place, normal, seed);
        return new Vector4(open, GetLampSeen(place, normal, turn), fire.X, fire.Y);
    }

    private float GetOpenness(Vector3 place, Vector3 normal, Vector3 side, float turn, out bool isBuried)
    {
        Vector3 up = Vector3.Cross(normal, side);
        (float sin, float cos) = MathF.SinCos(turn);
        float open = 0;
        int backs = 0;
        foreach (Vector3 ray in Sky)
        {
            Vector3 direction = side * (ray.X * cos - ray.Y * sin) + up * (ray.X * sin + ray.Y * cos) + normal * ray.Z;
            float free = scene.Distance(new Ray(place, direction), SkyReach, out bool fromBehind) / SkyReach;
            if (fromBehind) backs++;
            // Near things darken more.
            open += MathF.Sqrt(free);
        }
        isBuried = backs > SkyRays / 2;
        return open / SkyRays;
    }

    private float GetLampSeen(Vector3 place, Vector3 normal, float turn)
    {
        Vector3 towards = Vector3.Normalize(lamp - place);
        if (Vector3.Dot(towards, normal) < -0.25f) return 0;
        Vector3 right = Vector3.Normalize(Vector3.Cross(towards, Vector3.UnitZ)), above = Vector3.Cross(right, towards);
        int seen = 0;
        for (int i = 0; i < LampRays; i++)
        {
            float radius = lampRadius * MathF.Sqrt((i + 0.5f) / LampRays);
            (float sin, float cos) = MathF.SinCos(i * GoldenAngle + turn);
            if (!scene.IsBlocked(place, lamp + (right * cos + above * sin) * radius)) seen++;
        }
        return seen / (float)LampRays;
    }

    private Vector2 GetFireLight(Vector3 place, Vector3 normal, int seed)
    {
        Vector2 sum = Vector2.Zero;
        foreach (FireLight fire in fires)
        {
            Vector3 towards = fire.Position - place;
            float distance = towards.Length();
            float facing = Vector3.Dot(towards / distance, normal) * 0.75f + 0.25f;
            if (distance > fire.Reach || facing <= 0) continue;
            int free = 0;
            for (int i = 0; i < FireRays; i++)
            {
                var jitter = new Vector3(Noise.Hash(seed, i, 1), Noise.Hash(seed, i, 2), Noise.Hash(seed, i, 3)) - new Vector3(0.5f);
                if (!scene.IsBlocked(place, fire.Position + jitter * 0.14f)) free++;
            }
            float fall = 1 - distance / fire.Reach;
            float strength = 1.15f * fire.Strength * facing * fall * fall / (0.55f + distance * distance * 0.7f) * free / FireRays;
            if (fire.Group == 0) sum.X += strength;
            else sum.Y += strength;
        }
        return sum;
    }
}
