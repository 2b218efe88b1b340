namespace Rendmark.Engine.Notation;

/// <summary>Builds scene objects from their elements: an element is an object, a component of one, or a field.</summary>
internal sealed class ObjectReader(ContentScope scope)
{
    private readonly FieldReader _fields = new(scope);

    /// <summary>Reads an element as an object of its own, with everything below it.</summary>
    public SceneObject Read(Markup element, SceneObject? parent)
    {
        scope.Line = element.Line;
        var made = new SceneObject(element["name"] ?? element["id"] ?? element.Name);
        if (parent == null) scope.This = made;
        else made.SetParent(parent, keepWorldPlace: false);
        foreach (MarkupAttribute attribute in element.Attributes) ReadPlace(made, attribute);

        Component? main = element.Name == "Object" ? null : AddComponent(made, element);
        if (element["id"] is { } id) scope.Name(id, main ?? (object)made);
        if (main == null) CheckAttributes(element);
        ReadChildren(made, main, element);
        return made;
    }

    private void ReadChildren(SceneObject made, Component? main, Markup element)
    {
        foreach (Markup child in element.Children)
        {
            if (main != null && _fields.TryReadChild(main, child)) continue;
            if (IsOwnObject(child)) Read(child, made);
            else ReadComponent(made, child);
        }
    }

    private void ReadComponent(SceneObject owner, Markup element)
    {
        if (AddComponent(owner, element) is not { } component) return;
        if (element["id"] is { } id) scope.Name(id, component);
        foreach (Markup child in element.Children)
        {
            if (_fields.TryReadChild(component, child)) continue;
            scope.Line = child.Line;
            scope.Report($"{element.Name} has no field {child.Name}.");
        }
    }

    private Component? AddComponent(SceneObject owner, Markup element)
    {
        scope.Line = element.Line;
        if (ContentTypes.Find(element.Name, typeof(Component)) is not { } type)
        {
            scope.Report($"There is no component called {element.Name}.");
            return null;
        }
        var component = (Component)scope.Create(type);
        owner.Add(component);
        foreach (MarkupAttribute attribute in element.Attributes)
            if (!IsObjectWord(attribute.Name) && attribute.Name != "id") _fields.ReadAttribute(component, attribute);
        scope.TellAtEnd(component);
        return component;
    }

    private static bool IsOwnObject(Markup element) =>
        element.Name == "Object"
        || element.Attributes.Exists(attribute => IsObjectWord(attribute.Name))
        || ContentTypes.Find(element.Name, typeof(Component))?.IsDefined(typeof(OwnObjectAttribute), inherit: true) == true;

    private static bool IsObjectWord(string name) =>
        name is "name" or "tag" or "layer" or "active" or "at" or "turn" or "scale";

    private void CheckAttributes(Markup element)
    {
        foreach (MarkupAttribute attribute in element.Attributes)
        {
            if (IsObjectWord(attribute.Name) || attribute.Name == "id") continue;
            scope.Line = attribute.Line;
            scope.Report($"An object has no {attribute.Name}.");
        }
    }

    private void ReadPlace(SceneObject made, MarkupAttribute attribute)
    {
        scope.Line = attribute.Line;
        string text = attribute.Value;
        switch (attribute.Name)
        {
            case "tag": made.Tag = text; break;
            case "layer": scope.Read(text, typeof(int), value => made.Layer = (int)value!); break;
            case "active": scope.Read(text, typeof(bool), value => made.IsSwitchedOn = (bool)value!); break;
            case "at": scope.Read(text, typeof(Vector3), value => made.Transform.LocalPosition = (Vector3)value!); break;
            case "turn": scope.Read(text, typeof(Quaternion), value => made.Transform.LocalRotation = (Quaternion)value!); break;
            case "scale": scope.Read(text, typeof(Vector3), value => made.Transform.LocalScale = (Vector3)value!); break;
        }
    }
}
