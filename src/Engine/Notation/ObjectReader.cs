using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>Builds scene objects from their elements: an element is an object, a component of one, or a field.</summary>
internal sealed class ObjectReader(ContentScope scope)
{
    private const string ObjectName = "Object";

    private readonly FieldReader _fields = new(scope);

    /// <summary>Reads an element as an object of its own, with everything below it.</summary>
    public SceneObject Read(Markup element, SceneObject? parent)
    {
        scope.Line = element.Line;
        Type? type = element.Name == ObjectName ? null : FindType(element);
        bool isFlat = element["rect"] != null || IsPart(type) || (parent?.Transform is LayoutRect && element["at"] == null);
        var made = new SceneObject(element["name"] ?? element["id"] ?? element.Name, isFlat ? new LayoutRect() : new Transform());
        if (made.Transform is LayoutRect rect) rect.Place = RectPlace.Full;
        if (parent == null) scope.This = made;
        else made.SetParent(parent, keepWorldPlace: false);

        Component? main = type == null ? null : Add(made, type);
        if (element["id"] is { } id) scope.Name(id, main ?? (object)made);
        ReadAttributes(made, main, element);
        foreach (Markup child in element.Children)
        {
            if (main != null && _fields.TryReadChild(main, child)) continue;
            if (IsOwnObject(child)) Read(child, made);
            else ReadComponent(made, child);
        }
        return made;
    }

    private void ReadComponent(SceneObject owner, Markup element)
    {
        scope.Line = element.Line;
        if (FindType(element) is not { } type) return;
        Component component = Add(owner, type);
        if (element["id"] is { } id) scope.Name(id, component);
        ReadAttributes(owner, component, element);
        foreach (Markup child in element.Children)
        {
            if (_fields.TryReadChild(component, child)) continue;
            scope.Line = child.Line;
            scope.Report($"{element.Name} has no field {child.Name}.");
        }
    }

    private void ReadAttributes(SceneObject owner, Component? component, Markup element)
    {
        foreach (MarkupAttribute attribute in element.Attributes)
        {
            scope.Line = attribute.Line;
            if (attribute.Name == "id") continue;
            if (attribute.Name.IndexOf('.') is > 0 and var dot) ReadWindowValue(owner, component, attribute, dot);
            else if (ObjectWords.Find(attribute.Name) is { } word) ReadWord(owner, word, attribute.Value);
            else if (component != null) _fields.ReadAttribute(component, attribute);
            else if (element.Name == ObjectName) scope.Report($"An object has no {attribute.Name}.");
        }
    }

    /// <summary>Adds a component. The place of an object is there already, so that is only filled.</summary>
    private Component Add(SceneObject owner, Type type)
    {
        if (type.IsInstanceOfType(owner.Transform)) return owner.Transform;
        var component = (Component)scope.Create(type);
        owner.Add(component);
        scope.TellAtEnd(component);
        return component;
    }

    private Type? FindType(Markup element)
    {
        Type? type = ContentTypes.Find(element.Name, typeof(Component));
        if (type == null) scope.Report($"There is no component called {element.Name}.");
        return type;
    }

    private static bool IsOwnObject(Markup element) =>
        element.Name == ObjectName
        || element.Attributes.Exists(attribute => ObjectWords.Find(attribute.Name) != null)
        || IsPart(ContentTypes.Find(element.Name, typeof(Component)));

    private static bool IsPart(Type? type) => type?.IsDefined(typeof(InterfacePartAttribute), inherit: true) == true;

    private void ReadWord(SceneObject made, PropertyInfo word, string text)
    {
        object target = word.DeclaringType == typeof(SceneObject) ? made : made.Transform;
        scope.Read(text, word.PropertyType, value => word.SetValue(target, value));
    }

    /// <summary>Reads "rect.tall" or "style.small": a value that holds while the window has that shape.</summary>
    private void ReadWindowValue(SceneObject made, Component? main, MarkupAttribute attribute, int dot)
    {
        string name = attribute.Name[..dot], shape = attribute.Name[(dot + 1)..];
        if (shape is not ("tall" or "small"))
        {
            scope.Report($"A value can be for a tall or a small window, not for \"{shape}\".");
            return;
        }
        PropertyInfo? word = ObjectWords.Find(name);
        object target = word == null ? main ?? (object)made : word.DeclaringType == typeof(SceneObject) ? made : made.Transform;
        Type? type = word?.PropertyType ?? SavedFields.Find(target.GetType(), name)?.FieldType;
        if (type == null)
        {
            scope.Report($"{target.GetType().Name} has no field {name}.");
            return;
        }
        WindowValues values = made.Get<WindowValues>() ?? made.Add<WindowValues>();
        scope.AtEnd(() => scope.Read(attribute.Value, type, value => values.Set(target, word?.Name ?? name, shape, value)));
    }
}
