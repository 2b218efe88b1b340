using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Rendmark.Engine.Notation;

/// <summary>
/// The classes that content files can name. The program registers its assemblies; the engine's own are there already.
/// </summary>
public static class ContentTypes
{
    private static readonly ConcurrentDictionary<Assembly, bool> Registered = new();
    private static readonly ConcurrentDictionary<string, Candidate[]> Known = new();

    static ContentTypes() => Register(typeof(ContentTypes).Assembly);

    /// <summary>
    /// Notes the names of an assembly's classes. The classes themselves are loaded when content first asks for them:
    /// all at once would hold up the start.
    /// </summary>
    public static unsafe void Register(Assembly assembly)
    {
        if (!Registered.TryAdd(assembly, true) || !assembly.TryGetRawMetadata(out byte* start, out int length)) return;
        foreach (ContentTypesOfAttribute more in assembly.GetCustomAttributes<ContentTypesOfAttribute>()) Register(more.Library);
        var metadata = new MetadataReader(start, length);
        foreach (TypeDefinitionHandle handle in metadata.TypeDefinitions)
        {
            TypeDefinition type = metadata.GetTypeDefinition(handle);
            // Interfaces count as abstract here.
            if (type.Attributes.HasFlag(TypeAttributes.Abstract)) continue;
            var candidate = new Candidate(assembly.ManifestModule, MetadataTokens.GetToken(handle));
            Known.AddOrUpdate(metadata.GetString(type.Name), _ => [candidate], (_, others) => [.. others, candidate]);
        }
    }

    /// <summary>Why <see cref="Find"/> gave nothing, for the author of the content.</summary>
    internal static string Explain(string name, Type wanted)
    {
        string[] fitting = Known.GetValueOrDefault(name, []).Select(candidate => candidate.Type)
            .Where(type => type.IsAssignableTo(wanted)).Select(type => type.FullName!).ToArray();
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
        if (!Known.TryGetValue(name[(name.LastIndexOf('.') + 1)..], out Candidate[]? candidates)) return null;
        Type? found = null;
        foreach (Candidate candidate in candidates)
        {
            Type type = candidate.Type;
            if (!type.IsAssignableTo(wanted) || (name.Contains('.') && type.FullName != name)) continue;
            if (found != null) return null;
            found = type;
        }
        return found;
    }

    private sealed class Candidate(Module module, int token)
    {
        public Type Type => field ??= module.ResolveType(token);
    }
}
