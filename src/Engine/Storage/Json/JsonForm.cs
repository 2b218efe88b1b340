using System.Collections.Concurrent;

namespace Rendmark.Engine.Storage;

/// <summary>Finds how the values of a type are written and read.</summary>
internal abstract class JsonForm
{
    /// <summary>Records inside each other; more can only be a circle.</summary>
    public const int MostDepth = 200;

    private static readonly ConcurrentDictionary<Type, JsonForm> Known = new(
    [
        Plain<bool>(new BoolForm()),
        Plain<int>(new NumberForm<int>()),
        Plain<long>(new NumberForm<long>()),
        Plain<float>(new NumberForm<float>()),
        Plain<double>(new NumberForm<double>()),
        Plain<byte>(new NumberForm<byte>()),
        Plain<short>(new NumberForm<short>()),
        Plain<uint>(new NumberForm<uint>()),
        Plain<ulong>(new NumberForm<ulong>()),
        Plain<string>(new StringForm()),
        Plain<object>(new AnyForm()),
        Plain<Vector2>(new PartsForm<Vector2, float>("x", "y")),
        Plain<Vector3>(new PartsForm<Vector3, float>("x", "y", "z")),
        Plain<Quaternion>(new PartsForm<Quaternion, float>("x", "y", "z", "w")),
        Plain<Color>(new PartsForm<Color, float>("r", "g", "b", "a")),
        Plain<Cell>(new PartsForm<Cell, int>("x", "y")),
        Plain<Cell3>(new PartsForm<Cell3, int>("x", "y", "z")),
    ]);

    /// <summary>True when a record in there wants to hear before it is written.</summary>
    public virtual bool NeedsPreparing => false;

    public static JsonForm<T> Of<T>() => (JsonForm<T>)Of(typeof(T));

    public static JsonForm Of(Type type) => Known.GetOrAdd(type, Make);

    private static KeyValuePair<Type, JsonForm> Plain<T>(JsonForm<T> form) => new(typeof(T), form);

    private static JsonForm Make(Type type)
    {
        if (type.IsEnum) return Make(typeof(EnumForm<,>), type, Enum.GetUnderlyingType(type));
        if (type is { IsArray: true } && type.GetArrayRank() == 1) return Make(typeof(ArrayForm<>), type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Make(typeof(ListForm<>), type.GetGenericArguments()[0]);
        if (IsRecord(type)) return Make(typeof(RecordForm<>), type);
        throw new NotSupportedException($"{type} has no form in JSON. Mark the field [NotSaved].");
    }

    private static JsonForm Make(Type form, params Type[] arguments) =>
        (JsonForm)Activator.CreateInstance(form.MakeGenericType(arguments))!;

    // Scene objects and assets are not part of a record, and the runtime's own types keep their fields to themselves.
    private static bool IsRecord(Type type) =>
        !type.IsAbstract && !type.IsInterface && !type.IsPrimitive && !type.IsPointer
        && !type.IsAssignableTo(typeof(Delegate)) && !type.IsAssignableTo(typeof(IDestroyable))
        && !type.IsAssignableTo(typeof(Asset)) && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true;
}
