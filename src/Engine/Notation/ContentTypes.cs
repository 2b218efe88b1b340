using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>
/// The classes that content files can name. The program registers its assemblies; the engine's own are there already.
/// </summary>
public static class ContentTypes
{
    private static readonly ConcurrentDictionary<Assembly, bool> Registered = new();
    private static readonly ConcurrentDictionary<string, Type[]> Known = new();

    static ContentTypes() => Register(typeof(ContentTypes).Assembly);

    public static void Register(Assembly assembly)
    {
        if (!Registered.TryAdd(assembly, true)) return;
        foreach (Type type in assembly.GetTypes())
        {
            if (type.IsAbstract || type.IsInterface || type.Name[0] == '<') continue;
            Known.AddOrUpdate(type.Name, _ => [type], (_, others) => [.. others, type]);
        }
    }

    /// <summary>Why <see cref="Find"/> gave nothing, for the author of the content.</summary>
    internal static string Explain(string name, Type wanted)
    {
        string[] fitting = Known.GetValueOrDefault(name, []).Where(type => type.IsAssignableTo(wanted)).Select(type => type.FullName!).ToArray();
        return fitting.Length > 1
            ? $"{name} can be {string.Join(" or ", fitting)}: write the whole name."
            : $"There is no {wanted.Name} called {name}.";
    }

    /// <summary>
    /// Finds a class that fits where it stands, by its name alone or with its namespace. Null when there is none, or
    /// when two fit and only the namespace can tell them apart.
    /// </summary>
    public static Type? Find(string name, Type wanted)
    {
        if (!Known.TryGetValue(name[(name.LastIndexOf('.') + 1)..], out Type[]? candidates)) return null;
        Type? found = null;
        foreach (Type type in candidates)
        {
            if (!type.IsAssignableTo(wanted) || (name.Contains('.') && type.FullName != name)) continue;
            if (found != null) return null;
            found = type;
        }
        return found;
    }
}
