namespace ZorvathNet.Utils.Extensions;

/// <summary>Shortcuts for an object together with all below it.</summary>
public static class TransformExtension
{
    private const float ReturnSeconds = 0.3f;

    public static void RemoveAllChildren(this Transform transform)
    {
        foreach (SceneObject child in transform.Object.Children) child.Destroy();
        transform.Object.DetachChildren();
    }

    /// <summary>Shows or hides what is drawn, while everything keeps running.</summary>
    public static void Show(this Transform transform, bool show)
    {
        transform.Get<Renderer>()?.Enabled = show;
        transform.Get<Graphic>()?.Enabled = show;
        if (transform.Get<Canvas>() is { } canvas) canvas.Enabled = show;
        else foreach (SceneObject child in transform.Object.Children) child.Transform.Show(show);
    }

    /// <summary>Grows at once and shrinks back. A duration under 0.3 seconds ends before it is back.</summary>
    public static IEnumerator Bounce(this Transform transform, float factor = 1.1f, float duration = ReturnSeconds,
        Vector3? restScale = null)
    {
        Vector3 rest = restScale ?? Vector3.One;
        try
        {
            for (float time = 0; time <= duration; time += Clock.FrameTime)
            {
                transform.LocalScale = Vector3.Lerp(rest * factor, rest, MathF.Min(time / ReturnSeconds, 1));
                yield return Wait.Frame;
            }
        }
        finally
        {
            // Also when the routine is stopped: a button that is hidden midway would come back too large.
            if (duration >= ReturnSeconds) transform.LocalScale = rest;
        }
    }
}
