using System.Collections.Concurrent;
using System.Linq.Expressions;

namespace Rendmark.Engine.World;

/// <summary>
/// Moves one value of a component from one state to another during a part of a clip: a place, angles, a size, a
/// colour, an opacity. It starts and ends gently.
/// </summary>
public sealed class AnimationTrack
{
    private static readonly ConcurrentDictionary<(Type, string), Action<Component, Vector4>?> Setters = new();

    public Component? Target;

    /// <summary>A public property or field: a number, a vector or a colour.</summary>
    public string Property = "";

    /// <summary>As many numbers as the value has parts.</summary>
    public float[] From = [], To = [];

    /// <summary>Seconds of the clip; before and after them the value rests.</summary>
    public float Start, End = 1;

    public void Apply(float seconds)
    {
        if (!Target.Exists()) return;
        float part = End > Start ? Math.Clamp((seconds - Start) / (End - Start), 0, 1) : seconds < Start ? 0 : 1;
        part = part * part * (3 - 2 * part);
        Setters.GetOrAdd((Target.GetType(), Property), FindSetter)?.Invoke(Target, Vector4.Lerp(Read(From), Read(To), part));
    }

    private static Vector4 Read(float[] parts)
    {
        var value = Vector4.Zero;
        for (int i = 0; i < Math.Min(parts.Length, 4); i++) value[i] = parts[i];
        return value;
    }

    private static Action<Component, Vector4>? FindSetter((Type Owner, string Property) key)
    {
        Type? type = key.Owner.GetProperty(key.Property)?.PropertyType ?? key.Owner.GetField(key.Property)?.FieldType;
        int parts = type == typeof(float) ? 1 : type == typeof(Vector2) ? 2 : type == typeof(Vector3) ? 3 : type == typeof(Color) ? 4 : 0;
        if (parts == 0)
        {
            Log.Error($"{key.Owner.Name} has no {key.Property} that an animation could move.");
            return null;
        }
        ParameterExpression owner = Expression.Parameter(typeof(Component)), value = Expression.Parameter(typeof(Vector4));
        Expression[] numbers = [.. "XYZW"[..parts].Select(name => Expression.Field(value, name.ToString()))];
        Expression made = parts == 1 ? numbers[0]
            : Expression.New(type!.GetConstructor([.. numbers.Select(number => number.Type)])!, numbers);
        Expression target = Expression.PropertyOrField(Expression.Convert(owner, key.Owner), key.Property);
        return Expression.Lambda<Action<Component, Vector4>>(Expression.Assign(target, made), owner, value).Compile();
    }
}
