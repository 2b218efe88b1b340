namespace Rendmark.Engine.Graphs;

/// <summary>Turns values into the type that a variable or parameter wants, where a player would see no difference.</summary>
internal static class ValueForms
{
    public static bool TryConvert(object? value, Type type, out object? converted)
    {
        if (value == null || type.IsInstanceOfType(value))
        {
            converted = value;
            return value != null || !type.IsValueType;
        }
        converted = value switch
        {
            string text => TextValues.For(type)?.Invoke(text),
            SceneObject or Component => See(value, type),
            IList list => ConvertList(list, type),
            IConvertible plain => ConvertPlain(plain, type),
            _ => null,
        };
        return converted != null;
    }

    /// <summary>What a variable holds before anyone writes it: the type's zero, or an empty list.</summary>
    public static object? DefaultOf(Type type) =>
        type.IsValueType || (type.IsAssignableTo(typeof(IList)) && !type.IsArray) ? Activator.CreateInstance(type) : null;

    private static object? ConvertPlain(IConvertible plain, Type type)
    {
        if (type == typeof(string)) return plain.ToString(CultureInfo.InvariantCulture);
        if (type.IsEnum) return plain is float or double ? null : Enum.ToObject(type, plain);
        if (!type.IsPrimitive) return null;
        try
        {
            return Convert.ChangeType(plain, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is OverflowException or InvalidCastException)
        {
            return null;
        }
    }

    private static object? ConvertList(IList list, Type type)
    {
        if (!type.IsGenericType || type.GetGenericTypeDefinition() != typeof(List<>)) return null;
        var made = (IList)Activator.CreateInstance(type)!;
        foreach (object? item in list)
        {
            if (!TryConvert(item, type.GenericTypeArguments[0], out object? converted)) return null;
            made.Add(converted);
        }
        return made;
    }

    /// <summary>An object stands for any of its components, and a component for its object.</summary>
    private static object? See(object thing, Type type)
    {
        SceneObject owner = thing as SceneObject ?? ((Component)thing).Object;
        return type == typeof(SceneObject) ? owner : owner.Components.FirstOrDefault(type.IsInstanceOfType);
    }
}
