/*
 * Resolves a name from a content file to a field and the object that holds it, which may be a
 * record inlined in the owner. Find and PartsOf look at the owner first, then descend through
 * InlinedIn. Field lookups are cached by class, while the records are fetched from the owner each
 * time.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>
/// A field as a file addresses it: one of the owner's, or one of a record that is inlined in the owner.
/// </summary>
internal readonly record struct FieldPlace(object Owner, FieldInfo Field)
{
    private static readonly ConcurrentDictionary<(Type, string), FieldInfo?> Named = new();
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Inlined = new();
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Parts = new();

    /// <summary>
    /// Worked out on each call, since OpenType may depend on fields that were read just before.
    /// </summary>
    public Type Type => Field.FieldType == typeof(object) && Owner is IOpenField open ? open.OpenType : Field.FieldType;

    public object? Value
    {
        get => Field.GetValue(Owner);
        set => Field.SetValue(Owner, value);
    }

    /// <summary>
    /// The owner's own field hides an inlined one of the same name; among inlined records the first
    /// match wins.
    /// </summary>
    public static FieldPlace? Find(object owner, string name)
    {
        FieldInfo? own = Named.GetOrAdd((owner.GetType(), name), key => SavedFields.Find(key.Item1, key.Item2));
        if (own != null) return new FieldPlace(owner, own);
        foreach (object inlined in InlinedIn(owner))
            if (Find(inlined, name) is { } found) return found;
        return null;
    }

    /// <summary>The fields that take elements directly.</summary>
    public static IEnumerable<FieldPlace> PartsOf(object owner) =>
        Marked<PartsAttribute>(owner, Parts).Select(field => new FieldPlace(owner, field)).Concat(InlinedIn(owner).SelectMany(PartsOf));

    /// <summary>
    /// Marked fields must already hold a record: callers search it next and would fail on null.
    /// </summary>
    public static IEnumerable<object> InlinedIn(object owner) =>
        Marked<InlinedAttribute>(owner, Inlined).Select(field => field.GetValue(owner)!);

    /// <summary>
    /// The key is the class alone, so each attribute needs a cache of its own.
    /// </summary>
    private static FieldInfo[] Marked<T>(object owner, ConcurrentDictionary<Type, FieldInfo[]> known) where T : Attribute =>
        known.GetOrAdd(owner.GetType(), type => Array.FindAll(SavedFields.Of(type), field => field.IsDefined(typeof(T))));
}
