/*
 * Walks an object by reflection to get tables that a log can hold. HashtableFromObject starts
 * ParseObject at the path "root"; plain values come back as they are, collections become tables
 * keyed by index, and other objects become tables keyed by member name. Each part goes back
 * through ParseObject with a longer path and a depth one higher, which is what ends the recursion.
 */
using System.Reflection;

namespace ZorvathNet.Utils;

/// <summary>Turns any object into nested tables of plain values, for the details of a log entry.</summary>
public static class Reflection
{
    private const BindingFlags Shown = BindingFlags.Public | BindingFlags.Instance;

    /// <param name="excluded">Members whose path, such as "root.error.message", holds one of these are left out.</param>
    /// <param name="maximumDepth">What lies deeper becomes null; that also ends circles.</param>
    public static Dictionary<string, object?>? HashtableFromObject(object? thing, ISet<string>? excluded = null, uint maximumDepth = 30) =>
        ParseObject(thing, "root", excluded, 1, maximumDepth) switch
        {
            null => null,
            Dictionary<string, object?> table when !CanBeLogged(thing) => table,
            var plain => new() { ["array"] = plain },
        };

    public static object? ParseObject(object? thing, string path, ISet<string>? excluded, uint depth, uint maximumDepth)
    {
        // Tested before plain values, so with a maximum of 1 even a number in a member becomes
        // null.
        if (thing == null || depth > maximumDepth) return null;
        // The same instance, not a copy: a list of numbers that changes later changes in the
        // result too.
        if (CanBeLogged(thing)) return thing;
        object? ParsePart(string name, object? part) => ParseObject(part, $"{path}.{name}", excluded, depth + 1, maximumDepth);
        return thing is ICollection collection
            ? ParseCollection(collection, ParsePart)
            : ParseUnknownObject(thing, name => !PathMatchesExclusion($"{path}.{name}", excluded), ParsePart);
    }

    public static bool CanBeLogged(object? thing) => thing != null && CanLogType(thing.GetType());

    /// <summary>
    /// A generic collection counts when its type arguments do: List&lt;int&gt; passes whole,
    /// List&lt;object&gt; is taken apart item by item.
    /// </summary>
    public static bool CanLogType(Type type) => type.IsArray
        ? CanLogType(type.GetElementType()!)
        : type.IsPrimitive || type.IsEnum || type == typeof(string)
            || (type.IsAssignableTo(typeof(ICollection)) && type.GenericTypeArguments.All(CanLogType));

    /// <summary>
    /// A case-sensitive search anywhere in the path: "error" also drops "root.errorCount".
    /// </summary>
    public static bool PathMatchesExclusion(string path, ISet<string>? excluded) => excluded?.Any(path.Contains) == true;

    /// <summary>
    /// A dictionary is walked as pairs, so its first entry becomes "0" with Key and Value below it.
    /// </summary>
    private static Dictionary<string, object?> ParseCollection(ICollection collection, Func<string, object?, object?> parse) =>
        collection.Cast<object?>().Index().ToDictionary(each => $"{each.Index}", each => parse($"{each.Index}", each.Item));

    private static Dictionary<string, object?> ParseUnknownObject(object thing, Func<string, bool> isWanted,
        Func<string, object?, object?> parse)
    {
        var table = new Dictionary<string, object?>();
        foreach (FieldInfo field in thing.GetType().GetFields(Shown).Where(field => isWanted(field.Name)))
            table[field.Name] = parse(field.Name, field.GetValue(thing));
        foreach (PropertyInfo property in thing.GetType().GetProperties(Shown).Where(property => isWanted(property.Name)))
        {
            // A getter can throw, and an indexer can't be read without arguments; either costs its
            // own entry, not the whole table.
            try
            {
                table[property.Name] = parse(property.Name, property.GetValue(thing));
            }
            catch (Exception)
            {
                table[property.Name] = "failed to parse";
            }
        }
        return table;
    }
}
