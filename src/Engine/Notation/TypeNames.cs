namespace Rendmark.Engine.Notation;

/// <summary>Types by the names that files give them: "int", "HeroModel", or "string[]" for a list of texts.</summary>
public static class TypeNames
{
    private const string ListMark = "[]";

    private static readonly Dictionary<string, Type> Plain = new()
    {
        ["bool"] = typeof(bool),
        ["int"] = typeof(int),
        ["float"] = typeof(float),
        ["string"] = typeof(string),
        ["object"] = typeof(object),
        ["Vector2"] = typeof(Vector2),
        ["Vector3"] = typeof(Vector3),
        ["Component"] = typeof(Component),
    };

    /// <summary>Null for a name that no type of the program has.</summary>
    public static Type? Find(string name)
    {
        if (!name.EndsWith(ListMark, StringComparison.Ordinal))
            return Plain.GetValueOrDefault(name) ?? ContentTypes.Find(name, typeof(object));
        return Find(name[..^ListMark.Length]) is { } item ? typeof(List<>).MakeGenericType(item) : null;
    }

    public static string NameOf(Type type)
    {
        if (ListForm.ItemOf(type) is { } item) return NameOf(item) + ListMark;
        foreach ((string name, Type plain) in Plain)
            if (plain == type) return name;
        return ContentTypes.Find(type.Name, typeof(object)) == type ? type.Name : type.FullName!;
    }
}
