/*
 * Turns a tree of Markup into scene objects, one ContentScope per reader. ReadRoot starts at an
 * outermost element, and Read makes the object, its main component and its attributes, then hands
 * the remaining children to ReadPart, which either calls Read again or adds a component to the
 * same object. A Copy element gets a second reader with the template's own scope, after which its
 * changes are laid over the result. Work that needs the finished file, such as window values, is
 * left with the scope through AtEnd.
 */
using System.Collections.Concurrent;

namespace Rendmark.Engine.Notation;

/// <summary>Builds scene objects from their elements: an element is an object, a component of one, or a field.</summary>
internal sealed class ObjectReader(ContentScope scope)
{
    private const string ObjectName = "Object";
    private const string CopyName = "Copy";

    /// <summary>
    /// Remembers for each type whether it is marked as an interface part. All readers share it,
    /// also those made for templates, so it has to bear several threads.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, bool> Parts = new();

    private readonly FieldReader _fields = new(scope);

    /// <summary>Reads one of the outermost elements of a file.</summary>
    public SceneObject ReadRoot(Markup element)
    {
        // Read sets This only while it is null. Without this line a second outermost element would
        // keep the first one's object.
        scope.This = null;
        return Read(element, null);
    }

    /// <summary>Reads an element as an object of its own, with everything below it.</summary>
    private SceneObject Read(Markup element, SceneObject? parent)
    {
        scope.Line = element.Line;
        if (element.Name == CopyName) return ReadCopy(element, parent);
        Type? type = element.Name == ObjectName ? null : FindType(element);
        // Decides between a flat place and one in the world. Below a flat parent an element is
        // flat by default, and "at" turns it into a plain Transform, but a "rect" or an interface
        // part stays flat even with "at".
        bool isFlat = element["rect"] != null || IsPart(type) || (parent?.Transform is LayoutRect && element["at"] == null);
        var made = new SceneObject(element["name"] ?? element["id"] ?? element.Name, isFlat ? new LayoutRect() : new Transform());
        if (made.Transform is LayoutRect rect) rect.Place = RectPlace.Full;
        // The outermost object comes here before its children are read, so it is the one that
        // stays.
        scope.This ??= made;
        if (parent != null) made.SetParent(parent, keepWorldPlace: false);

        Component? main = type == null ? null : Add(made, type);
        // The id stands for the main component if there is one, otherwise for the object. It is
        // given before attributes and children are read.
        if (element["id"] is { } id) scope.Name(id, main ?? (object)made);
        // An unknown class is one mistake; its fields would only repeat it.
        if (main != null || element.Name == ObjectName) ReadAttributes(made, main, element);
        // The fields of the main component take their children first, and only what they hand back
        // becomes parts. With an unknown class all children are still read as parts, so their own
        // mistakes are reported too.
        foreach (Markup child in main == null ? element.Children : _fields.ReadChildren(main, element.Children))
            ReadPart(made, child);
        return made;
    }

    /// <summary>
    /// Reads a template in place: its own file with its own ids, then what the copy changes about it.
    /// </summary>
    private SceneObject ReadCopy(Markup element, SceneObject? parent)
    {
        // Without a template there is nothing to change, so a bare object is returned and the
        // children of the copy are not read.
        if (scope.EnterTemplate(element["of"] ?? "") is not ({ } source, { } inside)) return new SceneObject(CopyName);
        // The template's ids belong to its own scope, so it needs a reader of its own. The parent
        // is passed on because it helps to decide whether the template's root is flat.
        SceneObject made = new ObjectReader(inside).Read(source, parent);
        scope.This ??= made;
        scope.AtEnd(inside.Finish);
        if (element["id"] is { } id) scope.Name(id, made, inside);
        Change(made, element, "of");
        foreach (Markup child in element.Children)
        {
            scope.Line = child.Line;
            // An id inside the template can stand for an object, a component or a record. Find is
            // asked first, FindRecord only when it has no answer; other children are added to the
            // copy as new parts.
            if (child.Name != "Change") ReadPart(made, child);
            else if (inside.Find(child["part"] ?? "") is { } part) ReadChange(part, child);
            else if (inside.FindRecord(child["part"] ?? "") is { } record) ChangeRecord(record, child);
            else scope.Report($"The template has no part with the id \"{child["part"]}\".");
        }
        return made;
    }

    private void ReadChange(SceneObject part, Markup change)
    {
        Change(part, change, "part");
        foreach (Markup child in change.Children) ReadPart(part, child);
    }

    /// <summary>Sets attributes on a finished object: each goes to the first component that has such a field.</summary>
    private void Change(SceneObject made, Markup element, string ownWord)
    {
        foreach (MarkupAttribute attribute in element.Attributes)
        {
            if (attribute.Name == ownWord) continue;
            // For "style.small" the component is sought by "style". When none has such a field,
            // null is passed on, and ReadAttribute still accepts an object word or reports the
            // name.
            string name = attribute.Name.Split('.')[0];
            ReadAttribute(made, made.Components.FirstOrDefault(component => SavedFields.Find(component.GetType(), name) != null),
                attribute);
        }
    }

    /// <summary>Sets fields of a record, such as a node of a tree. Child elements take the place of its parts of their kind.</summary>
    private void ChangeRecord(object record, Markup element)
    {
        foreach (MarkupAttribute attribute in element.Attributes)
            if (attribute.Name != "part") _fields.ReadAttribute(record, attribute);
        // A record has no object that leftover children could join, so they are refused.
        _fields.Refuse(record, _fields.ReadChildren(record, element.Children));
    }

    private void ReadPart(SceneObject owner, Markup element)
    {
        if (IsOwnObject(element)) Read(element, owner);
        else ReadComponent(owner, element);
    }

    private void ReadComponent(SceneObject owner, Markup element)
    {
        scope.Line = element.Line;
        if (FindType(element) is not { } type) return;
        Component component = Add(owner, type);
        if (element["id"] is { } id) scope.Name(id, component);
        ReadAttributes(owner, component, element);
        // Unlike the main component in Read, a joined component does not pass leftover children on
        // to its object.
        _fields.Refuse(component, _fields.ReadChildren(component, element.Children));
    }

    private void ReadAttributes(SceneObject owner, Component? component, Markup element)
    {
        foreach (MarkupAttribute attribute in element.Attributes) ReadAttribute(owner, component, attribute);
    }

    private void ReadAttribute(SceneObject owner, Component? component, MarkupAttribute attribute)
    {
        scope.Line = attribute.Line;
        // The callers have dealt with the id already. After it the order counts: a dot past the
        // first character means a window value, then object words win over fields of the same
        // name.
        if (attribute.Name == "id") return;
        if (attribute.Name.IndexOf('.') is > 0 and var dot) ReadWindowValue(owner, component, attribute, dot);
        else if (ObjectWords.Find(attribute.Name) is { } word) ReadWord(owner, word, attribute.Value);
        else if (component != null) _fields.ReadAttribute(component, attribute);
        else scope.Report($"{owner.Name} has no field {attribute.Name}.");
    }

    /// <summary>Adds a component. The place of an object is there already, so that is only filled.</summary>
    private Component Add(SceneObject owner, Type type)
    {
        // For a transform type the object's own place is returned, with no second one created or
        // announced to the scope.
        if (type.IsInstanceOfType(owner.Transform)) return owner.Transform;
        var component = (Component)scope.Create(type);
        owner.Add(component);
        scope.TellAtEnd(component);
        return component;
    }

    private Type? FindType(Markup element)
    {
        Type? type = ContentTypes.Find(element.Name, typeof(Component));
        if (type == null) scope.Report(ContentTypes.Explain(element.Name, typeof(Component)));
        return type;
    }

    /// <summary>
    /// One object word is enough: a component element with "name" or "at" makes a child object, and
    /// without any it joins the object around it. The type is looked up without a report, since
    /// FindType reports an unknown one when the element is read.
    /// </summary>
    private static bool IsOwnObject(Markup element) =>
        element.Name is ObjectName or CopyName
        || element.Attributes.Exists(attribute => ObjectWords.Find(attribute.Name) != null)
        || IsPart(ContentTypes.Find(element.Name, typeof(Component)));

    private static bool IsPart(Type? type) =>
        type != null && Parts.GetOrAdd(type, known => known.IsDefined(typeof(InterfacePartAttribute), inherit: true));

    private void ReadWord(SceneObject made, ObjectWord word, string text)
    {
        object target = word.TargetIn(made);
        // Words such as "at" fit a flat place as well, because a LayoutRect is a Transform too.
        // Only "rect" can miss its owner, when the object has a plain Transform.
        if (word.Owner.IsInstanceOfType(target)) scope.Read(text, word.Type, value => word.Set(target, value));
        else scope.Report($"{made.Name} stands in the world, so it takes no rect. The outermost part of a template needs one of its own.");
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
        ObjectWord? word = ObjectWords.Find(name);
        // An object word names its own target; any other name is sought in the main component, or
        // in the object itself when there is none.
        object target = word?.TargetIn(made) ?? main ?? (object)made;
        Type? type = word?.Type ?? SavedFields.Find(target.GetType(), name)?.FieldType;
        if (type == null)
        {
            scope.Report($"{target.GetType().Name} has no field {name}.");
            return;
        }
        WindowValues values = made.Get<WindowValues>() ?? made.Add<WindowValues>();
        // WindowValue takes the member's present value as the common one, so this waits until the
        // plain attributes are set, even if "rect" is written behind "rect.tall". Object words are
        // passed by property name: "active.small" is kept as IsSwitchedOn.
        scope.AtEnd(() => scope.Read(attribute.Value, type, value => values.Set(target, word?.Property ?? name, shape, value)));
    }
}
