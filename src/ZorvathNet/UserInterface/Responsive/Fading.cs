namespace ZorvathNet.UserInterface;

/// <summary>Even fades of whole groups.</summary>
internal static class Fading
{
    /// <param name="seconds">For the whole way between 0 and 1.</param>
    public static IEnumerator FadeRoutine(this OpacityGroup group, float from, float to, float seconds, Action? completion)
    {
        for (group.Alpha = from; group.Alpha != to;)
        {
            yield return Wait.Frame;
            float step = Clock.FrameTime / seconds;
            group.Alpha = MathF.Abs(to - group.Alpha) <= step ? to : group.Alpha + MathF.CopySign(step, to - group.Alpha);
        }
        completion?.Invoke();
    }
}
