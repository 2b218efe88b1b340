namespace Rendmark.Engine.Notation;

/// <summary>Arrays and lists look alike in a file; here they are told apart.</summary>
internal static class ListForm
{
    /// <summary>What a list of this type holds; null when the type is no list.</summary>
    public static Type? ItemOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;
    }

    /// <summary>A list of that many empty places, to be filled in any order.</summary>
    public static IList Create(Type type, Type itemType, int count)
    {
        var array = Array.CreateInstance(itemType, count);
        if (type.IsArray) return array;
        // A constructor that takes something would have code of its own compiled for each type.
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? empty in array) list.Add(empty);
        return list;
    }
}
