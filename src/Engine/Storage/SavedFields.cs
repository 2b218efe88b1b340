using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Storage;

/// <summary>
/// The fields of a type that files hold: public ones and private ones marked for it, those of its base first,
/// in the order in which they are declared. Scenes, copies and saved games all go by this one list.
/// </summary>
public static class SavedFields
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    public static FieldInfo[] Of(Type type) => Known.GetOrAdd(type, Collect);

    /// <summary>Finds a field by its name without regard to case or a leading underscore; null when there is none.</summary>
    public static FieldInfo? Find(Type type, ReadOnlySpan<char> name)
    {
        name = name.TrimStart('_');
        foreach (FieldInfo field in Of(type))
            if (name.Equals(field.Name.AsSpan().TrimStart('_'), StringComparison.OrdinalIgnoreCase)) return field;
        return null;
    }

    private static FieldInfo[] Collect(Type type)
    {
        var fields = new List<FieldInfo>();
        if (type.BaseType is { } parent && parent != typeof(object)) fields.AddRange(Of(parent));
        fields.AddRange(type.GetFields(Declared).Where(IsSaved).OrderBy(field => field.MetadataToken));
        return fields.ToArray();
    }

    private static bool IsSaved(FieldInfo field) => field.IsPublic
        ? !field.IsInitOnly && !field.IsDefined(typeof(NotSavedAttribute))
        : field.IsDefined(typeof(SavedAttribute));
}
