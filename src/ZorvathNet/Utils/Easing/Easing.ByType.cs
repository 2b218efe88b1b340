namespace ZorvathNet.Utils;

/// <summary>The same routines for curves that a setting names.</summary>
public static partial class Easing
{
    public static IEnumerator EaseFromTo(float from, float to, float duration, EaseType ease,
        Action<float> callback, Action? completion = null) =>
        EaseFromTo(from, to, duration, Ease.FromType(ease), callback, completion);

    public static IEnumerator EaseFromTo(Vector2 from, Vector2 to, float duration, EaseType ease,
        Action<Vector2> callback, Action? completion = null) =>
        EaseFromTo(from, to, duration, Ease.FromType(ease), callback, completion);

    public static IEnumerator MoveTo(Transform thing, Vector3 target, float duration, EaseType ease, Action? completion = null) =>
        MoveTo(thing, target, duration, Ease.FromType(ease), completion);

    public static IEnumerator MoveTo(Transform thing, Vector3 target, float duration, EaseType ease,
        Action<object[]> completion, params object[] arguments) =>
        MoveTo(thing, target, duration, Ease.FromType(ease), completion, arguments);

    public static IEnumerator MoveFrom(Transform thing, Vector3 start, float duration, EaseType ease) =>
        MoveFrom(thing, start, duration, Ease.FromType(ease));

    public static IEnumerator ScaleTo(Transform thing, Vector3 target, float duration, EaseType ease, Action? completion = null) =>
        ScaleTo(thing, target, duration, Ease.FromType(ease), completion);

    public static IEnumerator ScaleFrom(Transform thing, Vector3 start, float duration, EaseType ease) =>
        ScaleFrom(thing, start, duration, Ease.FromType(ease));

    public static IEnumerator RotateTo(Transform thing, Quaternion target, float duration, EaseType ease) =>
        RotateTo(thing, target, duration, Ease.FromType(ease));

    public static IEnumerator RotateFrom(Transform thing, Quaternion start, float duration, EaseType ease) =>
        RotateFrom(thing, start, duration, Ease.FromType(ease));

    public static IEnumerator CurveTo(Transform thing, Vector3 control, Vector3 target, float duration, EaseType ease) =>
        CurveTo(thing, control, target, duration, Ease.FromType(ease));

    public static IEnumerator CurveFrom(Transform thing, Vector3 control, Vector3 start, float duration, EaseType ease) =>
        CurveFrom(thing, control, start, duration, Ease.FromType(ease));

    public static IEnumerator ScaleLayoutTo(LayoutElement element, float minWidth, float minHeight,
        float duration, EaseType ease, Action? completion = null) =>
        ScaleLayoutTo(element, minWidth, minHeight, duration, Ease.FromType(ease), completion);

    public static IEnumerator ScaleRectransformTo(LayoutRect rect, float width, float height, float duration,
        EaseType ease, Action? completion = null) =>
        ScaleRectransformTo(rect, width, height, duration, Ease.FromType(ease), completion);
}
