using System.Reflection;

namespace Rendmark.PackBuilder;

/// <summary>A component, record, node or parameter of a loaded file, with the part that holds it.</summary>
public sealed record ContentPart(object Thing, ContentPart? Owner, string AssetPath)
{
    /// <summary>The saved fields with their values.</summary>
    public IEnumerable<(FieldInfo Field, object? Value)> Fields =>
        SavedFields.Of(Thing.GetType()).Select(saved => (saved, saved.GetValue(Thing)));

    public object? this[string fieldName] => SavedFields.Find(Thing.GetType(), fieldName)?.GetValue(Thing);

    /// <summary>The nearest part around this one that is a T.</summary>
    public ContentPart? Around<T>() => Owner == null || Owner.Thing is T ? Owner : Owner.Around<T>();
}
