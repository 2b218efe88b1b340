using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>Fills the fields of a component, asset or record from the attributes and child elements of its element.</summary>
internal sealed class FieldReader(ContentScope scope)
{
    private static readonly ConcurrentDictionary<(Type, string), FieldInfo?> Fields = new();
    private static readonly ConcurrentDictionary<Type, FieldInfo?> PartLists = new();

    /// <summary>Makes a record of the class that the element names, or that its attribute "class" names.</summary>
    public object? ReadRecord(Markup element, string className, Type wanted, Action<object>? announce = null)
    {
        scope.Line = element.Line;
        Type? type = ContentTypes.Find(className, wanted);
        if (type == null)
        {
            scope.Report($"There is no {wanted.Name} called {className}.");
            return null;
        }
        object record = scope.Create(type);
        announce?.Invoke(record);
        return Fill(record, element);
    }

    private object Fill(object record, Markup element)
    {
        if (element["id"] is { } id) scope.Name(id, record);
        foreach (MarkupAttribute attribute in element.Attributes)
        {
            if (attribute.Name == "class" || (attribute.Name == "id" && Find(record.GetType(), "id") == null)) continue;
            ReadAttribute(record, attribute);
        }
        var parts = new List<Markup>();
        foreach (Markup child in element.Children)
            if (!TryReadChild(record, child)) parts.Add(child);
        ReadParts(record, parts);
        scope.TellAtEnd(record);
        return record;
    }

    public void ReadAttribute(object owner, MarkupAttribute attribute)
    {
        scope.Line = attribute.Line;
        if (Find(owner.GetType(), attribute.Name) is { } field) ReadText(owner, field, attribute.Value);
        else scope.Report($"{owner.GetType().Name} has no field {attribute.Name}.");
    }

    /// <summary>Reads a child element that is named after a field; false when it is something else.</summary>
    public bool TryReadChild(object owner, Markup child)
    {
        if (Find(owner.GetType(), child.Name) is not { } field || IsInScene(field.FieldType)) return false;
        scope.Line = child.Line;
        Type type = field.FieldType;
        bool isPlain = child.Children.Count == 0 && child.Attributes.Count == 0;
        if (ListForm.ItemOf(type) is { } itemType && !isPlain) field.SetValue(owner, ReadItems(child.Children, type, itemType));
        else if (IsRecord(type) && (!isPlain || child.Text.Length == 0))
            field.SetValue(owner, ReadRecord(child, child["class"] ?? type.Name, type));
        else ReadText(owner, field, child.Text);
        return true;
    }

    private static FieldInfo? Find(Type type, string name) =>
        Fields.GetOrAdd((type, name), key => SavedFields.Find(key.Item1, key.Item2));

    private static FieldInfo? FindPartList(Type type) => PartLists.GetOrAdd(type, owner =>
        SavedFields.Of(owner).FirstOrDefault(field => field.IsDefined(typeof(PartsAttribute))));

    private static bool IsRecord(Type type) => type.IsClass && TextValues.For(type) == null && !IsInScene(type);

    // Such fields only refer: an element named like one is a component that happens to share the name.
    private static bool IsInScene(Type type) => type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject);

    private void ReadText(object owner, FieldInfo field, string text)
    {
        if (field.GetValue(owner) is SignalBase signal) SignalBinder.Bind(signal, field, text, scope);
        else scope.Read(text, field.FieldType, value => field.SetValue(owner, value));
    }

    private void ReadParts(object owner, List<Markup> parts)
    {
        if (parts.Count == 0) return;
        if (FindPartList(owner.GetType()) is { } field)
        {
            field.SetValue(owner, ReadItems(parts, field.FieldType, ListForm.ItemOf(field.FieldType)!));
            return;
        }
        foreach (Markup part in parts)
        {
            scope.Line = part.Line;
            scope.Report($"{owner.GetType().Name} has no field {part.Name}.");
        }
    }

    private IList ReadItems(List<Markup> items, Type type, Type itemType)
    {
        IList list = ListForm.Create(type, itemType, items.Count);
        for (int i = 0; i < items.Count; i++)
        {
            int at = i;
            scope.Line = items[i].Line;
            if (IsRecord(itemType) && items[i].Name != "Item") list[at] = ReadRecord(items[i], items[i].Name, itemType);
            else scope.Read(items[i].Text, itemType, item => list[at] = item);
        }
        return list;
    }
}
