namespace Rendmark.Engine.Tweens;

// What can be moved, and by which name.
public abstract partial class Tween
{
    /// <summary>Any number, told at every step.</summary>
    public static Tween Number(Component owner, float from, float to, float seconds, Action<float> changed) =>
        Run(owner, seconds, () => from, to, float.Lerp, changed);

    /// <summary>Any colour, told at every step.</summary>
    public static Tween Color(Component owner, Color from, Color to, float seconds, Action<Color> changed) =>
        Run(owner, seconds, () => from, to, Values.Color.Lerp, changed);

    public static Tween Alpha(OpacityGroup group, float to, float seconds) =>
        Run(group, seconds, () => group.Alpha, to, float.Lerp, value => group.Alpha = value);

    public static Tween Alpha(Graphic graphic, float to, float seconds) =>
        Run(graphic, seconds, () => graphic.Alpha, to, float.Lerp, value => graphic.Alpha = value);

    public static Tween Color(Graphic graphic, Color to, float seconds) =>
        Run(graphic, seconds, () => graphic.Color, to, Values.Color.Lerp, value => graphic.Color = value);

    public static Tween Size(LayoutRect rect, Vector2 to, float seconds) =>
        Run(rect, seconds, () => rect.Size, to, Vector2.Lerp, value => rect.Size = value);

    /// <summary>To a place seen from the anchors.</summary>
    public static Tween MoveAnchored(LayoutRect rect, Vector2 to, float seconds) =>
        Run(rect, seconds, () => rect.AnchoredPosition, to, Vector2.Lerp, value => rect.AnchoredPosition = value);

    public static Tween MoveAnchoredX(LayoutRect rect, float to, float seconds) =>
        Run(rect, seconds, () => rect.AnchoredPosition.X, to, float.Lerp,
            value => rect.AnchoredPosition = rect.AnchoredPosition with { X = value });

    public static Tween MoveAnchoredY(LayoutRect rect, float to, float seconds) =>
        Run(rect, seconds, () => rect.AnchoredPosition.Y, to, float.Lerp,
            value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value });

    /// <summary>To a place in the world.</summary>
    public static Tween Move(Transform thing, Vector3 to, float seconds) =>
        Run(thing, seconds, () => thing.Position, to, Vector3.Lerp, value => thing.Position = value);

    /// <summary>To a place seen from the parent.</summary>
    public static Tween MoveLocal(Transform thing, Vector3 to, float seconds) =>
        Run(thing, seconds, () => thing.LocalPosition, to, Vector3.Lerp, value => thing.LocalPosition = value);

    public static Tween MoveLocalX(Transform thing, float to, float seconds) =>
        Run(thing, seconds, () => thing.LocalPosition.X, to, float.Lerp,
            value => thing.LocalPosition = thing.LocalPosition with { X = value });

    public static Tween MoveLocalY(Transform thing, float to, float seconds) =>
        Run(thing, seconds, () => thing.LocalPosition.Y, to, float.Lerp,
            value => thing.LocalPosition = thing.LocalPosition with { Y = value });

    /// <summary>To angles in degrees around the world's axes; from 0 to 360 is a full turn that can be seen.</summary>
    public static Tween Turn(Transform thing, Vector3 to, float seconds) =>
        Run(thing, seconds, () => thing.WorldAngles, to, Vector3.Lerp, value => thing.WorldAngles = value);

    /// <summary>Like <see cref="Turn"/>, with angles seen from the parent.</summary>
    public static Tween TurnLocal(Transform thing, Vector3 to, float seconds) =>
        Run(thing, seconds, () => thing.LocalAngles, to, Vector3.Lerp, value => thing.LocalAngles = value);

    public static Tween Scale(Transform thing, Vector3 to, float seconds) =>
        Run(thing, seconds, () => thing.LocalScale, to, Vector3.Lerp, value => thing.LocalScale = value);

    /// <summary>Swells to a scale, swings around the old one and comes to rest there.</summary>
    public static Tween Punch(Transform thing, Vector3 peak, float seconds)
    {
        // A blow into a swinging thing must not take the swing for its own size.
        foreach (Tween tween in Running)
            if (tween is PunchTween && tween.Owner == thing.Object) tween.Settle();
        return Launch(new PunchTween(thing, peak, seconds));
    }

    private static Tween Run<T>(
        Component owner, float seconds, Func<T> read, T to, Func<T, T, float, T> blend, Action<T> write) =>
        Launch(new Tween<T>(owner.Object, seconds, read, to, blend, write));
}
