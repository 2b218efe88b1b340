using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>Fills the fields of a component, asset or record from the attributes and child elements of its element.</summary>
internal sealed class FieldReader(ContentScope scope)
{
    private static readonly ConcurrentDictionary<Type, HoldsAttribute?> Holders = new();

    /// <summary>Makes a record of the class that the element names, or that its attribute "class" names.</summary>
    public object? ReadRecord(Markup element, string className, Type wanted, Action<object>? announce = null)
    {
        scope.Line = element.Line;
        Type? type = ContentTypes.Find(className, wanted);
        if (type == null)
        {
            scope.Report(ContentTypes.Explain(className, wanted));
            return null;
        }
        object record = scope.Create(type);
        announce?.Invoke(record);
        return Fill(record, element);
    }

    public void ReadAttribute(object owner, MarkupAttribute attribute)
    {
        scope.Line = attribute.Line;
        if (FieldPlace.Find(owner, attribute.Name) is { } place) ReadText(place, attribute.Value);
        else scope.Report($"{owner.GetType().Name} has no field {attribute.Name}.");
    }

    /// <summary>Reads the child elements that are fields or parts of the owner, and returns the others.</summary>
    public List<Markup> ReadChildren(object owner, List<Markup> children)
    {
        List<Markup> rest = children.FindAll(child => !TryReadField(owner, child));
        if (rest.Count == 0) return rest;
        foreach (FieldPlace place in FieldPlace.PartsOf(owner))
        {
            Type type = place.Type;
            Type? itemType = ListForm.ItemOf(type);
            if (itemType != null && Holders.GetOrAdd(itemType, item => item.GetCustomAttribute<HoldsAttribute>()) is { } holds)
                rest = rest.ConvertAll(child => ContentTypes.Find(child.Name, holds.Guest) == null ? child : holds.Wrap(child));
            List<Markup> parts = rest.FindAll(child => ContentTypes.Find(child.Name, itemType ?? type) != null);
            if (parts.Count == 0) continue;
            if (itemType == null) parts = [parts[0]];
            rest.RemoveAll(parts.Contains);
            place.Value = itemType == null ? ReadRecord(parts[0], parts[0].Name, type) : ReadItems(parts, type, itemType);
        }
        return rest;
    }

    /// <summary>Says of child elements that nobody knows them.</summary>
    public void Refuse(object owner, List<Markup> children)
    {
        foreach (Markup child in children)
        {
            scope.Line = child.Line;
            scope.Report($"{owner.GetType().Name} has no field or part {child.Name}.");
        }
    }

    private object Fill(object record, Markup element)
    {
        if (element["id"] is { } id) scope.Name(id, record);
        // One that is a file of its own is called like the file.
        if (record is Asset { Name: "" } part) part.Name = element["name"] ?? element["id"] ?? "";
        foreach (MarkupAttribute attribute in element.Attributes)
        {
            if (!IsWordOfNotation(attribute.Name, record)) ReadAttribute(record, attribute);
        }
        Refuse(record, ReadChildren(record, element.Children));
        scope.TellAtEnd(record);
        return record;
    }

    /// <summary>Such words say something of the element itself, unless the record has a field of that name.</summary>
    private static bool IsWordOfNotation(string attribute, object record) =>
        (attribute is "class" or "id" || (attribute == "name" && record is Asset)) && FieldPlace.Find(record, attribute) == null;

    /// <summary>Reads a child element that is named after a field; false when it is something else.</summary>
    private bool TryReadField(object owner, Markup child)
    {
        if (FieldPlace.Find(owner, child.Name) is not { } place || IsInScene(place.Type)) return false;
        scope.Line = child.Line;
        Type type = place.Type;
        bool isPlain = child.Children.Count == 0 && child.Attributes.Count == 0;
        if (ListForm.ItemOf(type) is { } itemType && !isPlain) place.Value = ReadItems(child.Children, type, itemType);
        else if (IsRecord(type) && (!isPlain || child.Text.Length == 0))
            place.Value = ReadRecord(child, ClassOf(child, type), type);
        else ReadText(place, child.Text);
        return true;
    }

    private static string ClassOf(Markup element, Type type) =>
        element["class"] is { } named && SavedFields.Find(type, "class") == null ? named : type.Name;

    private static bool IsRecord(Type type) => TextValues.For(type) == null && !IsInScene(type);

    // Such fields only refer: an element named like one is a component that happens to share the name.
    private static bool IsInScene(Type type) => type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject);

    private void ReadText(FieldPlace place, string text)
    {
        if (place.Value is SignalBase signal) SignalBinder.Bind(signal, place.Field, text, scope);
        else scope.Read(text, place.Type, value =>
        {
            place.Field.SetValue(place.Owner, value);
            // Lists are handed over before they are filled.
            if (value != null && ContentReader.FindFault is { } findFault) scope.AtEnd(() => Check(place, value, findFault));
        });
    }

    private void Check(FieldPlace place, object value, Func<FieldInfo, object, string?> findFault)
    {
        if (findFault(place.Field, value) is { } fault) scope.Report(fault);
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
