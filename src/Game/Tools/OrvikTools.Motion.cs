// Places, distances and the slowing down of moving cameras.
public static partial class OrvikTools
{
    public static bool ApproximatelyEquals(Vector3 a, Vector3 b) =>
        Numbers.NearlyEqual(a.X, b.X) && Numbers.NearlyEqual(a.Y, b.Y) && Numbers.NearlyEqual(a.Z, b.Z);

    public static bool ApproximatelyEquals(Quaternion a, Quaternion b) =>
        Numbers.NearlyEqual(a.X, b.X) && Numbers.NearlyEqual(a.Y, b.Y)
        && Numbers.NearlyEqual(a.Z, b.Z) && Numbers.NearlyEqual(a.W, b.W);

    public static bool IsInsideSphere(Vector3 origin, float radius, Vector3 point) => Vector3.Distance(origin, point) <= radius;

    /// <summary>The way from the origin to the closest point of the sphere; none from the very middle.</summary>
    public static Vector3 ClosestPointOnSphere(Vector3 origin, float radius, Vector3 point)
    {
        Vector3 offset = point - origin;
        return offset.Length() < 0.00001f ? Vector3.Zero : Vector3.Normalize(offset) * radius;
    }

    /// <summary>Slows a velocity down and returns how far it carries in this time.</summary>
    public static Vector3 SpringDampen(ref Vector3 velocity, float strength, float deltaTime)
    {
        float milliseconds = SpringSteps(deltaTime);
        float factor = 1 - strength * 0.001f;
        float total = MathF.Pow(factor, milliseconds);
        // Without strength nothing slows down, and the fraction would be 0 / 0.
        float duration = strength == 0 ? milliseconds : (total - 1) / MathF.Log(factor);
        Vector3 displacement = velocity * duration * 0.06f;
        velocity *= total;
        return displacement;
    }

    /// <summary>Draws a value closer to another one, by the same share in each millisecond.</summary>
    public static float SpringLerp(float from, float to, float strength, float deltaTime)
    {
        float share = Numbers.Clamp(strength * 0.001f, 0, 1);
        for (int step = SpringSteps(deltaTime); step > 0; step--) from += (to - from) * share;
        return from;
    }

    // After a long frame things move on by one second at most.
    private static int SpringSteps(float deltaTime) => Numbers.Round(MathF.Min(deltaTime, 1) * 1000);
}
