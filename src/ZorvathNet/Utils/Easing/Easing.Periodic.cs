namespace ZorvathNet.Utils;

/// <summary>
/// Values that come back again and again with the game's time. A period lasts the duration; the offset is the part of a
/// period by which a value is ahead, so that neighbours need not move alike.
/// </summary>
public static partial class Easing
{
    /// <summary>Rises evenly from one value to the other, then starts anew.</summary>
    public static float Loop(float duration, float from, float to, float offsetPercent = 0) =>
        float.Lerp(from, to, LoopPart(duration, offsetPercent));

    public static Vector3 Loop(float duration, Vector3 from, Vector3 to, float offsetPercent = 0) =>
        Vector3.Lerp(from, to, LoopPart(duration, offsetPercent));

    public static Quaternion Loop(float duration, Quaternion from, Quaternion to, float offsetPercent = 0) =>
        Turn(from, to, LoopPart(duration, offsetPercent));

    /// <summary>Swings softly between the values, from the middle upwards.</summary>
    public static float Wave(float duration, float from, float to, float offsetPercent = 0) =>
        float.Lerp(from, to, WavePart(duration, offsetPercent));

    public static Vector3 Wave(float duration, Vector3 from, Vector3 to, float offsetPercent = 0) =>
        Vector3.Lerp(from, to, WavePart(duration, offsetPercent));

    public static Quaternion Wave(float duration, Quaternion from, Quaternion to, float offsetPercent = 0) =>
        Turn(from, to, WavePart(duration, offsetPercent));

    private static float LoopPart(float duration, float offset)
    {
        float periods = Clock.Now / duration + offset;
        return periods - MathF.Floor(periods);
    }

    private static float WavePart(float duration, float offset) =>
        0.5f + 0.5f * MathF.Sin(MathF.Tau * LoopPart(duration, offset));
}
