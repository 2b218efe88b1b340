using System.Reflection;

namespace Rendmark.Engine.World;

/// <summary>
/// Moves one value of a component from one state to another during a part of a clip: a place, angles, a size, a
/// colour, an opacity. It starts and ends gently.
/// </summary>
public sealed class AnimationTrack
{
    private Action<Vector4>? _set;

    public Component? Target;

    /// <summary>A public property: a number, a vector or a colour.</summary>
    public string Property = "";

    /// <summary>As many numbers as the value has parts.</summary>
    public float[] From = [], To = [];

    /// <summary>Seconds of the clip; before and after them the value rests.</summary>
    public float Start, End = 1;

    public void Apply(float seconds)
    {
        if (!Target.Exists()) return;
        float part = End > Start ? Math.Clamp((seconds - Start) / (End - Start), 0, 1) : seconds < Start ? 0 : 1;
        _set ??= FindSetter(Target, Property);
        _set(Vector4.Lerp(Read(From), Read(To), Numbers.SmoothStep(part)));
    }

    private static Vector4 Read(float[] parts)
    {
        var value = Vector4.Zero;
        for (int i = 0; i < Math.Min(parts.Length, 4); i++) value[i] = parts[i];
        return value;
    }

    private static Action<Vector4> FindSetter(Component target, string name)
    {
        MethodInfo? setter = target.GetType().GetProperty(name)?.SetMethod;
        Type? type = setter?.GetParameters()[0].ParameterType;
        if (type == typeof(float))
        {
            var set = setter!.CreateDelegate<Action<float>>(target);
            return value => set(value.X);
        }
        if (type == typeof(Vector2))
        {
            var set = setter!.CreateDelegate<Action<Vector2>>(target);
            return value => set(new Vector2(value.X, value.Y));
        }
        if (type == typeof(Vector3))
        {
            var set = setter!.CreateDelegate<Action<Vector3>>(target);
            return value => set(new Vector3(value.X, value.Y, value.Z));
        }
        if (type == typeof(Color))
        {
            var set = setter!.CreateDelegate<Action<Color>>(target);
            return value => set(new Color(value.X, value.Y, value.Z, value.W));
        }
        Log.Error($"{target.GetType().Name} has no {name} that an animation could move.");
        return _ => { };
    }
}
