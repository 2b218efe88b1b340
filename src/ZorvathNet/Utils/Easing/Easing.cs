namespace ZorvathNet.Utils;

/// <summary>
/// Routines that ease things from where they are to a target, which they reach exactly. Without a curve they go evenly.
/// A thing that is destroyed on the way is left alone; the routine still goes on to its completion.
/// </summary>
public static partial class Easing
{
    public static IEnumerator EaseFromTo(float from, float to, float duration, Easer? ease, Action<float> callback,
        Action? completion = null) =>
        Run(() => from, callback, to, float.Lerp, duration, ease, completion);

    public static IEnumerator EaseFromTo(Vector2 from, Vector2 to, float duration, Easer? ease,
        Action<Vector2> callback, Action? completion = null) =>
        Run(() => from, callback, to, Vector2.Lerp, duration, ease, completion);

    public static IEnumerator MoveTo(Transform thing, Vector3 target, float duration, Easer? ease = null, Action? completion = null) =>
        Run(thing, () => thing.LocalPosition, place => thing.LocalPosition = place, target, Vector3.Lerp, duration, ease, completion);

    /// <summary>The completion gets the arguments.</summary>
    public static IEnumerator MoveTo(Transform thing, Vector3 target, float duration, Easer? ease,
        Action<object[]> completion, params object[] arguments) =>
        MoveTo(thing, target, duration, ease, () => completion(arguments));

    public static IEnumerator MoveFrom(Transform thing, Vector3 start, float duration, Easer? ease = null)
    {
        Vector3 target = thing.LocalPosition;
        thing.LocalPosition = start;
        return MoveTo(thing, target, duration, ease);
    }

    public static IEnumerator ScaleTo(Transform thing, Vector3 target, float duration, Easer? ease = null, Action? completion = null) =>
        Run(thing, () => thing.LocalScale, scale => thing.LocalScale = scale, target, Vector3.Lerp, duration, ease, completion);

    public static IEnumerator ScaleFrom(Transform thing, Vector3 start, float duration, Easer? ease = null)
    {
        Vector3 target = thing.LocalScale;
        thing.LocalScale = start;
        return ScaleTo(thing, target, duration, ease);
    }

    /// <summary>Takes the short way round and never overshoots.</summary>
    public static IEnumerator RotateTo(Transform thing, Quaternion target, float duration, Easer? ease = null) =>
        Run(thing, () => thing.LocalRotation, rotation => thing.LocalRotation = rotation, target, Turn, duration, ease, null);

    public static IEnumerator RotateFrom(Transform thing, Quaternion start, float duration, Easer? ease = null)
    {
        Quaternion target = thing.LocalRotation;
        thing.LocalRotation = start;
        return RotateTo(thing, target, duration, ease);
    }

    /// <summary>Moves along a bow that the control point pulls to its side.</summary>
    public static IEnumerator CurveTo(Transform thing, Vector3 control, Vector3 target, float duration, Easer? ease = null) =>
        Run(thing, () => thing.LocalPosition, place => thing.LocalPosition = place, target,
            (from, to, part) => Vector3.Lerp(Vector3.Lerp(from, control, part), Vector3.Lerp(control, to, part), part),
            duration, ease, null);

    public static IEnumerator CurveFrom(Transform thing, Vector3 control, Vector3 start, float duration, Easer? ease = null)
    {
        Vector3 target = thing.LocalPosition;
        thing.LocalPosition = start;
        return CurveTo(thing, control, target, duration, ease);
    }

    public static IEnumerator ScaleLayoutTo(LayoutElement element, float minWidth, float minHeight,
        float duration, Easer? ease, Action? completion = null) =>
        Run(element, () => element.MinSize, size => element.MinSize = size, new(minWidth, minHeight),
            Vector2.Lerp, duration, ease, completion);

    public static IEnumerator ScaleRectransformTo(LayoutRect rect, float width, float height, float duration,
        Easer? ease, Action? completion = null) =>
        Run(rect, () => rect.Size, size => rect.Size = size, new(width, height), Vector2.Lerp, duration, ease, completion);

    public static IEnumerator Shake(Transform thing, float amount, float duration) => Shake(thing, new Vector3(amount), duration);

    /// <summary>Moves the thing about at random, up to the amount along each axis, and puts it back.</summary>
    public static IEnumerator Shake(Transform thing, Vector3 amount, float duration)
    {
        Vector3 rest = thing.LocalPosition;
        for (float left = duration; left > 0 && thing.Exists();)
        {
            left -= Clock.FrameTime;
            thing.LocalPosition = rest + amount * new Vector3(AnyPart(), AnyPart(), AnyPart());
            yield return null;
        }
        if (thing.Exists()) thing.LocalPosition = rest;
    }

    public static IEnumerator Wait(float duration)
    {
        for (float left = duration; left > 0; left -= Clock.FrameTime) yield return null;
    }

    public static IEnumerator WaitUntil(Func<bool> predicate)
    {
        while (!predicate()) yield return null;
    }

    private static IEnumerator Run<T>(Component owner, Func<T> read, Action<T> write, T target, Func<T, T, float, T> mix,
        float duration, Easer? ease, Action? completion) =>
        Run(read, value => { if (owner.Exists()) write(value); }, target, mix, duration, ease, completion);

    private static IEnumerator Run<T>(Func<T> read, Action<T> write, T target, Func<T, T, float, T> mix,
        float duration, Easer? ease, Action? completion)
    {
        ease ??= Ease.Linear;
        T start = read();
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed = MathF.Min(elapsed + Clock.FrameTime, duration);
            write(mix(start, target, ease(elapsed / duration)));
            yield return null;
        }
        write(target);
        completion?.Invoke();
    }

    private static Quaternion Turn(Quaternion from, Quaternion to, float part) => Quaternion.Lerp(from, to, Numbers.Clamp(part, 0, 1));

    private static float AnyPart() => Random.Shared.NextSingle() * 2 - 1;
}
